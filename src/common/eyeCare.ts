function minutesOf(time: string): number {
  const [hours, minutes] = time.split(':').map(part => Number.parseInt(part))
  return hours * 60 + minutes
}

/** Whether the clock stands inside the window, its bounds excluded. A window may run over midnight. */
export function isInWindow(start: string, end: string, clock: Date): boolean {
  const from = minutesOf(start)
  const to = minutesOf(end)
  const now = clock.getHours() * 60 + clock.getMinutes()
  return from >= to ? now > from || now < to : now > from && now < to
}
