import MapPin from 'lucide-react-native/icons/map-pin'
import MonitorUp from 'lucide-react-native/icons/monitor-up'
import X from 'lucide-react-native/icons/x'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { LiveFileRecord } from '../../core/types/live'
import { format } from '../../core/utils/dates'
import { FileIcon } from '../../pages/mainMine/library/FileIcon'
import { fileIcon, fileName, sizeText } from '../../pages/mainMine/library/fileFacts'
import { look, roomColors } from '../room/look'
import { RoomButton, RowButton } from '../room/RoomButton'
import { useStage } from '../room/stage'
import { hasPlace } from './openLiveFile'

type Action = (file: LiveFileRecord) => void

interface Props {
  data: LiveFileRecord
  onPress: Action
  onPlace: Action
}

export const FILE_ROW = w1(72)
export const FILE_TILE = w1(136)

const soft = { size: 30, ground: `${colors.main}1F`, color: colors.main }

export function DataFileRow({ data, onPress, onPlace, children }: Props & { children?: ReactNode }) {
  const { isLandscape } = useStage()
  return (
    <View style={[look.row, styles.row]}>
      <Press onPress={onPress} data={data} style={[look.row, styles.file]}>
        <FileIcon name={fileIcon(data)} size={w1(48)} />
        <View style={look.fill}>
          <AppText numberOfLines={2} style={isLandscape ? look.body : type.body}>
            {fileName(data.title)}
          </AppText>
          <AppText style={styles.facts}>{`${format(data.modifiedTime)}  ${sizeText(data.fileSize)}`}</AppText>
        </View>
      </Press>
      {hasPlace(data) && <RowButton {...soft} icon={MapPin} label="位置" data={data} onPress={onPlace} />}
      {children}
    </View>
  )
}

export function DataFileSendRow({ onPush, ...row }: Props & { onPush: Action }) {
  return (
    <DataFileRow {...row}>
      <RowButton {...soft} icon={MonitorUp} label="推送资料" data={row.data} onPress={onPush} />
    </DataFileRow>
  )
}

export function DataFileTopRow({ onClose, ...row }: Props & { onClose?: Action }) {
  return (
    <DataFileRow {...row}>
      <RowButton {...soft} icon={X} label="撤下资料" data={row.data} onPress={onClose} />
    </DataFileRow>
  )
}

export function MaterialsFileTile({ data, onPress, onPlace }: Props) {
  return (
    <View style={styles.tile}>
      <Press onPress={onPress} data={data} style={styles.face}>
        <View style={styles.paper}>
          <FileIcon name={fileIcon(data)} size={w1(52)} />
        </View>
        <AppText numberOfLines={2} style={[look.note, styles.centred]}>
          {fileName(data.title)}
        </AppText>
        <AppText style={[look.tiny, { color: roomColors.faint }]}>{format(data.modifiedTime)}</AppText>
      </Press>
      {hasPlace(data) && (
        <View style={styles.corner}>
          <RoomButton
            icon={MapPin}
            label="位置"
            size={22}
            ground={colors.main}
            data={data}
            onPress={onPlace}
          />
        </View>
      )}
    </View>
  )
}

/** The file that the host has pushed, over the video. */
export function FileCard({
  data,
  onPress,
  onClose,
}: {
  data: LiveFileRecord
  onPress: Action
  onClose: () => void
}) {
  return (
    <View style={styles.card}>
      <Press
        onPress={onPress}
        data={data}
        accessibilityLabel="推送的资料"
        aria-valuetext={fileName(data.title)}
        style={styles.face}
      >
        <FileIcon name={fileIcon(data)} size={w1(52)} />
        <AppText numberOfLines={2} style={[type.note, styles.centred]}>
          {fileName(data.title)}
        </AppText>
      </Press>
      <View style={styles.corner}>
        <RoomButton icon={X} label="关闭资料" size={20} onPress={onClose} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: FILE_ROW, gap: w1(10), paddingHorizontal: w1(16) },
  file: { flex: 1, gap: w1(12) },
  facts: { ...type.note, color: colors.hint, marginTop: w1(2) },
  tile: { height: FILE_TILE },
  face: { alignItems: 'center', gap: w1(6), padding: w1(10) },
  paper: { borderRadius: w1(13), backgroundColor: colors.surface },
  centred: { textAlign: 'center' },
  corner: { position: 'absolute', top: w1(4), right: w1(4) },
  card: { width: w1(112), paddingTop: w1(6), borderRadius: radius.control, backgroundColor: colors.surface },
})
