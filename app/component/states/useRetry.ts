import { useState } from 'react'

/** What a button says that tries again, and what it does: while it waits for an answer, it reads so. */
export const useRetry = (retry?: () => unknown) => {
  const [isWaiting, setWaiting] = useState(false)
  const press = async () => {
    setWaiting(true)
    try {
      await retry?.()
    } finally {
      setWaiting(false)
    }
  }
  return [isWaiting ? '加载中...' : '重新加载', retry && press] as const
}
