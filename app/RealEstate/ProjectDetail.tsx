import { StyleSheet, View } from 'react-native'
import { Page } from '../component/layout/Page'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import type { EstateAttachment } from '../core/types/estate'
import { EstateCard, EstateSectionTitle } from './blocks/EstateSectionTitle'

/** All that is known of a project, group by group. */
export default function ProjectDetail({
  orderRealEstateAttach,
}: {
  orderRealEstateAttach?: EstateAttachment | null
}) {
  const modules = orderRealEstateAttach?.estateExpandModules ?? []
  return (
    <Page
      back
      title="项目详情"
      status={modules.length ? 'content' : 'empty'}
      emptyText="努力加载完成，但列表空空如也"
      contentStyle={styles.content}
    >
      {modules.map(({ title, entry }, place) => (
        <EstateCard key={place}>
          <EstateSectionTitle title={title} />
          {entry?.map((row, index) => (
            <View key={index} style={styles.row}>
              <AppText style={styles.label}>{row.title}</AppText>
              <AppText style={styles.details}>{row.details}</AppText>
            </View>
          ))}
        </EstateCard>
      ))}
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { paddingVertical: w1(12), gap: w1(12) },
  row: { flexDirection: 'row', gap: w1(12) },
  label: { ...type.body, width: 60, color: colors.muted },
  details: { ...type.body, flex: 1 },
})
