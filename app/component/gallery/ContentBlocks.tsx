import { useState } from 'react'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AdvertBannerSwiper } from '../media/AdvertBannerSwiper'
import { TagChoicePanel } from '../tabs/TagChoicePanel'
import { TypeConditionGrid } from '../tabs/TypeConditionGrid'
import { Sample } from './Sample'

const TAGS = ['全部', '开店', '选品', '直播', '短视频', '客户运营']

/** The blocks of a content page, filled with the industries that the home has loaded. */
export function ContentBlocks() {
  const [tag, setTag] = useState('全部')
  const industries = d.tagMerchantList?.subs ?? []
  return (
    <>
      <Sample title="AdvertBannerSwiper" wide>
        <AdvertBannerSwiper data={industries.slice(0, 3)} onPress={({ name }) => toast(name)} />
      </Sample>
      <Sample title="TypeConditionGrid" wide>
        <TypeConditionGrid
          data={industries}
          typeConditionSelect={({ name }) => toast(name)}
          jumpMore={all => toast(`${all.length}个分类`)}
        />
      </Sample>
      <Sample title="TagChoicePanel" wide>
        <TagChoicePanel data={TAGS} selectedTag={tag} onPress={setTag} />
      </Sample>
    </>
  )
}
