/** What a hub asks of the list that it shows. */
export interface HubList {
  /** Something may have changed meanwhile; the reader keeps their place. */
  refresh: () => unknown
  /** The same, after the page of one of its rows was left. */
  comeBack?: () => unknown
  /** Its end is on screen. */
  more?: () => unknown
}
