/** Lets the user pick a picture or take one; nothing when they give up. */
export function choosePicture(): Promise<File | undefined> {
  return new Promise((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = 'image/*'
    input.addEventListener('change', () => resolve(input.files?.[0]))
    input.addEventListener('cancel', () => resolve(undefined))
    input.click()
  })
}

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
