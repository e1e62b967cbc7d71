import { d } from './state'

/** The key of the screen of every upload that a form has begun, from the choice of the file on. */
const screens: (string | undefined)[] = []

/** Lets the form on this screen wait for the work before it is sent. */
export const whileUploading = async <T>(work: Promise<T>, screen = d.scenes.at(-1)?.key): Promise<T> => {
  screens.push(screen)
  try {
    return await work
  } finally {
    screens.splice(screens.indexOf(screen), 1)
  }
}

/** A picture or video of the top screen is still on its way. */
export const isUploading = (): boolean => screens.includes(d.scenes.at(-1)?.key)
