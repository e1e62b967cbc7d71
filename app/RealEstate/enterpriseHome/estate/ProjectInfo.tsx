import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { ProjectFacts } from '../../blocks/ProjectFacts'
import type { EstateProjectSummary } from '../../realEstateUtils'
import { openProjectMap } from '../../realEstateUtils'

export const openProject = ({ eventCode, typeCode }: EstateProjectSummary): void =>
  openView('RealEstateGoodDetail', { eventCode, typeCode })

/** The name, sale state and facts of a project. */
export function ProjectInfo({ project }: { project: EstateProjectSummary }) {
  const { name, estateStatus, minProPrice, sellingPriceType, preType, area, preUnitDesc, address } = project
  return (
    <>
      <View style={styles.row}>
        <AppText style={styles.name}>{name}</AppText>
        <AppText style={styles.state}>{estateStatus}</AppText>
      </View>
      <ProjectFacts
        data={{
          price: minProPrice,
          sellingPriceType,
          type: preType,
          buildingArea: area,
          unitDesc: preUnitDesc,
          address,
        }}
        onAddress={() => openProjectMap(project)}
      />
    </>
  )
}

export const ViewProjectButton = ({ onPress }: { onPress: () => void }) => (
  <Press onPress={onPress} style={styles.button}>
    <AppText style={styles.label}>查看项目</AppText>
  </Press>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.title, flexShrink: 1 },
  state: {
    ...type.tiny,
    paddingVertical: 1,
    paddingHorizontal: w1(5),
    borderRadius: radius.tag,
    color: colors.success,
    backgroundColor: `${colors.success}1A`,
  },
  button: {
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  label: { ...type.strong, color: colors.onMain },
})
