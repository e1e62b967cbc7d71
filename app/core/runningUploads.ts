import { d } from './state'

const running = new Set<{ screen?: string }>()

/** Lets the form on this screen, named by its key, wait until the answered function is called. */
export const startUpload = (screen = d.scenes.at(-1)?.key): (() => void) => {
  const upload = { screen }
  running.add(upload)
  return () => void running.delete(upload)
}

/** Lets the form on this screen wait for the work. */
export const whileUploading = async <T>(work: Promise<T>, screen?: string): Promise<T> => {
  const end = startUpload(screen)
  try {
    return await work
  } finally {
    end()
  }
}

/** A picture or video of the top screen is still on its way. */
export const isUploading = (): boolean => {
  const screen = d.scenes.at(-1)?.key
  return [...running].some(upload => upload.screen === screen)
}

export const UPLOADING = '资料上传中，请耐心等待！'
