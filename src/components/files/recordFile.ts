import { computed, type Ref } from 'vue'
import { confirmRemoval, showFile, uploadChosen } from './fileService'

/** Where the service keeps the file of a record's row. */
export interface RecordFilePlace {
  /** The key under which the section's documents are filed. */
  type: string
  /** Whether the record is in a change process, or the state of that process. */
  isProcessing?: string | boolean
  infoType?: string
}

/** The one file of a row in the employee record, kept by the row as a name and a uuid. */
export function useRecordFile(name: Ref<string | undefined>, uuid: Ref<string | undefined>, place: RecordFilePlace) {
  async function replace(): Promise<void> {
    const file = await uploadChosen('upload', { fileSrcDist: place.type })
    if (!file)
      return
    name.value = file.oldName
    uuid.value = file.uuid
  }

  async function remove(): Promise<void> {
    if (!await confirmRemoval())
      return
    name.value = ''
    uuid.value = ''
  }

  function open(): void {
    if (!name.value || !uuid.value)
      return
    void showFile(name.value, {
      // Some rows keep the uuid with the file's ending.
      uuid: uuid.value.split('.')[0],
      fileSrcDist: place.type,
      procType: String(place.isProcessing || ''),
      infoType: place.infoType ?? 'per',
    })
  }

  return { hasFile: computed(() => Boolean(uuid.value)), replace, remove, open }
}
