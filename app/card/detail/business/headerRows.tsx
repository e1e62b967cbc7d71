import Flag from 'lucide-react-native/icons/flag'
import MapPinned from 'lucide-react-native/icons/map-pinned'
import Radio from 'lucide-react-native/icons/radio'
import Store from 'lucide-react-native/icons/store'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { SpinningImage } from '../../../component/motion/SpinningImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { merchantBranchApi } from '../../../core/branches'
import type { BranchStatistics } from '../../../core/calls/branches'
import { useChange, useMount } from '../../../core/hooks/lifetime'
import { toSource } from '../../../core/utils/mediaAddress'
import { UNKNOWN } from '../../../core/utils/money'
import { templateIconBgColor } from '../cardTemplateColors'
import type { MenuEntry } from '../layers/OwnerMenu'
import { AlternatingPair } from './AlternatingPair'

interface FigureProps {
  template?: string
  Icon: MenuEntry['Icon']
  label: string
  count: number | string
  unit: string
  /** The next row joins this one without a gap. */
  isJoined?: boolean
}

function FigureRow({ template, Icon, label, count, unit, isJoined }: FigureProps) {
  const { icon, iconGround, underline } = templateIconBgColor(template)
  return (
    <View style={[styles.row, isJoined && styles.joined]}>
      <View style={[styles.icon, { backgroundColor: iconGround }]}>
        <Icon size={w1(18)} color={icon} />
      </View>
      <AppText style={styles.label}>{label}</AppText>
      <AppText style={[styles.count, { borderColor: underline }]}>
        {String(count)}
        <AppText style={type.note}>{unit}</AppText>
      </AppText>
    </View>
  )
}

export function PartnerCountRow({
  template,
  teamSize,
  live,
}: {
  template?: string
  teamSize: number | string
  live: number
}) {
  return (
    <FigureRow
      template={template}
      Icon={Flag}
      label="旗下精英"
      count={teamSize}
      unit="人"
      isJoined={live === 1}
    />
  )
}

interface ChainProps {
  template?: string
  code: string
  /** Counts the pulls of the page. Each loads the figures if they are missing. */
  pulls: number
}

export function ChainFigures({ template, code, pulls }: ChainProps) {
  const [figures, setFigures] = useState<BranchStatistics>()
  const load = () => merchantBranchApi.getMerchantConfig({ merchantCode: code }).then(setFigures, () => {})
  useMount(load)
  useChange(code, load)
  useChange(pulls, () => figures ?? load())
  return (
    <AlternatingPair>
      <FigureRow
        template={template}
        Icon={Store}
        label="经营点"
        count={figures?.branchCount ?? UNKNOWN}
        unit="个"
      />
      <FigureRow
        template={template}
        Icon={MapPinned}
        label="覆盖城市"
        count={figures?.cityCount ?? UNKNOWN}
        unit="座"
      />
    </AlternatingPair>
  )
}

export function LiveRow({
  merchantHead,
  isJoined,
  onPress,
}: {
  merchantHead?: string
  isJoined: boolean
  onPress: () => void
}) {
  return (
    <Press onPressLogin onPress={onPress} style={[styles.row, isJoined && styles.joining]}>
      <SpinningImage source={toSource(merchantHead)} width={w1(36)} height={w1(36)} />
      <AppText style={styles.label}>正在直播中...</AppText>
      <Radio size={w1(22)} color={colors.badge} />
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    height: w1(68),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    marginHorizontal: w1(15),
    marginBottom: w1(12),
    paddingHorizontal: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  joined: { marginBottom: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  joining: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
  icon: { padding: w1(9), borderRadius: radius.pill },
  label: { ...type.strong, flex: 1 },
  count: { ...type.display, fontSize: 24, lineHeight: 28, borderBottomWidth: 4 },
})
