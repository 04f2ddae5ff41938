/*
 * Serves the HR calls and the app itself from one port. With `--dev`, Vite answers whatever is not
 * an HR path; otherwise the HR server also hands out the built files. Either branch has to set
 * `listener` before the server at the end is created.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import { getRequestListener } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { createHrServer } from './app'
import { SAMPLE_PASSWORD } from './session/accounts'

/**
 * `PORT` has to be set: without it this is NaN, which `listen` rejects.
 */
const port = Number(process.env.PORT)
const isDev = process.argv.includes('--dev')

const hr = createHrServer()
let listener: (request: IncomingMessage, response: ServerResponse) => void

if (isDev) {
  // Loaded only here, so a start without `--dev` does not need Vite. In middleware mode it opens
  // no server of its own.
  const { createServer: createVite } = await import('vite')
  const vite = await createVite({ server: { middlewareMode: true } })
  const answerHr = getRequestListener(hr.fetch)
  listener = (request, response) => /^\/(?:biz|workflow|filemanage)\//.test(request.url ?? '')
    ? void answerHr(request, response)
    : vite.middlewares(request, response)
}
else {
  // Built files carry their content in their name, so a phone may keep them.
  hr.use('/assets/*', async (context, next) => {
    // The status is known only after the file was looked up, so a missing one is not kept for a
    // year.
    await next()
    if (context.res.ok)
      context.header('Cache-Control', 'public, max-age=31536000, immutable')
  })
  // Comes after the cache rule, since Hono runs handlers in the order in which they were added and
  // the rule has to wrap this one.
  hr.use(serveStatic({ root: process.env.APP_FOLDER || 'dist' }))
  listener = getRequestListener(hr.fetch)
}

createServer(listener).listen(port, () => {
  console.log(`
  Pelgo is open at  http://localhost:${port}
  Type the same address where the app asks for the server.

  Accounts: employee, manager, second, admin
  Password: ${SAMPLE_PASSWORD}
`)
})
