import { ajax, type Done, type Failed, type RequestOptions } from './request'

/** The server refuses something that a page wants to show; the message is its own. */
class LoadRefused extends Error {}

/** A call without which there is nothing to show: a refusal ends the whole load, which `attempt` notices. */
export async function loadAnswer<T>(call: RequestOptions): Promise<Done<T> | Failed> {
  const answer = await ajax<T>(call)
  if (answer.refused)
    throw new LoadRefused(answer.text)
  return answer
}

/**
 * What a load came to, however many calls it takes. `refusal` is the server's reason for nothing.
 *
 *     const { loaded, refusal } = await attempt(loadTask(reference))
 */
export async function attempt<T>(load: Promise<T>): Promise<{ loaded?: T, refusal: string }> {
  try {
    return { loaded: await load, refusal: '' }
  }
  catch (reason) {
    if (reason instanceof LoadRefused)
      return { refusal: reason.message }
    throw reason
  }
}
