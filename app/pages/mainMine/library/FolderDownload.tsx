import { useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { colors } from '../../../component/theme'

const TABS = tabsOf(['正在上传', '正在下载'])

/** The transfers of the file library. Nothing starts one, so both lists are empty. */
export default function FolderDownload() {
  const [tab, setTab] = useState(0)
  return (
    <Page
      back
      title={
        <TopTabBar tabs={TABS} selected={tab} onSelect={setTab} fontSize={18} style={{ width: w1(220) }} />
      }
      backgroundColor={colors.surface}
    />
  )
}
