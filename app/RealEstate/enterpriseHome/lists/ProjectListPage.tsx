import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { radius } from '../../../component/theme'
import { loadedOf, PagerList } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { EstateCard } from '../../blocks/EstateSectionTitle'
import { estateApi } from '../../estateApi'
import type { EstateProjectSummary } from '../../realEstateUtils'
import { summaryOf } from '../../realEstateUtils'
import { openProject, ProjectInfo, ViewProjectButton } from '../estate/ProjectInfo'

const renderProject = (project: EstateProjectSummary) => (
  <View style={styles.row}>
    <EstateCard>
      <Press data={project} onPress={openProject} activeOpacity={0.9} accessibilityLabel={project.name}>
        <NetImage
          source={{ uri: project.url }}
          width={w1(315)}
          height={w1(150)}
          borderRadius={radius.control}
        />
      </Press>
      <ProjectInfo project={project} />
      <ViewProjectButton onPress={() => openProject(project)} />
    </EstateCard>
  </View>
)

/** All projects of an enterprise. */
export default function ProjectListPage({ code }: { code: string }) {
  const pages = usePager(async index => {
    const loaded = loadedOf(await estateApi.getProjectList({ index, limit: 10, storeCode: code }))
    return { ...loaded, rows: loaded.rows.flatMap(goods => summaryOf(goods) ?? []) }
  })
  return (
    <Page back title="房产项目" scroll={false}>
      <PagerList {...pages} renderItem={renderProject} emptyText="努力加载完成，但列表空空如也" />
    </Page>
  )
}

const styles = StyleSheet.create({ row: { paddingTop: w1(12) } })
