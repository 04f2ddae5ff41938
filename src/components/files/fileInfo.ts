/** A stored file as the file service describes it. */
export interface FileInfo {
  uuid: string
  /** Its name when it was uploaded. */
  oldName: string
  /** In bytes. */
  fileSize: number
}

/** The same, as the app shows it and hands it on. */
export interface AttachmentItem {
  uuid: string
  oldName: string
  /** Ready to read, as "1.50KB". */
  fileSize: string
  imgType: boolean
}

/** A kind of proof that a file can be, as the HR server lists it. */
export interface AttachmentType {
  field_name: string
  field_value: string
}

const PICTURES = ['png', 'jpg', 'jpeg', 'bmp', 'webp', 'gif']

export const isPicture = (name: string) => PICTURES.includes(name.split('.').pop()!.toLowerCase())

const UNITS = ['B', 'KB', 'MB', 'GB']

/** A tenth of the next unit is written in that unit already. */
export function sizeTostr(bytes: number): string {
  const unit = [102.4, 104857.6, 107374182.4].filter(limit => bytes >= limit).length
  return (bytes / 1024 ** unit).toFixed(2).replace('.00', '') + UNITS[unit]
}

/** A file that the service knows without a name goes by its uuid. */
export function toItem({ uuid, oldName, fileSize }: FileInfo): AttachmentItem {
  const name = oldName ?? uuid
  return { uuid, oldName: name, fileSize: sizeTostr(fileSize), imgType: isPicture(name) }
}
