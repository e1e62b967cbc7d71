import { ScrollView, View } from 'react-native'
import { GradientGround } from '../../../component/layout/GradientGround'
import { AutoSizeImage } from '../../../component/media/AutoSizeImage'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { screenSize } from '../../../core/native/screenSize'
import { toUrl } from '../../../core/utils/mediaAddress'
import { albumOf } from '../cardFacts'
import { CardTitleBar } from '../parts/CardTitleBar'
import { VisitorsStrip } from '../parts/VisitorsStrip'
import { InfoCard } from './InfoCard'
import { MediaCardScreen } from './MediaCardScreen'

/** A card in the poster style. */
export default class PosterCard extends MediaCardScreen {
  protected isPoster = true
  protected errorText = '加载海报失败'

  protected get cover() {
    return albumOf(this.card)[0]
  }

  protected renderBody() {
    const { card } = this
    const posters = albumOf(card).map(toUrl)
    return (
      <>
        <View>
          <GradientGround from="#F8F8F8" to="#f0f0f0" />
          <CardTitleBar onBack={this.exitView} showList={this.onMore}>
            <VisitorsStrip browList={this.state.browList} hot={card.hot} />
          </CardTitleBar>
          <InfoCard card={card} onEnter={() => this.enterEnterprise()} />
        </View>
        <ScrollView scrollEnabled={this.state.scrolls}>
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
          {!posters.length && <EmptyView noticeString={this.errorText} height={w1(400)} />}
        </ScrollView>
      </>
    )
  }
}
