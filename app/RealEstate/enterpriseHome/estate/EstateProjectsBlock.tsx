import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { dragWithMouse } from '../../../core/native/mouseDrag'
import { open } from '../../../core/routing/open'
import { EstateCard, EstateSectionTitle } from '../../blocks/EstateSectionTitle'
import { SurroundingsMap } from '../../blocks/SurroundingsMap'
import { estateApi } from '../../estateApi'
import type { EstateProjectSummary } from '../../realEstateUtils'
import { arrayByFillerString, categoriesAround, fillerProjectArray } from '../../realEstateUtils'
import { openProject, ProjectInfo, ViewProjectButton } from './ProjectInfo'

interface ChipProps {
  data: EstateProjectSummary[]
  current: number
  handleSwitch: (index: number) => void
}

const ProjectChipBar = ({ data, current, handleSwitch }: ChipProps) => (
  <ScrollView
    ref={dragWithMouse}
    horizontal
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={styles.chips}
  >
    {data.map(({ eventCode, name, url }, index) => (
      <Press
        key={eventCode}
        guard={300}
        onPress={() => handleSwitch(index)}
        accessibilityLabel={name}
        aria-selected={index === current}
        style={styles.chip}
      >
        <NetImage
          source={{ uri: url }}
          width={w1(index === current ? 80 : 64)}
          height={w1(index === current ? 58 : 46)}
        />
        {index !== current && (
          <View style={styles.veil}>
            <AppText numberOfLines={2} style={styles.name}>
              {name}
            </AppText>
          </View>
        )}
      </Press>
    ))}
  </ScrollView>
)

/** The first five projects of an enterprise, one at a time. */
export function EstateProjectsBlock({ code, isChannel }: { code: string; isChannel: boolean }) {
  const [projects, setProjects] = useState<EstateProjectSummary[]>([])
  const [current, setCurrent] = useState(0)
  const [categories, setCategories] = useState<string[]>([])
  const latest = useRef(0)
  useEffect(() => {
    estateApi.getProjectList({ index: 1, limit: 5, storeCode: code }).then(({ success, data }) => {
      if (!success || !data.list?.length) return
      setProjects(fillerProjectArray(data.list).content)
      setCategories(categoriesAround(data.list[0].orderRealEstateAttach))
    })
  }, [code])

  const project = projects[current]
  if (!project) return null
  const handleSwitch = async (index: number) => {
    if (index === current) return openProject(project)
    setCurrent(index)
    latest.current = index
    const id = projects[index].aroundId
    if (!id) return setCategories([])
    const { success, data } = await estateApi.getSurrounding({ id })
    if (success && latest.current === index) setCategories(arrayByFillerString(data.title))
  }
  return (
    <>
      <EstateCard>
        <EstateSectionTitle
          name="房产项目"
          subName="更多项目"
          onRouter={() => open('ProjectListPage', { code, ProductData: project, isChannel })}
        />
        <ProjectChipBar data={projects} current={current} handleSwitch={handleSwitch} />
        <ProjectInfo project={project} />
      </EstateCard>
      {categories.length > 0 && (
        <SurroundingsMap
          title={project.address}
          tempSurrounding={categories}
          longitude={Number(project.lng) || 0}
          latitude={Number(project.lat) || 0}
        />
      )}
      <View style={styles.button}>
        <ViewProjectButton navRouter={() => openProject(project)} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  chips: { height: w1(58), alignItems: 'flex-end', gap: w1(8) },
  chip: { borderRadius: radius.control, overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    padding: w1(4),
    backgroundColor: colors.mask,
  },
  name: { ...type.tiny, textAlign: 'center', color: colors.onMain },
  button: { marginHorizontal: w1(16) },
})
