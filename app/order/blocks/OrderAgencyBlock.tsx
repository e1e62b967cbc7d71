import { StyleSheet, View } from 'react-native'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { AnyOrder } from '../../core/utils/orderLines'
import { LineTag } from '../lines/LineTag'
import { openEnterprise } from '../openPlace'
import { getIsChannel, getIsOnshelfStore, IsHaveAgentStore } from '../orderParties'
import { DetailCard } from './DetailCard'

/** The other enterprise of an order that an agent has sold: the supplier for the agent, the agent for the supplier. */
export function OrderAgencyBlock({ data, merchantCode }: { data: AnyOrder; merchantCode?: string }) {
  const { store, onshelfStore } = data
  if (!store || !IsHaveAgentStore(data)) return null
  const isAgent = getIsOnshelfStore(data, merchantCode)
  if (!isAgent && !getIsChannel(data, merchantCode)) return null
  const other = isAgent ? store : onshelfStore
  return (
    <DetailCard row onPress={() => openEnterprise(other?.code)}>
      <LineTag text={isAgent ? '代销' : '代理'} main={!isAgent} />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={type.strong}>
          {other?.name}
        </AppText>
        {isAgent && (
          <AppText numberOfLines={2} style={styles.address}>
            {store.addr}
          </AppText>
        )}
      </View>
      <ChevronRightIcon stroke={colors.hint} />
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: w1(3) },
  address: { ...type.note, color: colors.muted },
})
