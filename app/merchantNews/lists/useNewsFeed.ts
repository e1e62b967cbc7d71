import { useRef, useState } from 'react'
import { ROOT_TAG } from '../../core/appConstants'
import { catalogueCalls } from '../../core/calls/catalogue'
import type { NewsQuery } from '../../core/calls/merchants'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { feedPage } from '../newItem/newsPages'

const { taskTagList } = service({ taskTagList: catalogueCalls.taskTagList })

const ALL = { code: 'all', name: '全部' }

export interface NewsFeedParams {
  /** A news type; "recruit" lists job offers. */
  type?: string
  /** What is searched for at first. */
  search?: string
}

/** What the two lists of all enterprises' posts share: industries, search and the kept first page. */
export function useNewsFeed({ type, search = '' }: NewsFeedParams, moreQuery: NewsQuery = {}) {
  const { latest } = useScreen()
  const [chips, setChips] = useState<(typeof ALL)[]>([])
  const [text, setText] = useState(search)
  /** `NewsList` starts over whenever this is another object. */
  const [filter, setFilter] = useState(ALL)
  const selected = Math.max(
    0,
    chips.findIndex(({ code }) => code === filter.code),
  )
  /** The search text of the rows that show. They keep to it, whatever has been typed since. */
  const searchValue = useRef('')
  const isRecruiting = type === 'recruit'

  const loadChips = async () => {
    const answer = await latest(taskTagList({ rootCode: isRecruiting ? 'recruitMerchantTree' : ROOT_TAG }))
    if (!answer) return
    if (!answer.success) return toast('获取分类列表失败！')
    setChips([ALL, ...(answer.data.subs ?? []).filter(({ code }) => code !== 'official')])
  }
  useMount(loadChips)

  const reload = () => setFilter(now => ({ ...now }))
  useListen('search', reload)

  const changeText = (typed: string) => {
    setText(typed)
    if (!typed) reload()
  }

  const fetchPage = (page: number, _isFirst: boolean, isAsked: boolean) => {
    if (page === 1 && isAsked) searchValue.current = text
    const tagCodeBig = selected ? chips[selected].code : undefined
    return feedPage(page, { tagCodeBig, searchValue: searchValue.current, type, ...moreQuery })
  }

  return {
    title: isRecruiting ? '企业招聘' : '企业动态',
    /** The props of the `SearchField`, of the `TagChipBar`, and of the `NewsList`. */
    search: { value: text, placeholder: '搜索企业动态...', onChangeText: changeText, onSearch: reload },
    tags: { chips, selected, onSelect: (place: number) => setFilter({ ...chips[place] }) },
    list: {
      filter,
      fetchPage,
      onRefresh: loadChips,
      cacheKey: text ? undefined : `dynamicPage${type || 'List'}`,
    },
  }
}
