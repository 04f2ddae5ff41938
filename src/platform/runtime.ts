/** What the app asks of the phone it runs on. */
export interface Runtime {
  name: string
  version: string
  /** The version of the app's own code, which a hot update replaces within the installed package. */
  resourceVersion(): Promise<string>
  isIos: boolean
  /** "none" without a network. */
  networkType(): Promise<string>
  systemInfo(): Promise<Record<string, unknown>>
  pushClientId(): string
  setIconBadge(count: number): void
  /** Whether the phone takes packages and installers at all. */
  canInstall: boolean
  /** False when the package was refused. */
  install(file: Blob): Promise<boolean>
  /** Hands an installer to the system, which asks the user. */
  openInstaller(file: Blob): void
  openStore(address: string): void
  restart(): void
}

interface BadgeNavigator {
  setAppBadge?(count: number): Promise<void>
  clearAppBadge?(): Promise<void>
}

const ignore = () => {}

/** A browser runs what its server sends, so it has nothing to install. */
export const runtime: Runtime = {
  name: 'Pelgo',
  version: __APP_VERSION__,
  isIos: /iPhone|iPad/.test(navigator.userAgent),

  async resourceVersion() {
    return this.version
  },

  async networkType() {
    return navigator.onLine ? 'unknown' : 'none'
  },

  async systemInfo() {
    return {
      platform: this.isIos ? 'ios' : 'android',
      userAgent: navigator.userAgent,
      language: navigator.language,
      windowWidth: window.innerWidth,
      windowHeight: window.innerHeight,
      pixelRatio: window.devicePixelRatio,
    }
  },

  pushClientId: () => '',

  setIconBadge(count) {
    const { setAppBadge, clearAppBadge } = navigator as BadgeNavigator
    if (count > 0)
      setAppBadge?.call(navigator, count).catch(ignore)
    else
      clearAppBadge?.call(navigator).catch(ignore)
  },

  canInstall: false,
  install: async () => false,
  openInstaller: ignore,
  openStore: address => void window.open(address, '_blank', 'noopener'),
  restart: () => location.reload(),
}
