import { installPackages, run } from './setup.mjs'

installPackages()
if (!process.argv.includes('--dev')) {
  run('npx', ['vite', 'build', '--mode', 'trial', '--logLevel', 'warn'])
  process.env.APP_FOLDER = 'node_modules/.trial'
}

// In this very process, so that ending it ends the server.
const { register } = await import('tsx/esm/api')
register()
await import('../server/start.ts')
