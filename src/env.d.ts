declare const __APP_VERSION__: string
declare const __SIMULATED_PHONE__: boolean

interface ImportMetaEnv {
  readonly VITE_HANDOVER_KEY?: string
  readonly VITE_AGREEMENT_URL?: string
  readonly VITE_PRIVACY_URL?: string
  readonly VITE_STORE_URL?: string
  readonly VITE_OFFICIAL_ACCOUNT_URL?: string
  readonly VITE_MAP_TILES_URL?: string
  readonly VITE_MAP_SEARCH_URL?: string
  readonly VITE_MAP_AROUND_URL?: string
  readonly VITE_MAP_KEY?: string
}
