import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { PosterTemplateGroup } from '../../core/types/poster'
import { DownloadVeil } from './BusyPanel'
import { PageDashes } from './PageDashes'
import { PosterStage } from './PosterStage'
import { PrintScene, SCENE_SIZE } from './PrintScene'
import { posterColors } from './posterColors'
import { printPlaces, prints } from './printScenes'
import { takePoster } from './takePoster'

export interface PosterPrintPreviewParams {
  /** Address of the poster. */
  url?: string
  /** The format of the poster, alone in its list. */
  previewTypeBgList?: Partial<Pick<PosterTemplateGroup, 'groupName' | 'bgPreview'>>[]
}

/** Shows how a poster looks where its print hangs or stands. */
export default function PosterPrintPreview({ url, previewTypeBgList }: PosterPrintPreviewParams) {
  const [page, setPage] = useState(0)
  const [isDownloading, setDownloading] = useState(false)
  const { groupName = '', bgPreview } = previewTypeBgList?.[0] ?? {}
  const print = Object.hasOwn(prints, groupName) ? prints[groupName] : null

  const renderScenes = (fit: 'cover' | 'contain') => {
    const scenes = (bgPreview ?? [])
      .filter(photo => photo.url && Object.hasOwn(printPlaces, photo.mediaName))
      .map(photo => (
        <PrintScene
          key={photo.mediaName}
          photo={photo.url}
          place={printPlaces[photo.mediaName]}
          poster={url}
          fit={fit}
        />
      ))
    return (
      <>
        <PosterStage {...SCENE_SIZE} posters={scenes} onTurn={setPage} />
        <PageDashes count={scenes.length} index={page} />
      </>
    )
  }

  return (
    <View style={styles.page}>
      <NavBar
        leftView={<BackButton white />}
        titleView="制作预览"
        titleColor={colors.onMain}
        backgroundColor="transparent"
        statusBarIsWhite
      />
      <AppText style={[styles.white, styles.type]}>{print?.text ?? '暂无适配该类型预览，敬请期待'}</AppText>
      {print && (groupName !== 'hbt' || bgPreview) ? (
        renderScenes(print.fit)
      ) : (
        <View style={styles.none}>
          <AppText style={styles.white}>暂无适配，敬请期待！</AppText>
        </View>
      )}
      {print && (
        <View style={styles.footer}>
          <AppText style={styles.note}>以上仅做展示效果</AppText>
          <BigButton label="保存制作图片" onPress={() => takePoster('save', url, setDownloading)} />
        </View>
      )}
      <DownloadVeil isShow={isDownloading} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: posterColors.print },
  white: { ...type.body, color: colors.onMain, textAlign: 'center' },
  type: { marginVertical: w1(12) },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  note: { ...type.note, color: posterColors.printNote, textAlign: 'center' },
  footer: { paddingBottom: w1(36) },
})
