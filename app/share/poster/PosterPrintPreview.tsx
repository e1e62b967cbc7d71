import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { PosterTemplateGroup } from '../../core/types/poster'
import { BaseScreen } from '../../shell/BaseScreen'
import { DownloadVeil } from './BusyPanel'
import { PageDashes } from './PageDashes'
import { PosterStage } from './PosterStage'
import { PrintScene, SCENE_SIZE } from './PrintScene'
import { printPlaces, prints } from './printScenes'
import { takePoster } from './takePoster'

export interface PosterPrintPreviewParams {
  /** Address of the poster. */
  url?: string
  /** The format of the poster, alone in its list. */
  previewTypeBgList?: Partial<Pick<PosterTemplateGroup, 'groupName' | 'bgPreview'>>[]
}

interface State {
  page: number
  isDownloading: boolean
}

/** Shows how a poster looks where its print hangs or stands. */
export default class PosterPrintPreview extends BaseScreen<PosterPrintPreviewParams, State> {
  state: State = { page: 0, isDownloading: false }

  private get format() {
    return this.params.previewTypeBgList?.[0] ?? {}
  }

  private get print() {
    const { groupName = '' } = this.format
    return Object.hasOwn(prints, groupName) ? prints[groupName] : null
  }

  private save = () => takePoster('save', this.params.url, isDownloading => this.setState({ isDownloading }))

  private scenes(fit: 'cover' | 'contain') {
    return (this.format.bgPreview ?? [])
      .filter(({ mediaName, url }) => url && Object.hasOwn(printPlaces, mediaName))
      .map(({ mediaName, url }) => (
        <PrintScene
          key={mediaName}
          photo={url}
          place={printPlaces[mediaName]}
          poster={this.params.url}
          fit={fit}
        />
      ))
  }

  private content() {
    const { print } = this
    if (!print || (this.format.groupName === 'hbt' && !this.format.bgPreview))
      return (
        <View style={styles.none}>
          <AppText style={styles.white}>暂无适配,敬请期待!</AppText>
        </View>
      )
    const scenes = this.scenes(print.fit)
    return (
      <>
        <PosterStage {...SCENE_SIZE} posters={scenes} onTurn={page => this.setState({ page })} />
        <PageDashes count={scenes.length} index={this.state.page} />
      </>
    )
  }

  renderContentView() {
    const { print } = this
    return (
      <View style={styles.page}>
        <NavBar
          leftView={this.getBackView('bgWhite')}
          titleView="制作预览"
          titleColor={colors.onMain}
          backgroundColor="transparent"
          statusBarIsWhite
        />
        <AppText style={[styles.white, styles.type]}>{print?.text ?? '暂无适配该类型预览,敬请期待'}</AppText>
        {this.content()}
        {print && (
          <View style={styles.footer}>
            <AppText style={styles.note}>以上仅做展示效果</AppText>
            <BigButton label="保存制作图片" onPress={this.save} />
          </View>
        )}
        <DownloadVeil isShow={this.state.isDownloading} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#1C1F26' },
  white: { ...type.body, color: colors.onMain, textAlign: 'center' },
  type: { marginVertical: w1(12) },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  note: { ...type.note, color: '#9AA1AC', textAlign: 'center' },
  footer: { paddingBottom: w1(36) },
})
