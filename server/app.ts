import { Hono } from 'hono'
import type { Context } from 'hono'
import { compress } from 'hono/compress'
import { cors } from 'hono/cors'
import { employeeById } from './company/people'
import { features } from './features'
import type { Call, Reply } from './kit/feature'
import { readToken } from './kit/tokens'

const ENDED: Reply = { code: 10004, message: 'session_ended' }

/** The app sends a "+" as it stands, in wrapped texts above all. */
const readQuery = (url: string) => Object.fromEntries(new URL(url.replaceAll('+', '%2B')).searchParams)

async function readCall(context: Context) {
  const type = context.req.header('Content-Type') ?? ''
  const body = type.includes('json')
    ? await context.req.json().catch(() => ({}))
    : type.includes('form') ? await context.req.parseBody({ all: true }) : {}
  return { query: readQuery(context.req.url), body, context }
}

const answer = (context: Context, reply: Reply | Response) => reply instanceof Response ? reply : context.json(reply)

export function createHrServer(): Hono {
  const app = new Hono()
  app.use(compress())
  app.use(cors())
  app.onError((error, context) => {
    console.error(error)
    return context.json({ code: 500, message: 'server_error' })
  })

  for (const { routes = {}, openRoutes = {} } of features) {
    for (const [name, handler] of Object.entries(openRoutes)) {
      const [method, path] = name.split(' ')
      app.on(method, path, async context => answer(context, await handler(await readCall(context))))
    }
    for (const [name, handler] of Object.entries(routes)) {
      const [method, path] = name.split(' ')
      app.on(method, path, async (context) => {
        const session = readToken((context.req.header('Authorization') ?? '').replace('Bearer ', ''))
        const user = session && employeeById(session.userId)
        if (!session || !user)
          return context.json(ENDED)
        const call: Call = { ...await readCall(context), user, roleId: session.roleId, lang: session.lang }
        return answer(context, await handler(call))
      })
    }
  }
  const unknown = (context: Context) => context.json({ code: 404, message: 'server_unknown-call' })
  for (const family of ['/biz/*', '/workflow/*', '/filemanage/*'])
    app.all(family, unknown)
  return app
}
