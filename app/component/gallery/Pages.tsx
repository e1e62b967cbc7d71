/*
 * Lists entries that open web pages through the router and entries that open share sheets in
 * place. For sharing, a press builds the sheet element and puts it in state, and the single
 * BottomPopup at the end shows whatever is there. Each sheet gets close as its onPress, so it can
 * dismiss the popup that holds it.
 */
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { HOST, LEARNING_PAGES } from '../../core/config'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { BottomPopup } from '../dialogs/BottomPopup'
import { ListCell } from '../lists/ListCell'
import { w1 } from '../screenScale'
import { ShareInClerkItem } from '../shareModule/ShareInClerkItem'
import { ShareSheet } from '../shareModule/ShareSheet'
import { LearningShareSheet } from '../unused/LearningShareSheet'
import { Sample } from './Sample'

/**
 * Content with its text inline as html, where article below gives a url instead. The coordinates
 * are strings here, not numbers.
 */
const rules = {
  title: '审核标准',
  html: '<h3>平台审核标准</h3><p>企业资料须真实、有效、清晰。</p>',
  gpsdata: { address: '浙江省 杭州市凤起路344号', lng: '120.149873', lat: '30.272484' },
}

/**
 * The title is used twice: by the opened page and by shareArticle.
 */
const article = {
  url: `${LEARNING_PAGES}/learningClassify?pageId=1`,
  title: '水果店的第一个月：先把损耗算清楚',
  data: { id: 1, media: 'editor', reading: 2381 },
  levelPage: 1,
}

export function Pages() {
  // Holds the element to show, not a flag, so its props are fixed at the moment of the press. Null
  // means closed, which leaves room for one sheet at a time.
  const [sheet, setSheet] = useState<ReactNode>(null)
  const close = () => setSheet(null)
  const shareLink = () =>
    setSheet(<ShareSheet title="汀岚云集" webpageUrl="https://example.com/" onPress={close} />)
  // Reuses the article's id and title but sends a picture address built from HOST, as article
  // itself carries no image.
  const shareArticle = () => {
    const picture = `${HOST}/pictures/goods/peach/0.png`
    const shareData = { id: 1, title: article.title, shareWxMin: true }
    setSheet(<LearningShareSheet shareData={shareData} imgUrl={picture} onPress={close} />)
  }
  // Visibility is derived from sheet, so the two cannot disagree. Closing therefore also empties
  // the popup in the same render. ShareInClerkItem sits in the page itself and passes what it
  // shares straight to toast.
  return (
    <>
      <Sample title="网页">
        <ListCell title="网页内容" onPress={() => openView('HtmlContent', { content: rules })} />
        <ListCell title="学习文章" onPress={() => openView('MineLearningHtml', { content: article })} />
        <ListCell title="付款" onPress={() => openView('PayDemo')} />
      </Sample>
      <Sample title="分享">
        <ListCell title="分享网址" onPress={shareLink} />
        <ListCell title="分享学习内容" onPress={shareArticle} />
        <View style={{ height: w1(150) }}>
          <ShareInClerkItem handleShare={toast} handleShow={() => toast('关闭')} />
        </View>
      </Sample>
      <BottomPopup visible={Boolean(sheet)} onClose={close}>
        {sheet}
      </BottomPopup>
    </>
  )
}
