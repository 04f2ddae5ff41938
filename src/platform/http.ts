export interface HttpCall {
  url: string
  method: string
  headers?: Record<string, string>
  /** Sent as JSON, or as a multipart form when it is one. */
  body?: unknown
}

const TIME_OUT = 60_000

async function send<T>({ url, method, headers, body }: HttpCall, read: (answer: Response) => Promise<T>): Promise<T> {
  const isForm = body instanceof FormData
  const answer = fetch(url, {
    method,
    headers: body === undefined || isForm ? headers : { 'Content-Type': 'application/json', ...headers },
    body: body === undefined || isForm ? body as FormData | undefined : JSON.stringify(body),
    signal: AbortSignal.timeout(TIME_OUT),
  })
  // The connection may also break off in the middle of an answer.
  return answer.then(read).catch((cause) => {
    throw new Error('网络连接失败，请稍后再试\nNo connection, please try again', { cause })
  })
}

/** Both reject without a whole answer; any answer resolves. */
export const http = {
  text: (call: HttpCall): Promise<string> => send(call, answer => answer.text()),

  download: (url: string, headers?: Record<string, string>): Promise<{ status: number, file: Blob }> =>
    send({ url, method: 'GET', headers }, async answer => ({ status: answer.status, file: await answer.blob() })),
}
