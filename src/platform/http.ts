export interface HttpCall {
  url: string
  method: string
  headers?: Record<string, string>
  /** Sent as JSON, or as a multipart form when it is one. */
  body?: unknown
}

const TIME_OUT = 60_000

async function send({ url, method, headers, body }: HttpCall): Promise<Response> {
  const isForm = body instanceof FormData
  const answer = fetch(url, {
    method,
    headers: body === undefined || isForm ? headers : { 'Content-Type': 'application/json', ...headers },
    body: body === undefined || isForm ? body as FormData | undefined : JSON.stringify(body),
    signal: AbortSignal.timeout(TIME_OUT),
  })
  return answer.catch((cause) => {
    throw new Error('网络连接失败，请稍后再试\nNo connection, please try again', { cause })
  })
}

/** Both reject when there is no answer at all; any answer resolves. */
export const http = {
  async text(call: HttpCall): Promise<string> {
    return (await send(call)).text()
  },

  async download(url: string, headers?: Record<string, string>): Promise<{ status: number, file: Blob }> {
    const answer = await send({ url, method: 'GET', headers })
    return { status: answer.status, file: await answer.blob() }
  },
}
