/*
 * Runs the server inside the test process and plays the app's part against it. signIn fetches a
 * token once and returns four methods that send it along with each call. All clients of one test
 * file talk to the same server, so what one of them changes the others can see.
 */
import { ecb } from '@noble/ciphers/aes.js'
import { createHrServer } from './app'
import type { Reply } from './kit/feature'
import { SAMPLE_PASSWORD } from './session/accounts'

const server = createHrServer()

/**
 * The token is left empty for the login call alone, since there is none yet.
 */
const post = (path: string, body: object, token = '', method = 'POST') => server.request(path, {
  method,
  headers: { 'Content-Type': 'application/json', 'Authorization': `Bearer ${token}` },
  body: JSON.stringify(body),
})

// The features answer with fields of their own.
export type Answer = Omit<Reply, 'data'> & { data: any } // eslint-disable-line @typescript-eslint/no-explicit-any

/** Somebody with a phone, who talks to the server as the app does. */
export async function signIn(username: string) {
  const { data: { token } } = await (await post('/biz/user/mbLogin', { username, password: SAMPLE_PASSWORD })).json() as Answer
  return {
    get: async (path: string, query: Record<string, unknown> = {}): Promise<Answer> => {
      // Values go in by plain string conversion, so page: 3 becomes page=3. An empty query leaves
      // a bare question mark at the end.
      const parameters = Object.entries(query).map(([key, value]) => `${key}=${value}`).join('&')
      return (await server.request(`${path}?${parameters}`, { headers: { Authorization: `Bearer ${token}` } })).json()
    },
    post: async (path: string, body: object): Promise<Answer> => (await post(path, body, token)).json(),
    put: async (path: string, body: object): Promise<Answer> => (await post(path, body, token, 'PUT')).json(),
    delete: async (path: string): Promise<Answer> => (await post(path, {}, token, 'DELETE')).json(),
  }
}

export type Client = Awaited<ReturnType<typeof signIn>>

/** Wraps a reference as the app's pages do. */
export function wrap(record: object): string {
  // The sixteen ASCII characters give the sixteen bytes that an AES-128 key needs. The cipher pads
  // the JSON itself, so a record may have any length.
  const cipher = ecb(new TextEncoder().encode('0123456789abcdef'))
  return Buffer.from(cipher.encrypt(new TextEncoder().encode(JSON.stringify(record)))).toString('base64')
}

export const taskOf = async (client: Client, reference: object) =>
  (await client.get('/workflow/workflow/getBusDetail', { decrypt: wrap(reference) })).data
