import { useState } from 'react'
import { useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { merchantInfo } from './api'

/** An enterprise's background pictures: the known ones, else those that the platform has. */
export const useBgUrls = (merchantCode = '', known: string[] = []): string[] => {
  const { latest } = useScreen()
  const [bgUrls, setBgUrls] = useState(known)
  useMount(async () => {
    if (!merchantCode || known.length) return
    const answer = await latest(merchantInfo(merchantCode))
    if (answer?.success) setBgUrls(answer.data.bgUrls)
  })
  return bgUrls
}
