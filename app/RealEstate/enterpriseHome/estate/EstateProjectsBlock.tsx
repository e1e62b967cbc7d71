import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import { useChange, useMount } from '../../../core/hooks/lifetime'
import { openView } from '../../../core/routing/open'
import { EstateCard, EstateSectionTitle } from '../../blocks/EstateSectionTitle'
import { SurroundingsMap } from '../../blocks/SurroundingsMap'
import { estateApi } from '../../estateApi'
import type { EstateProjectSummary } from '../../realEstateUtils'
import { arrayByFillerString, categoriesAround, fillerProjectArray } from '../../realEstateUtils'
import { openProject, ProjectInfo, ViewProjectButton } from './ProjectInfo'

interface ChipProps {
  data: EstateProjectSummary[]
  selected: number
  onSelect: (index: number) => void
}

const ProjectChipBar = ({ data, selected, onSelect }: ChipProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
    {data.map(({ eventCode, name, url }, index) => (
      <Press
        key={eventCode}
        guard={300}
        onPress={() => onSelect(index)}
        accessibilityLabel={name}
        aria-selected={index === selected}
        style={styles.chip}
      >
        <NetImage
          source={{ uri: url }}
          width={w1(index === selected ? 80 : 64)}
          height={w1(index === selected ? 58 : 46)}
        />
        {index !== selected && (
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

interface Props {
  code: string
  /** Counts the pulls of the page. Each loads the projects again. */
  pulls: number
}

/** The first five projects of an enterprise, one at a time. */
export function EstateProjectsBlock({ code, pulls }: Props) {
  const [projects, setProjects] = useState<EstateProjectSummary[]>([])
  /** The code of the chosen project. Without one the first shows. */
  const [chosen, setChosen] = useState('')
  const [categories, setCategories] = useState<string[]>([])
  const latest = useRef(chosen)
  const load = async () => {
    const { success, data } = await estateApi.getProjectList({ index: 1, limit: 5, storeCode: code })
    if (!success || !data.list?.length) return
    const loaded = fillerProjectArray(data.list)
    setProjects(loaded)
    const isThere = loaded.some(({ eventCode }) => eventCode === latest.current)
    if (!isThere) setCategories(categoriesAround(data.list[0].orderRealEstateAttach))
  }
  useMount(load)
  useChange(pulls, load)

  const selected = Math.max(
    0,
    projects.findIndex(({ eventCode }) => eventCode === chosen),
  )
  const project = projects[selected]
  if (!project) return null
  /** A tap on the selected project opens it. */
  const select = async (index: number) => {
    if (index === selected) return openProject(project)
    const { eventCode, aroundId: id } = projects[index]
    setChosen(eventCode)
    latest.current = eventCode
    if (!id) return setCategories([])
    const { success, data } = await estateApi.getSurrounding({ id })
    if (success && latest.current === eventCode) setCategories(arrayByFillerString(data.title))
  }
  return (
    <>
      <EstateCard>
        <EstateSectionTitle
          title="房产项目"
          link="更多项目"
          onLink={() => openView('ProjectListPage', { code })}
        />
        <ProjectChipBar data={projects} selected={selected} onSelect={select} />
        <ProjectInfo project={project} />
      </EstateCard>
      {categories.length > 0 && (
        <SurroundingsMap
          title={project.address}
          categories={categories}
          longitude={Number(project.lng) || 0}
          latitude={Number(project.lat) || 0}
        />
      )}
      <View style={styles.button}>
        <ViewProjectButton onPress={() => openProject(project)} />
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
  button: { marginHorizontal: pageMargin },
})
