import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs'

const MARK = 'node_modules/.installed'

export function run(command, args = [], env = {}) {
  const { status } = spawnSync(command, args, { stdio: 'inherit', env: { ...process.env, ...env } })
  if (status !== 0)
    process.exit(status ?? 1)
}

/** Ends with one line that says what to do. */
export function end(reason) {
  console.error(reason)
  process.exit(1)
}

/** Installs the packages when the lock file has changed since the last time. */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19))
    end(`Pelgo needs Node 20.19 or newer. This is ${process.versions.node}.`)
  const lock = readFileSync('package-lock.json', 'utf8')
  if (existsSync(MARK) && readFileSync(MARK, 'utf8') === lock)
    return
  run('npm', ['ci', '--no-fund', '--no-audit', '--include=dev'])
  writeFileSync(MARK, lock)
}

const find = name => spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim()

/** The browser of the end-to-end tests: the one in CHROMIUM, on the PATH, or Debian's. */
export function findChromium() {
  const known = () => process.env.CHROMIUM || find('chromium') || find('chromium-browser') || find('google-chrome')
  if (!known() && process.getuid?.() === 0 && find('apt-get')) {
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit' })
    execFileSync('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'], {
      stdio: 'inherit',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
  }
  const path = known()
  if (!path || !statSync(path, { throwIfNoEntry: false }))
    end('The end-to-end tests need Chromium: install it, or name its path in CHROMIUM.')
  return path
}
