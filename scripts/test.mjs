/*
 * Installs packages, then runs the checks, unit tests, build and browser tests, stopping at the
 * first failure.
 */
import { findChromium, installPackages, run } from './setup.mjs'

installPackages()
const CHROMIUM = findChromium()
for (const script of ['check', 'lint', 'unit', 'build'])
  run('npm', ['run', '--silent', script])
run('npx', ['playwright', 'test', '--project=app', ...process.argv.slice(2)], { CHROMIUM })
