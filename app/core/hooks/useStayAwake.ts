import { stayAwake } from '../stayAwake'
import { useWhileInView } from './useWhileInView'

/** Keeps the phone's screen on while the component's own screen is in view. What is paused does not need it. */
export const useStayAwake = (isPlaying = true): void =>
  useWhileInView(() => (isPlaying ? stayAwake() : undefined), [isPlaying])
