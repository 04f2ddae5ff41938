/** Height and top of the thumb, in percent of its track; nothing where all of the list is in sight with room to spare. */
export function thumbOf(visible: number, content: number, offset: number): { height: number, top: number } | undefined {
  if (content < visible || content === 0)
    return undefined
  const height = visible / content * 100
  const range = content - visible
  return { height, top: range ? offset / range * (100 - height) : 0 }
}
