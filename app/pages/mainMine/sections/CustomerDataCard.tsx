import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { Figure, knownFigure } from '../card/Figure'
import { WorkbenchCard } from '../card/WorkbenchCard'
import { section } from '../section'

/** The new customers and the income of the enterprise in view. */
export const CustomerDataCard = section(
  ['userAuth', 'radarData', 'currentMerchant', 'currentMerchantCode', 'navigate'],
  function CustomerDataCard({ userAuth, radarData, currentMerchant, currentMerchantCode, navigate }) {
    if (!userAuth.merchantData) return null
    const { customerCount_7, customerNum_today, todayIncome = 0, views } = radarData ?? {}
    const known = (figure?: number) => knownFigure(radarData, figure)
    const options = { merchantCode: currentMerchantCode, currentMerchant }
    return (
      <WorkbenchCard
        title="客户数据"
        link="查看所有数据"
        onPress={() => navigate({ key: 'CustomerData', options })}
      >
        <View accessible accessibilityRole="text" style={styles.figures}>
          <View style={styles.figure}>
            <Figure label="近七日新增客户(人)" value={known(customerCount_7)} color={colors.warning} />
          </View>
          <View style={styles.figure}>
            <Figure label="今日新增客户总数" value={known(customerNum_today)} color={colors.main} />
          </View>
          <View style={styles.figure}>
            <Figure label="今日新增收益" value={known(todayIncome / 100)} color={colors.warning} />
          </View>
          <View style={styles.figure}>
            <Figure label="累计访问量" value={known(views)} color={colors.main} />
          </View>
        </View>
      </WorkbenchCard>
    )
  },
)

const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: w1(14),
    paddingBottom: w1(8),
  },
  figure: { width: w1(130) },
})
