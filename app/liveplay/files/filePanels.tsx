import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { LiveFileRecord } from '../../core/types/live'
import { usePager } from '../../large_list/usePager'
import { liveApi } from '../api'
import { RoomList } from '../room/RoomList'
import { RoomSheet } from '../room/RoomSheet'
import {
  DataFileRow,
  DataFileSendRow,
  DataFileTopRow,
  FILE_ROW,
  FILE_TILE,
  MaterialsFileTile,
} from './fileRows'
import { openLiveFile } from './openLiveFile'

const LIMIT = 10

const isVisible = ({ typeId }: LiveFileRecord) => String(typeId) !== '-1'

interface Props {
  /** The user id of the library's owner. */
  userId: string
  /** The password of a private room. */
  password?: string
  onPlace: (file: LiveFileRecord) => void
  onClose: () => void
}

/** The pages of the file library, and what a tap on a file does. */
const useFiles = ({ userId, password, onPlace }: Props) => {
  const pages = usePager<LiveFileRecord>(async index => {
    let formerId: LiveFileRecord['id'] | undefined
    for (let next = index; ; ) {
      const query = { index: next++, limit: LIMIT, userId, fileStatus: 1, password } as const
      const answer = await liveApi.getFolderFileStatus(query)
      if (!answer.success) return null
      const { data } = answer
      const rows = data.filter(isVisible)
      // A platform that answers the same page again has no other.
      const last = data.length < LIMIT || data[0].id === formerId
      // Nobody could scroll on from a page whose files are all hidden, so the next one follows at once.
      if (rows.length || last) return { rows, last, next }
      formerId = data[0].id
    }
  })
  return {
    list: { ...pages, emptyText: '努力加载完成，但列表空空如也' },
    actions: {
      onPress: (file: LiveFileRecord) => openLiveFile(file, onPlace),
      onPlace,
    },
  }
}

interface LibraryProps extends Props {
  /** The files that the host has pushed to the viewers. */
  pushed?: LiveFileRecord[]
  /** With this handler, which only the host has, every row gets a button that pushes its file to the viewers. */
  onPush?: (file: LiveFileRecord, kind: 'file') => void
  /** Takes a pushed file back. */
  onWithdraw?: (file: LiveFileRecord) => void
}

export function DataLibraryPanel({ pushed = [], onPush, onWithdraw, ...props }: LibraryProps) {
  const { list, actions } = useFiles(props)
  return (
    <RoomSheet title="资料库" part={5 / 7} onClose={props.onClose}>
      {pushed.length > 0 && <AppText style={styles.label}>首页展示</AppText>}
      {pushed.map(file => (
        <DataFileTopRow key={file.id} data={file} {...actions} onClose={onWithdraw} />
      ))}
      <AppText style={styles.label}>文件列表</AppText>
      <RoomList
        {...list}
        height={FILE_ROW}
        renderItem={file =>
          onPush ? (
            <DataFileSendRow data={file} {...actions} onPush={() => onPush(file, 'file')} />
          ) : (
            <DataFileRow data={file} {...actions} />
          )
        }
      />
    </RoomSheet>
  )
}

export function MaterialsPanel(props: Props) {
  const { list, actions } = useFiles(props)
  return (
    <RoomSheet dark title="资料库" part={5 / 7} onClose={props.onClose}>
      <RoomList
        {...list}
        columns={3}
        height={FILE_TILE}
        renderItem={file => <MaterialsFileTile data={file} {...actions} />}
      />
    </RoomSheet>
  )
}

const styles = StyleSheet.create({
  label: { ...type.note, color: colors.muted, paddingHorizontal: w1(16), paddingVertical: w1(4) },
})
