import { useState } from 'react'
import { w1 } from '../../component/screenScale'
import { useMount } from '../../core/hooks/lifetime'
import { d } from '../../core/state'
import { LearningPage } from './LearningPage'
import { useLearningList } from './useLearningList'

/** The learning items of one type. */
export default function MineLearningGardenManager() {
  const [type] = useState(d.LearningTypeData)
  const list = useLearningList()
  const load = () => list.load({ cateId: type?.id })
  useMount(load)
  return (
    <LearningPage
      title={type?.name ?? '学习园地'}
      list={list}
      reload={load}
      contentStyle={{ paddingTop: w1(12) }}
    />
  )
}
