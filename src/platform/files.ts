import { takeBack } from './pageStack'

/** The file that the user picks, from the album, the camera or the phone's files; nothing when they give up. */
export function chooseFile(accept = ''): Promise<File | undefined> {
  return new Promise((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = accept
    input.onchange = () => resolve(input.files?.[0])
    input.oncancel = () => resolve(undefined)
    input.click()
  })
}

/** Shows pictures full screen, by their addresses. */
export async function previewPictures(images: string[], startPosition = 0): Promise<void> {
  const [{ showImagePreview }] = await Promise.all([
    import('vant/es/image-preview'),
    import('vant/es/image-preview/style'),
  ])
  const release = takeBack(() => preview?.close())
  const preview = showImagePreview({
    images,
    startPosition,
    showIndex: images.length > 1,
    closeOnPopstate: false,
    overlayStyle: { background: '#000000' },
    teleport: '#app',
    onClose: release,
  })
}

// Other kinds could run as a page of the app's own origin.
const VIEWABLE: Record<string, string> = {
  pdf: 'application/pdf',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  webp: 'image/webp',
  bmp: 'image/bmp',
}

/** Opens a document beside the app, or leaves it among the downloads when the browser cannot show it. */
export function openDocument(content: Blob, name: string): void {
  const type = VIEWABLE[name.split('.').pop()!.toLowerCase()]
  const address = URL.createObjectURL(new Blob([content], { type: type ?? 'application/octet-stream' }))
  setTimeout(() => URL.revokeObjectURL(address), 60_000)
  if (type && window.open(address))
    return
  const link = document.createElement('a')
  link.href = address
  link.download = name
  link.click()
}
