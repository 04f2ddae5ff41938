import { once } from 'node:events'
import { createServer } from 'node:http'
import { end, installPackages, run } from './setup.mjs'

process.env.PORT ||= '5173'

/** A port that is taken is better known before the build than after it. */
async function tryPort(port) {
  const server = createServer().listen(port)
  await once(server, 'listening').catch(({ code }) => end(`Port ${port} cannot be opened (${code}). Choose another: PORT=5174 npm start`))
  server.close()
  await once(server, 'close')
}

await tryPort(process.env.PORT)
installPackages()
if (!process.argv.includes('--dev')) {
  run('npx', ['vite', 'build', '--mode', 'trial', '--logLevel', 'warn'])
  process.env.APP_FOLDER = 'node_modules/.trial'
}

// In this very process, so that ending it ends the server.
const { register } = await import('tsx/esm/api')
register()
await import('../server/start.ts')
