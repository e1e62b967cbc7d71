import { type ReactNode, useState } from 'react'
import { MultiStateView } from '../component/states/MultiStateView'
import type { PageState } from '../component/states/multiStateConfig'
import { useMount } from '../core/hooks/lifetime'
import { boot } from './boot'

interface Props {
  /** Called before the start-up. */
  init?: () => void
  /** Called once after it, whether or not the platform was reached. */
  finish?: () => void
  /** Without it the content shows whatever happens. */
  showLoading?: boolean
  renderContentView: () => ReactNode
}

/** Runs the start-up behind its content, or visibly, with a way to try again. */
export function AppLoader({ init, finish, showLoading, renderContentView }: Props) {
  const [status, setStatus] = useState<PageState>('loading')

  const load = async () => {
    setStatus('loading')
    setStatus((await boot()) ? 'content' : 'error')
  }
  useMount(async () => {
    init?.()
    await load()
    finish?.()
  })

  if (!showLoading) return renderContentView()
  return (
    <MultiStateView
      status={status}
      renderContentView={renderContentView}
      renderErrorWithContent
      errorText="网络状态异常"
      onErrorPress={load}
    />
  )
}
