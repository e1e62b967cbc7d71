import Archive from 'lucide-react-native/icons/archive'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { pageMargin, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { darkColors } from '../look'
import { CaptionedPicture } from './CaptionedPicture'
import { GoodsSummaryView } from './GoodsSummaryView'

interface Props {
  title: string
  cover: string
  event?: GoodsEvent
  /** Why the review refused the video; null when it did not. */
  refusal: string | null
  onTitle: (title: string) => void
  onCover: () => void
  onGoods: () => void
}

export function VideoFormView({ title, cover, event, refusal, onTitle, onCover, onGoods }: Props) {
  return (
    <View style={styles.form}>
      {Boolean(cover) && (
        <View style={[styles.box, styles.row]}>
          <Press onPress={onCover}>
            <CaptionedPicture uri={cover} size={w1(90)} caption="更换封面" />
          </Press>
          <AppTextInput
            value={title}
            onChangeText={onTitle}
            placeholder="请添加视频标题"
            maxLength={26}
            multiline
            blurOnSubmit
            returnKeyType="done"
            style={[styles.input, refusal !== null && styles.underTag]}
          />
          {refusal !== null && <AppText style={styles.tag}>审核不通过</AppText>}
        </View>
      )}
      <AppText style={styles.heading}>链接商品</AppText>
      <Press onPress={onGoods} activeOpacity={0.9} style={styles.box}>
        {event ? (
          <GoodsSummaryView data={event} caption="更换商品" />
        ) : (
          <View style={styles.row}>
            <CaptionedPicture size={w1(100)} />
            <AppText style={styles.hint}>点击添加商品</AppText>
          </View>
        )}
      </Press>
      {refusal !== null && (
        <View style={styles.box}>
          <AppText style={styles.reason}>{`不通过原因：${refusal}`}</AppText>
        </View>
      )}
    </View>
  )
}

type Handler = (() => void) | null

export function VideoFormFoot({ onDraft, onSubmit }: { onDraft: Handler; onSubmit: Handler }) {
  return (
    <View style={styles.foot}>
      <Press readsForm onPress={onDraft} style={styles.draft}>
        <Archive size={w1(22)} color={darkColors.text} />
        <AppText style={styles.draftText}>草稿箱</AppText>
      </Press>
      <BigButton type="large" label="发布上平台审核" backgroundColor={darkColors.accent} onPress={onSubmit} />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { paddingVertical: w1(12), paddingHorizontal: pageMargin, gap: w1(12) },
  box: { padding: w1(12), borderRadius: radius.card, overflow: 'hidden', backgroundColor: darkColors.panel },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  input: {
    ...type.label,
    flex: 1,
    height: w1(90),
    padding: 0,
    color: darkColors.text,
    textAlignVertical: 'top',
  },
  underTag: { paddingTop: w1(14) },
  tag: {
    ...type.note,
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: w1(8),
    paddingVertical: w1(3),
    borderBottomLeftRadius: radius.control,
    color: darkColors.text,
    backgroundColor: darkColors.accent,
  },
  heading: { ...type.title, marginTop: w1(8), color: darkColors.text },
  hint: { ...type.body, color: darkColors.muted },
  reason: { ...type.body, color: darkColors.accent },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(24),
  },
  draft: { alignItems: 'center', gap: w1(2), paddingHorizontal: w1(12) },
  draftText: { ...type.note, color: darkColors.text },
})
