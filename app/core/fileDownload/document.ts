import { files } from '../native/files'
import { LONG, toast } from '../toast'
import { resizeImg } from '../utils/mediaAddress'
import { saveUrl } from './fileRecords'

/** The last part of a path, so that a file never lands outside its folder; "" when nothing is left. */
export const baseName = (name: string): string => {
  const last = name.split(/[\\/]/).pop()!
  return /^\.*$/.test(last) ? '' : last
}

/** Documents that are still loading, by address. */
const running = new Map<string, Promise<string>>()

const load = async (address: string, name: string) => {
  const file = name ? await files.download(address, 'documents', name).catch(() => null) : null
  if (file?.status !== 200) throw file?.status ?? -1
  // A full phone keeps no record of it, but the user has his document.
  await saveUrl(name, address).catch(() => undefined)
  return file.uri
}

/**
 * Downloads a document and gives it to the user, once, however often he asks for it while it loads. Resolves with 0;
 * rejects with the status of the download, or -1.
 */
export const downLoadSingleFile = async (
  address: string,
  fileName: string,
  callback?: (status: number) => void,
): Promise<0> => {
  const name = baseName(fileName)
  const first = running.get(address)
  if (first) return first.then(() => 0)
  const loading = load(address, name)
  running.set(address, loading)
  const uri = await loading.finally(() => running.delete(address))
  callback?.(200)
  // HarmonyOS does not tell when a document has been taken, and until then `expo-sharing` hands over no other.
  await files.handOver(uri, name).catch(() => toast('无法打开文档，请关闭应用后重新打开', LONG))
  return 0
}

/** Milliseconds. Android itself waits for ever on a line that has died. */
const PATIENCE = 15_000

/** Whether a picture that was just made can be fetched: 200, another status, or -1. */
export const testUrlReal = async (address: string, callback: (status: number) => void): Promise<void> => {
  const small = resizeImg(address, 16, 16)
  callback(
    await fetch(small, { cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) }).then(
      ({ status }) => status,
      () => -1,
    ),
  )
}
