import { computed, ref } from 'vue'
import { upload } from '@/common/request'
import { previewUrl } from '@/common/server'
import { tip } from '@/platform/feedback'
import { chooseFile, previewPictures } from '@/platform/files'
import { t } from '@/session/messages'

/** One photo, uploaded while the user goes on. */
export function usePhoto() {
  const uuid = ref('')
  const isUploading = ref(false)
  const address = computed(() => uuid.value && previewUrl(uuid.value))
  let storing = Promise.resolve(true)

  /** A photo that does not arrive leaves the one before. */
  async function store(file: File): Promise<boolean> {
    isUploading.value = true
    const answer = await upload<{ uuid?: string } | null>({ url: '/filemanage/filemanage/mbUpload', file, noLoading: true })
    isUploading.value = false
    if (answer.done && answer.data?.uuid) {
      uuid.value = answer.data.uuid
      return true
    }
    if (answer.done || answer.refused)
      tip(answer.refused ? answer.text : t('server_error'))
    return false
  }

  async function take(): Promise<void> {
    const file = await chooseFile('image/*')
    if (file)
      storing = store(file)
  }

  /** Waits for an upload that is under way. False when it fails, which the user has to know first. */
  const settled = () => isUploading.value ? storing : true

  return { uuid, address, isUploading, take, preview: () => previewPictures([address.value]), settled }
}
