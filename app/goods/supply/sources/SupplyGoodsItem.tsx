import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { RoundDot } from '../../../component/text/RoundDot'
import { colors } from '../../../component/theme'
import { whyFailed } from '../../../core/answer'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import { ON_SHELF, type SourceRecord } from '../../../core/types/source'
import { AlertDialog } from '../../../core/utils/alerts'
import { OptionButtonView } from '../../row/OptionButtonView'
import type { RowMenuState } from '../../row/RowMenu'
import { nextShelfStatus } from '../../row/rowFacts'
import { closing, SourceRow, sourceMenuEntries } from '../../row/SourceRow'
import { type CommandProgress, openOnSale, openSource } from '../../sourceCommands'
import { supplyCalls } from '../calls'
import { publishOwnSource } from '../offer/publishOwnSource'
import { SourceFigures } from './SourceFigures'

const { updateProductAgentToSelf } = service(supplyCalls)

/** Height in points, including the gap under the row. */
export const SUPPLY_ROW_HEIGHT = w1(296)

interface Props {
  data: SourceRecord
  /** The list that manages the source. Without it the row offers to choose the source. */
  host?: CommandProgress & { menu: RowMenuState }
  permissionCode?: string | null
  merchantData?: Partial<Enterprise> | null
  sendSourGoodType?: string
}

const withdraw = ({ code }: SourceRecord, { onStart, onEnd }: CommandProgress) =>
  AlertDialog('转为自卖提示', '货源将退出企业货源广场，所有代理随之结束，请谨慎操作。', async () => {
    onStart()
    const { success, message } = await updateProductAgentToSelf({ productCode: code })
    toast(success ? '成功' : `失败 ${whyFailed(message)}`)
    onEnd(success)
  })

/** A source that a brand offers to agents. */
export function SupplyGoodsItem({
  data,
  host,
  permissionCode,
  merchantData,
  sendSourGoodType = '自卖',
}: Props) {
  // The record is kept instead of a flag, because the list may reuse the row for another source.
  const [read, setRead] = useState<SourceRecord>()
  const menu = host?.menu
  const button = (label: string, action: () => void, pas?: 'main') => (
    <OptionButtonView status={label} pas={pas} optionHandle={closing(menu, action)} />
  )
  const openDetail = () => openSource(data, permissionCode)
  const publish = () => publishOwnSource(data, { merchantData, sendSourGoodType })
  const row = { data, onPress: openDetail, extra: <SourceFigures data={data} /> }
  if (!host)
    return (
      <SourceRow
        {...row}
        buttons={
          <>
            {button('选择发布', publish, 'main')}
            {button('查看详情', openDetail)}
          </>
        }
      />
    )

  const isEstate = data.typeCode === 'estate'
  const [edit, shelve, remove] = sourceMenuEntries(data, '货源', menu, host)
  if (nextShelfStatus(data.status) === ON_SHELF)
    return (
      <SourceRow
        {...row}
        buttons={
          <>
            {button('上架', shelve.onPress, 'main')}
            {!isEstate && button('删除', remove.onPress)}
            {!isEstate && button('编辑', edit.onPress)}
          </>
        }
      />
    )

  const showOnSale = () => openOnSale(data, permissionCode)
  const showAgents = () => openView('MerchantsChannelSourceAgentManagent', { data, permissionCode })
  const showApplications = () =>
    openView('MerchantsChannelSourceApply', { data, permissionCode, onRead: () => setRead(data) })
  return (
    <SourceRow
      {...row}
      buttons={
        <>
          {isEstate ? button('下架', shelve.onPress, 'main') : button('发布自卖', publish, 'main')}
          {isEstate && button('查看在售', showOnSale)}
          <View>
            {button('代理申请', showApplications)}
            {Boolean(data.agentUnreaded) && read !== data && (
              <View testID="unreadDot" style={styles.dot}>
                <RoundDot width={w1(8)} backgroundColor={colors.badge} />
              </View>
            )}
          </View>
        </>
      }
      menu={isEstate ? undefined : menu}
      menuEntries={[
        { label: '查看在售', onPress: closing(menu, showOnSale) },
        { label: '代理在售', onPress: closing(menu, showAgents) },
        edit,
        shelve,
        { label: '转为自卖', onPress: closing(menu, () => withdraw(data, host)) },
        remove,
      ]}
    />
  )
}

const styles = StyleSheet.create({ dot: { position: 'absolute', top: 0, right: 0, pointerEvents: 'none' } })
