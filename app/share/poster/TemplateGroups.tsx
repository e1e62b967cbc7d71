import { type ReactNode, useCallback, useEffect, useState } from 'react'
import { MultiStateView } from '../../component/states/MultiStateView'
import { posterCalls } from '../../core/calls/posters'
import { useLatest } from '../../core/hooks/useLatest'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import type { PosterTemplateGroup } from '../../core/types/poster'

const { poster_template_list } = service({ poster_template_list: posterCalls.poster_template_list })

interface Props {
  templateType?: string
  onLoad: (groups: PosterTemplateGroup[]) => void
  renderContent: () => ReactNode
}

/** Loads the templates of a type for the screen inside, and shows loading and failure. */
export function TemplateGroups({ templateType, onLoad, renderContent }: Props) {
  const { latest } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>(templateType ? 'loading' : 'content')
  const [failure, setFailure] = useState('')
  const taker = useLatest(onLoad)

  const load = useCallback(async () => {
    if (!templateType) return
    setStatus('loading')
    const answer = await latest(poster_template_list({ templateType }))
    if (!answer) return
    setStatus(answer.success ? 'content' : 'error')
    if (answer.success) taker.current(answer.data)
    else setFailure(answer.message)
  }, [templateType, latest])

  useEffect(() => {
    load()
  }, [load])

  return (
    <MultiStateView
      status={status}
      errorText={failure}
      onErrorPress={load}
      renderContentView={renderContent}
    />
  )
}
