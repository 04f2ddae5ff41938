/*
 * Checks that `run` skips work while earlier work is out, and that a rejection reaches the caller
 * yet still frees it for the next tap.
 */
import { expect, it, vi } from 'vitest'
import { useOperation } from './operation'

it('starts nothing on a second tap, and is free again after a failure', async () => {
  const { running, run } = useOperation()
  let fail: (reason: Error) => void
  const first = run(() => new Promise((_resolve, reject) => fail = reject))
  const second = vi.fn(async () => 'sent')
  await run(second)
  expect(second).not.toHaveBeenCalled()

  fail!(new Error('broken'))
  await expect(first).rejects.toThrow('broken')
  expect(running.value).toBe(false)
  expect(await run(second)).toBe('sent')
})
