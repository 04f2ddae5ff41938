export interface Size {
  width: number
  height: number
}

export interface Box extends Size {
  x: number
  y: number
}

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** Where a picture stands in a square frame: as large as it fits, in the middle. */
export function fitPicture({ width, height }: Size, frame: number): Box {
  const ratio = width / height
  return ratio >= 1
    ? { x: 0, y: Math.ceil((frame - frame / ratio) / 2), width: frame, height: frame / ratio }
    : { x: Math.ceil((frame - frame * ratio) / 2), y: 0, width: frame * ratio, height: frame }
}

/** The crop box of a picture just laid out: nearly all of it, or a strip across one that stands upright. */
export function firstBox({ width, height }: Size): Box {
  if (width >= height)
    return { x: 1, y: 1, width: width - 2, height: height - 2 }
  const margin = Math.ceil((height - 100) / 2)
  return { x: 0, y: margin, width, height: height - 2 * margin }
}

export function moveBox(box: Box, dx: number, dy: number, picture: Size): Box {
  return {
    ...box,
    x: clamp(box.x + dx, 0, picture.width - box.width),
    y: clamp(box.y + dy, 0, picture.height - box.height),
  }
}

/** Drags the named edges ("n", "se"...) from where they were; they stop at the picture's and at each other. */
export function resizeBox(start: Box, edges: string, dx: number, dy: number, picture: Size): Box {
  let left = start.x
  let top = start.y
  let right = start.x + start.width
  let bottom = start.y + start.height
  if (edges.includes('w'))
    left = clamp(left + dx, 0, right)
  if (edges.includes('e'))
    right = clamp(right + dx, left, picture.width)
  if (edges.includes('n'))
    top = clamp(top + dy, 0, bottom)
  if (edges.includes('s'))
    bottom = clamp(bottom + dy, top, picture.height)
  return { x: left, y: top, width: right - left, height: bottom - top }
}
