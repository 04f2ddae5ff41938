/*
 * Runs the start script in a process of its own and compares its exit status and printed lines in
 * two cases where it has to give up.
 */
import { spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, it } from 'vitest'

/** Starts as `npm start` does; both cases end before anything is installed or built. */
function start(port: number, ...options: string[]) {
  const env = { ...process.env, PORT: String(port) }
  // The options stand before the script, so Node takes them for itself. Both output streams are
  // joined, whichever one the message goes to.
  const { status, stdout, stderr } = spawnSync(process.execPath, [...options, 'scripts/start.mjs'], { encoding: 'utf8', env })
  return { status, lines: (stdout + stderr).trimEnd().split('\n') }
}

it('an old Node ends the start with one line', () => {
  // `--import` loads this module ahead of the script, which then reads the pretended version.
  const old = `data:text/javascript,Object.defineProperty(process,'versions',{value:{node:'20.9.0'}})`
  expect(start(0, '--import', old)).toEqual({ status: 1, lines: ['Pelgo needs Node 20.19 or newer. This is 20.9.0.'] })
})

it('a port in use ends the start with one line', async () => {
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  const other = createServer().listen(0)
  await once(other, 'listening')
  const { port } = other.address() as AddressInfo
  expect(start(port)).toEqual({ status: 1, lines: [expect.stringContaining(`Port ${port} cannot be opened (EADDRINUSE)`)] })
  other.close()
})
