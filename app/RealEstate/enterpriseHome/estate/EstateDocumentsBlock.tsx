import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import type { LibraryFile } from '../../../core/calls/library'
import { FILE_TYPE } from '../../../core/calls/library'
import { useChange } from '../../../core/hooks/lifetime'
import { useAnswer } from '../../../core/hooks/useAnswer'
import { openView } from '../../../core/routing/open'
import { FileIcon } from '../../../pages/mainMine/library/FileIcon'
import { FileFacts } from '../../../pages/mainMine/library/FileTile'
import { fileIcon, fileName } from '../../../pages/mainMine/library/fileFacts'
import { openFile } from '../../../pages/mainMine/library/openFile'
import { EstateSectionTitle } from '../../blocks/EstateSectionTitle'
import { merchantHomeApi } from '../merchantHomeApi'

const openDocument = (file: LibraryFile) => {
  if (file.url && file.typeId === FILE_TYPE.video)
    openView('PlayVideoView', { source: { uri: file.url, titleStr: file.title } })
  else openFile(file)
}

function DocumentFileCard({ data }: { data: LibraryFile }) {
  const icon = fileIcon(data)
  return (
    <Press guard={2000} data={data} onPress={openDocument} style={styles.card}>
      {icon === 'picture' ? (
        <NetImage source={{ uri: data.url }} width={w1(56)} height={w1(56)} borderRadius={radius.card} />
      ) : (
        <FileIcon name={icon} size={w1(56)} />
      )}
      <AppText numberOfLines={1} style={type.note}>
        {fileName(data.title)}
      </AppText>
      <FileFacts data={data} />
    </Press>
  )
}

interface Props {
  merchantCode: string
  /** Counts the pulls of the page. Each loads the files again. */
  pulls: number
}

/** The first three files of an enterprise's library. */
export function EstateDocumentsBlock({ merchantCode, pulls }: Props) {
  const { data: files, refresh } = useAnswer(
    () => merchantHomeApi.getFolderAppDir({ index: 1, limit: 3, merchantCode }),
    [merchantCode],
  )
  useChange(pulls, refresh)
  if (!files?.length) return null
  return (
    <View style={styles.block}>
      <EstateSectionTitle
        title="楼市资料"
        link="更多资料"
        onLink={() => openView('FolderIndex', { code: merchantCode })}
      />
      <View style={styles.row}>
        {files.map(file => (
          <DocumentFileCard key={file.id} data={file} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: w1(10), marginHorizontal: pageMargin, marginTop: w1(4) },
  row: { flexDirection: 'row', gap: w1(8) },
  card: {
    width: w1(109),
    height: w1(132),
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: w1(6),
    paddingTop: w1(20),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
})
