import type { StoredFile } from '../files/store'

/** The whole file, or the bytes that a player asks for while somebody moves through the video. */
export function playback({ bytes, type }: StoredFile, range = ''): Response {
  const headers = { 'Content-Type': type, 'X-Content-Type-Options': 'nosniff', 'Accept-Ranges': 'bytes' }
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? []
  if (!from && !to)
    return new Response(bytes, { headers })
  const last = bytes.length - 1
  // Without a start, the number counts from the end.
  const start = from ? Number(from) : Math.max(0, bytes.length - Number(to))
  const end = from && to ? Math.min(Number(to), last) : last
  if (start > end)
    return new Response(null, { status: 416, headers: { ...headers, 'Content-Range': `bytes */${bytes.length}` } })
  return new Response(bytes.slice(start, end + 1), { status: 206, headers: { ...headers, 'Content-Range': `bytes ${start}-${end}/${bytes.length}` } })
}
