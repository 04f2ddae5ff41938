declare const __APP_VERSION__: string

interface ImportMetaEnv {
  readonly VITE_HANDOVER_KEY?: string
  readonly VITE_AGREEMENT_URL?: string
  readonly VITE_PRIVACY_URL?: string
  readonly VITE_STORE_URL?: string
  readonly VITE_OFFICIAL_ACCOUNT_URL?: string
}
