import { useRef } from 'react'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'

const SHORT_LIST = 9
const SAVE_DELAY = 1500

/** With more than nine SKUs some editors ignore a save for the first 1,500 ms. */
export const useSaveDelay = (skuCount: number): { current: boolean } => {
  const { after } = useScreen()
  const isDelaying = useRef(skuCount > SHORT_LIST)
  useMount(() => {
    if (isDelaying.current)
      after(SAVE_DELAY, () => {
        isDelaying.current = false
      })
  })
  return isDelaying
}
