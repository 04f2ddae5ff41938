export interface Choice {
  key: string
  label: string
}
