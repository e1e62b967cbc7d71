import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import { MultiStateView } from '../../component/states/MultiStateView'
import { posterCalls } from '../../core/calls/posters'
import { service } from '../../core/service'
import type { PosterTemplateGroup } from '../../core/types/poster'

const { poster_template_list } = service({ poster_template_list: posterCalls.poster_template_list })

interface Props {
  templateType?: string
  onLoad: (groups: PosterTemplateGroup[]) => void
  renderContent: () => ReactNode
}

/** Brings the templates of a type to the screen that works with them; says so when there are none to be had. */
export function TemplateGroups({ templateType, onLoad, renderContent }: Props) {
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>(templateType ? 'loading' : 'content')
  const [failure, setFailure] = useState('')
  const taker = useRef(onLoad)
  taker.current = onLoad

  const load = useCallback(async () => {
    if (!templateType) return
    setStatus('loading')
    const { success, message, data } = await poster_template_list({ templateType })
    setStatus(success ? 'content' : 'error')
    if (success) taker.current(data)
    else setFailure(message)
  }, [templateType])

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
