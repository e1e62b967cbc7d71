/** Names that people choose, and that others read. */
import { APP_SHORT_NAME } from '../../app/core/appConstants'
import { oneLine } from '../../app/core/utils/texts'
import { refuse } from './refusal'

/** Whether a reader would take the name for one of the platform's own. Blanks and signs in between do not hide it. */
export const passesForPlatform = (name: string): boolean =>
  name
    .normalize('NFKC')
    .replace(/[^\p{L}\p{N}]/gu, '')
    .includes(APP_SHORT_NAME)

/** Answers the name in one line. `former` is the present one: forms send it again, and it may stay as it is. */
export const chosenName = (name: string, former?: string): string => {
  if (name === former) return name
  return passesForPlatform(name) ? refuse(`名称不能包含“${APP_SHORT_NAME}”`) : oneLine(name)
}
