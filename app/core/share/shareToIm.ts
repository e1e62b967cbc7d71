import { openView } from '../routing/open'
import { d } from '../state'
import type { Share } from '../types/share'
import { ownCode } from './sharer'

/** Sends the content into a chat of this app, which the user picks. */
export const shareToIm = ({ props, userCode: clerkCode }: Share, close?: () => void): void => {
  if (d.user) openView('shareIm', { data: { ...props, clerkCode, userCode: ownCode() } })
  else openView('Login')
  close?.()
}
