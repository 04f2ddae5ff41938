/** An answer of the phone, or `otherwise` when it refuses or says nothing for `patience` ms. */
export async function settle<T>(answer: Promise<T>, otherwise: T, patience: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const silence = new Promise<T>(resolve => timer = setTimeout(resolve, patience, otherwise))
  try {
    return await Promise.race([answer, silence])
  }
  catch {
    return otherwise
  }
  finally {
    clearTimeout(timer)
  }
}
