import jsQR from 'jsqr'

/** Codes in a large photo are often read better in a smaller copy. */
const SIDES = [1600, 800, 400]

function read(picture: CanvasImageSource, width: number, height: number, side: number): string {
  const scale = Math.min(1, side / Math.max(width, height))
  const canvas = new OffscreenCanvas(Math.max(1, width * scale), Math.max(1, height * scale))
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  context.drawImage(picture, 0, 0, canvas.width, canvas.height)
  const { data } = context.getImageData(0, 0, canvas.width, canvas.height)
  return jsQR(data, canvas.width, canvas.height)?.data ?? ''
}

/** The text of the QR code before the camera; empty while there is none. */
export function readFrame(video: HTMLVideoElement): string {
  return video.videoWidth ? read(video, video.videoWidth, video.videoHeight, 640) : ''
}

/** The text of the QR code in a picture file; empty when it shows none. */
export async function readPicture(file: File): Promise<string> {
  const picture = await createImageBitmap(file).catch(() => undefined)
  if (!picture)
    return ''
  for (const side of SIDES) {
    const text = read(picture, picture.width, picture.height, side)
    if (text)
      return text
  }
  return ''
}
