/** How large a picture is the right way up; nothing when it cannot be shown. */
export async function pictureSize(address: string): Promise<{ width: number, height: number } | undefined> {
  const image = new Image()
  image.src = address
  try {
    await image.decode()
  }
  catch {
    return undefined
  }
  return { width: image.naturalWidth, height: image.naturalHeight }
}
