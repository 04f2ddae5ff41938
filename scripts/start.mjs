import { installPackages, run } from './setup.mjs'

installPackages()
if (!process.argv.includes('--dev'))
  run('npx', ['vite', 'build', '--logLevel', 'warn'])

// In this very process, so that ending it ends the server.
const { register } = await import('tsx/esm/api')
register()
await import('../server/start.ts')
