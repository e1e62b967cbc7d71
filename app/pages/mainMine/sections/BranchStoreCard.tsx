import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { Figure, knownFigure } from '../card/Figure'
import { WorkbenchCard } from '../card/WorkbenchCard'
import { section } from '../section'

/** Ten thousand yuan in fen. */
const MANY = 1_000_000

/** An amount as it shows: from ten thousand yuan on in whole 万元. */
export const turnover = (fen = 0): { value: number; unit: string } =>
  fen >= MANY ? { value: Math.floor(fen / MANY), unit: '万元' } : { value: fen / 100 || 0, unit: '元' }

/** The turnover and the customers of a main store's branches. */
export const BranchStoreCard = section(
  ['merchantData', 'mainStoreData', 'navigate'],
  function BranchStoreCard({ merchantData, mainStoreData, navigate }) {
    if (!merchantData.myBranchStore || merchantData.merchantType !== 'mainStore') return null
    const { brancheAmount, brancheCount, newBrancheCustomerNum, newBrancheCount } = mainStoreData ?? {}
    const known = (figure?: number) => knownFigure(mainStoreData, figure)
    const sum = turnover(brancheAmount)
    return (
      <WorkbenchCard title="分店管理" isPressable onPress={() => navigate({ key: 'SubbranchManeger' })}>
        <View style={styles.row}>
          <Figure label="总营业额" value={known(sum.value)} unit={sum.unit} />
          <Figure label="旗下店铺" value={known(brancheCount)} unit="间" />
        </View>
        <View style={styles.row}>
          <Figure label="本月新增客户" value={known(newBrancheCustomerNum)} unit="人" />
          <Figure label="本月新增店铺" value={known(newBrancheCount)} unit="间" />
        </View>
      </WorkbenchCard>
    )
  },
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', paddingBottom: w1(12) } })
