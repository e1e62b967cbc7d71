import SquarePen from 'lucide-react-native/icons/square-pen'
import { type Ref, useImperativeHandle, useLayoutEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { clerkStatus } from '../../../core/cards/clerkStatus'
import { useChange, useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useScreen } from '../../../core/hooks/useScreen'
import { openFor } from '../../../core/routing/openFor'
import { isOwnCard } from '../cardDetailHelpers'
import { getTitleOfShare } from '../cardFacts'
import { Signature, type SignatureProps } from './Signature'

interface Props extends SignatureProps {
  ref?: Ref<Signature>
  isPreLook?: boolean
  /** Runs before the list of templates opens. */
  onOpenTemplates?: () => void
}

/** The line that goes with the card when it is shared. Its owner chooses it from his templates. */
export function CardSignatureEditor({ ref, isPreLook, onOpenTemplates, ...props }: Props) {
  const { data } = props
  const screen = useScreen()
  const [{ content, status }, signature] = useModel(() => new Signature(screen, props))
  useLayoutEffect(() => {
    signature.props = props
  })
  useImperativeHandle(ref, () => signature)

  useMount(signature.load)
  useMount(signature.loadCover)
  // Without a signature of its own, the card shows one that is made of its names.
  useChange(getTitleOfShare(data), signature.load)
  useListen('listenSignContext', signature.reload)

  if (!clerkStatus(data).accept) return null
  const isShowMine = isOwnCard(data) && !isPreLook
  const chooseTemplate = async () => {
    onOpenTemplates?.()
    const template = await openFor('MerchantClertNoteList', { clerkId: data.id, clerkData: data })
    if (template) signature.choose(template)
  }
  return (
    <Press onPress={isShowMine ? chooseTemplate : null} style={styles.block}>
      <View style={styles.head}>
        <AppText style={type.strong}>名片签名</AppText>
        {isShowMine && (
          <>
            <AppText style={styles.hint}>分享名片时附带</AppText>
            <SquarePen size={w1(16)} color={colors.muted} />
          </>
        )}
      </View>
      {status === 'loading' ? (
        <ActivityIndicator size="small" color={colors.hint} />
      ) : (
        <AppText style={[type.body, { color: colors.text }]}>{content}</AppText>
      )}
    </Press>
  )
}

const styles = StyleSheet.create({
  block: {
    gap: w1(6),
    marginHorizontal: w1(15),
    marginBottom: w1(12),
    padding: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  // The pencil stands beside the words: at the end of the line the invite button would cover it.
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  hint: { ...type.note, color: colors.hint },
})
