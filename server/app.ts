import { Hono } from 'hono'
import type { Context } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { compress } from 'hono/compress'
import { cors } from 'hono/cors'
import { employeeById } from './company/people'
import { features } from './features'
import { MOST_BYTES } from './files/store'
import { type Handler, type OpenCall, refuse, type Reply } from './kit/feature'
import { readToken } from './kit/tokens'

const ENDED: Reply = { code: 10004, message: 'session_ended' }

/** The app sends a "+" as it stands, in wrapped texts above all. */
const readQuery = (url: string) => Object.fromEntries(new URL(url.replaceAll('+', '%2B')).searchParams)

/** Fails on a body that is cut off or no record: taken for an empty one, it would wipe what is stored. */
async function readBody({ req }: Context): Promise<object> {
  const type = req.header('Content-Type') ?? ''
  if (type.includes('form'))
    return req.parseBody({ all: true })
  const text = await req.text()
  const body = text || type.includes('json') ? JSON.parse(text) : {}
  if (typeof body !== 'object' || body === null)
    throw new TypeError('The body is no record')
  return body
}

async function answer(context: Context, handler: Handler<OpenCall>): Promise<Response> {
  const body = await readBody(context).catch(() => undefined)
  const reply = body ? await handler({ query: readQuery(context.req.url), body, context }) : refuse('server_unreadable')
  return reply instanceof Response ? reply : context.json(reply)
}

/** A file and the form around it. Pictures that come as text count with their encoding. */
const MOST_BODY_BYTES = MOST_BYTES + 64 * 1024

/** A browser hears no answer before it has sent everything, so the rest is read and forgotten. */
async function refuseBody(context: Context): Promise<Response> {
  await context.req.raw.body?.pipeTo(new WritableStream()).catch(() => undefined)
  return context.json(refuse('file_too-large'))
}

export function createHrServer(): Hono {
  const app = new Hono()
  app.use(compress())
  app.use(cors())
  app.use(bodyLimit({ maxSize: MOST_BODY_BYTES, onError: refuseBody }))
  app.onError((error, context) => {
    console.error(error)
    return context.json({ code: 500, message: 'server_error' })
  })

  for (const { routes = {}, openRoutes = {} } of features) {
    for (const [name, handler] of Object.entries(openRoutes)) {
      const [method, path] = name.split(' ')
      app.on(method, path, context => answer(context, handler))
    }
    for (const [name, handler] of Object.entries(routes)) {
      const [method, path] = name.split(' ')
      app.on(method, path, (context) => {
        const session = readToken((context.req.header('Authorization') ?? '').replace('Bearer ', ''))
        const user = session && employeeById(session.userId)
        if (!session || !user)
          return context.json(ENDED)
        return answer(context, call => handler({ ...call, user, roleId: session.roleId, lang: session.lang }))
      })
    }
  }
  const unknown = (context: Context) => context.json({ code: 404, message: 'server_unknown-call' })
  for (const family of ['/biz/*', '/workflow/*', '/filemanage/*'])
    app.all(family, unknown)
  return app
}
