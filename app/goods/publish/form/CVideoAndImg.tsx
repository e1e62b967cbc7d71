import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Card } from '../../../component/form/FormPage'
import { MediaUploadGrid, mediaHintTexts } from '../../../component/media/MediaUploadGrid'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { type MediaValues, MOST_PICTURES } from '../rules/goodsValues'
import { formStyles } from './controls'
import { Refusable } from './Refusable'
import type { SectionProps } from './section'

const GRID = { line: 4, parentWidth: w1(311) }

/** The card of the carousel with its video, and of the detail pictures. `link` stands beside the title. */
export function CVideoAndImg({
  values,
  onChange,
  fault,
  link,
  showImageAdd,
}: SectionProps<keyof MediaValues> & { link?: ReactNode; showImageAdd?: boolean }) {
  return (
    <Card>
      <Refusable
        fault={fault}
        fields={['pictureList', 'videoList', 'detailPictureList']}
        style={formStyles.block}
      >
        <View style={styles.head}>
          <AppText style={type.body}>视频图片</AppText>
          {link}
        </View>
        <AppText style={formStyles.hint}>{mediaHintTexts.IMAGE_DEFAULT}</AppText>
        <MediaUploadGrid
          {...GRID}
          showImageAdd={showImageAdd}
          size={MOST_PICTURES.pictureList}
          width={1000}
          height={1000}
          imageText="轮播图"
          videoText="视频(选填)"
          data={values.pictureList}
          dataVideo={values.videoList}
          videoPath={values.videoPath}
          onSave={pictureList => onChange({ pictureList })}
          onSaveVideo={(videoList, videoPath) => onChange({ videoList, videoPath })}
        />
        <AppText style={formStyles.hint}>{mediaHintTexts.IMAGE_DETAIL}</AppText>
        <MediaUploadGrid
          {...GRID}
          showImageAdd={showImageAdd}
          size={MOST_PICTURES.detailPictureList}
          video={false}
          imageText="详情长图"
          data={values.detailPictureList}
          onSave={detailPictureList => onChange({ detailPictureList })}
        />
      </Refusable>
    </Card>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
