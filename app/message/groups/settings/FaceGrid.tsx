import Minus from 'lucide-react-native/icons/minus'
import Plus from 'lucide-react-native/icons/plus'
import X from 'lucide-react-native/icons/x'
import { type ReactElement, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { displayName } from '../../../core/groups/groupTexts'
import type { GroupMember } from '../../../core/types/groups'
import { LongList } from '../../../large_list/LongList'

const CELL_HEIGHT = w1(86)
const dashColor = '#C6CAD0'
const cellHeight = () => CELL_HEIGHT

interface Tile {
  addSubtract: 'join' | 'subtract'
  caption?: string
  onPress: () => void
}

interface CellProps {
  data: GroupMember
  name: string
  size: number
  /** Milliseconds until the picture loads, so that a long grid shows its names first. */
  delay: number
  onPress?: (member: GroupMember) => void
  onDelete?: (member: GroupMember) => void
}

function MemberAvatarCell({ data, name, size, delay, onPress, onDelete }: CellProps) {
  const [showsImage, setShowsImage] = useState(delay === 0)
  useEffect(() => {
    if (!delay) return
    const timer = setTimeout(() => setShowsImage(true), delay)
    return () => clearTimeout(timer)
  }, [delay])
  return (
    <View testID="face">
      <Press onPress={() => onPress?.(data)} style={styles.cell}>
        <Portrait address={showsImage ? data.headimg : null} size={size} />
        <AppText numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
      </Press>
      {onDelete && (
        <Press
          accessibilityLabel={`移除${name}`}
          hitSlop={10}
          onPress={() => onDelete(data)}
          style={styles.cross}
        >
          <X size={w1(12)} color={colors.onMain} />
        </Press>
      )}
    </View>
  )
}

function TileCell({ addSubtract, caption, onPress, size }: Tile & { size: number }) {
  const [Icon, label] = addSubtract === 'join' ? [Plus, '添加成员'] : [Minus, '移除成员']
  return (
    <Press once guard={2000} accessibilityLabel={caption ?? label} onPress={onPress} style={styles.cell}>
      <View style={[styles.tile, { width: w1(size), height: w1(size) }]}>
        <Icon size={w1(22)} color={colors.hint} />
      </View>
      <AppText style={styles.name}>{caption}</AppText>
    </Press>
  )
}

interface Props {
  members: readonly GroupMember[]
  /** Shows agents, four in a row, with the names of their enterprises. */
  ofAgents?: boolean
  namesFirst?: boolean
  onMember?: (member: GroupMember) => void
  /** Handlers of the tiles after the members. Without a handler there is no tile. */
  onAdd?: (() => void) | false
  onRemove?: (() => void) | false
  /** Returns the handler of the small cross on a portrait, or undefined for a portrait without one. */
  deleterOf?: (member: GroupMember) => CellProps['onDelete']
  header?: ReactElement
  footer?: ReactElement
}

/** A grid of members with tiles for adding and removing. It scrolls together with its header and footer. */
export function FaceGrid(props: Props) {
  const { members, ofAgents, namesFirst, onMember, onAdd, onRemove, deleterOf, header, footer } = props
  const size = ofAgents ? 40 : 50
  const items: (GroupMember | Tile)[] = [...members]
  if (onAdd) items.push({ addSubtract: 'join', onPress: onAdd, caption: ofAgents ? '邀请代理商' : undefined })
  if (onRemove) items.push({ addSubtract: 'subtract', onPress: onRemove })
  const renderItem = (item: GroupMember | Tile, index: number) =>
    'addSubtract' in item ? (
      <TileCell {...item} size={size} />
    ) : (
      <MemberAvatarCell
        data={item}
        name={(ofAgents && item.merchantName) || displayName(item)}
        size={size}
        delay={namesFirst ? (index % 2 ? 1300 : 800) : 0}
        onPress={onMember}
        onDelete={deleterOf?.(item)}
      />
    )
  return (
    <LongList
      items={items}
      columns={ofAgents ? 4 : 5}
      heightOf={cellHeight}
      renderItem={renderItem}
      extraData={props}
      header={header}
      footer={footer}
    />
  )
}

const styles = StyleSheet.create({
  cell: {
    height: CELL_HEIGHT,
    alignItems: 'center',
    gap: w1(4),
    paddingTop: w1(14),
    paddingHorizontal: w1(4),
  },
  name: { ...type.note, color: colors.muted },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: dashColor,
    borderRadius: radius.control,
  },
  cross: {
    position: 'absolute',
    top: w1(6),
    left: '50%',
    marginLeft: w1(12),
    padding: w1(2),
    borderRadius: radius.pill,
    backgroundColor: colors.title,
  },
})
