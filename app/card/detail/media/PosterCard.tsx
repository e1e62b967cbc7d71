import { ScrollView, View } from 'react-native'
import { GradientGround } from '../../../component/layout/GradientGround'
import { AutoSizeImage } from '../../../component/media/AutoSizeImage'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { colors } from '../../../component/theme'
import { screenSize } from '../../../core/native/screenSize'
import { exit } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import { toUrl } from '../../../core/utils/mediaAddress'
import { albumOf } from '../cardFacts'
import type { CardParams } from '../params'
import { CardTitleBar } from '../parts/CardTitleBar'
import { VisitorsStrip } from '../parts/VisitorsStrip'
import { InfoCard } from './InfoCard'
import { type MediaBodyProps, MediaCardPage } from './MediaCardPage'

const ERROR = '加载海报失败'

const coverOf = (card: ClerkCard) => albumOf(card)[0]

function PosterBody({ page, card, browList }: MediaBodyProps) {
  const posters = albumOf(card).map(toUrl)
  return (
    <>
      <View>
        <GradientGround from={colors.page} to={colors.line} />
        <CardTitleBar onBack={exit} showList={page.onMore}>
          <VisitorsStrip browList={browList} hot={card.hot} />
        </CardTitleBar>
        <InfoCard card={card} onEnter={() => page.enterEnterprise()} />
      </View>
      <ScrollView scrollEnabled={page.state.scrolls}>
        {posters.map((source, index) => (
          <AutoSizeImage
            key={`${index}${source}`}
            source={source}
            width={screenSize().width}
            isMediaView
            index={index}
            sources={posters}
          />
        ))}
        {!posters.length && <EmptyView noticeString={ERROR} height={w1(400)} />}
      </ScrollView>
    </>
  )
}

/** A card in the poster style. */
export default function PosterCard(params: CardParams) {
  return (
    <MediaCardPage
      params={params}
      isPoster
      sceneRouteName="PosterCard"
      errorText={ERROR}
      coverOf={coverOf}
      Body={PosterBody}
    />
  )
}
