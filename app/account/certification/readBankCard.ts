import { imagePicker } from '../../component/media/imagePicker'
import { certificationCalls } from '../../core/calls/certification'
import { uploadImages } from '../../core/objectStorage/upload'
import { service } from '../../core/service'
import { toast } from '../../core/toast'

const { scanBankCard } = service(certificationCalls)

const pick = () =>
  new Promise<string | undefined>(done => {
    imagePicker.showImagePicker({ isCamera: true, quality: 90 }, (_, items) => done(items?.[0].uri))
  })

const read = async (path: string): Promise<string> => {
  const uploaded = await uploadImages([path], 'merchant/bank', 1920, 885)
  const answer = uploaded.success
    ? await scanBankCard(uploaded.data[0].oss || uploaded.data[0].url)
    : uploaded
  if (!answer.success) toast(answer.message)
  return answer.success ? answer.data.bankCard : ''
}

/** Reads the number of a bank card from a photo. Empty when there is none; the user has been told why. */
export const readBankCard = async (during: (work: Promise<string>) => Promise<string>): Promise<string> => {
  const path = await pick()
  return path ? during(read(path)) : ''
}
