import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Card } from '../../component/form/FormPage'
import { SwitchRow } from '../../component/form/SwitchRow'
import { CrossIcon } from '../../component/icons'
import { CountedTextInput } from '../../component/inputs/CountedTextInput'
import { MediaGridEditor } from '../../component/media/MediaGridEditor'
import { MediaUploadPicker } from '../../component/media/MediaUploadPicker'
import { w1 } from '../../component/screenScale'
import { colors, type } from '../../component/theme'
import { toast } from '../../core/toast'
import { isVideo, toSource } from '../../core/utils/mediaAddress'
import { NewsGoodsLine } from '../newItem/blocks/NewsGoodsLine'
import { FormSection, SECTION_INSETS, SectionAction } from '../parts/FormSection'
import { MOST_GOODS } from './attachedGoods'
import { type PostDraft, pickedMedia } from './postDraft'

const MOST_MEDIA = 9

interface Props {
  draft: PostDraft
  isMainStore: boolean
  onChange: (part: Partial<PostDraft>) => void
  onPanorama: (address: string | null) => void
  onUpload: (phase: 'start' | 'end') => void
  onChooseGoods: () => void
}

/** The cards of a post's form below its types. */
export function PostFields({ draft, isMainStore, onChange, onPanorama, onUpload, onChooseGoods }: Props) {
  const { selectEventList, imgFileUrls, videoFileUrls } = draft
  const media = [...imgFileUrls, ...videoFileUrls]
  const takeMedia = (addresses: string[]) => {
    if (addresses.filter(isVideo).length > 1) toast('只能上传1个视频')
    onChange(pickedMedia(addresses))
  }
  return (
    <>
      <FormSection>
        <CountedTextInput
          value={draft.content}
          maxLength={2000}
          placeholderString="说说企业的新鲜事..."
          borderWidth={0}
          backgroundColor={colors.surface}
          style={styles.text}
          onPressChangeText={content => onChange({ content })}
        />
        <MediaGridEditor
          data={media}
          // A post that was written elsewhere may have more. What the grid does not show would be lost with a change.
          size={Math.max(MOST_MEDIA, media.length)}
          off={SECTION_INSETS}
          uploadProgressBlock={onUpload}
          onSave={takeMedia}
        />
      </FormSection>
      <FormSection title="全景图" note="宽为高的2倍">
        <MediaUploadPicker
          mediaType="image"
          textIntro="全景图"
          width={w1(160)}
          height={w1(80)}
          source={draft.img3DFileUrl ? toSource(draft.img3DFileUrl) : null}
          uploadProgressBlock={onUpload}
          onSave={(_, address) => onPanorama(address)}
        />
      </FormSection>
      <Card>
        <SwitchRow
          title="名片展示"
          state={draft.switchClerk}
          onChange={switchClerk => onChange({ switchClerk })}
        />
        {isMainStore && (
          <SwitchRow
            title="同步到分店"
            state={draft.syncToBranch}
            onChange={syncToBranch => onChange({ syncToBranch })}
          />
        )}
      </Card>
      <FormSection
        title="附带商品"
        note={`${selectEventList.length}/${MOST_GOODS}`}
        action={<SectionAction label="选择商品" onPress={onChooseGoods} />}
      >
        {selectEventList.map(goods => (
          <NewsGoodsLine key={goods.code} data={goods} width="100%">
            <Press
              accessibilityLabel={`移除${goods.title}`}
              style={styles.remove}
              onPress={() => onChange({ selectEventList: selectEventList.filter(one => one !== goods) })}
            >
              <CrossIcon width={10} height={10} strokeWidth={1.5} stroke={colors.hint} />
            </Press>
          </NewsGoodsLine>
        ))}
      </FormSection>
    </>
  )
}

const styles = StyleSheet.create({
  text: { ...type.body, padding: 0, lineHeight: 22 },
  remove: { padding: w1(10) },
})
