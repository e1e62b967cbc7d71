import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { PosterTemplate, PosterTemplateGroup } from '../../core/types/poster'
import { AllTemplates } from './AllTemplates'
import { TemplateTile } from './TemplateTile'

const GROUND_HEIGHT = w1(76)

interface RowProps {
  /** Text in place of the tiles when there are none. */
  none: string
  isEmpty: boolean
  children: ReactNode
}

const Row = ({ none, isEmpty, children }: RowProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {isEmpty ? <AppText style={styles.none}>{none}</AppText> : children}
  </ScrollView>
)

interface FormatProps {
  groups: PosterTemplateGroup[]
  /** Place of the selected one. */
  selected: number
  onSelect: (place: number) => void
  onShowAll: () => void
}

/** The formats of posters. */
export function FormatRow({ groups, selected, onSelect, onShowAll }: FormatProps) {
  return (
    <Row none="暂无类型选择" isEmpty={!groups.length}>
      {groups.map(({ name, mediaImg, groupName }, place) => {
        const [on, off] = mediaImg ?? []
        return (
          <TemplateTile
            key={groupName}
            name={name}
            picture={on?.url && off?.url && (place === selected ? on : off).url}
            width={42}
            height={57}
            isSelected={place === selected}
            onPress={() => onSelect(place)}
          />
        )
      })}
      <AllTemplates onPress={onShowAll} />
    </Row>
  )
}

interface GroundProps {
  templates: PosterTemplate[]
  /** Code of the selected one. */
  selected: string
  onSelect: (templateCode: string) => void
}

/** The grounds of one format. */
export function GroundRow({ templates, selected, onSelect }: GroundProps) {
  return (
    <Row none="暂无背景图选择" isEmpty={!templates.length}>
      {templates.map(({ id, templateName, templateCode, data }) => {
        const ground = data?.background
        return (
          <TemplateTile
            key={id}
            name={templateName}
            picture={ground?.url}
            width={ground ? (GROUND_HEIGHT / ground.h) * ground.w : 0}
            height={GROUND_HEIGHT}
            isSelected={templateCode === selected}
            framed
            onPress={() => onSelect(templateCode)}
          />
        )
      })}
    </Row>
  )
}

const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(30),
    paddingHorizontal: w1(16),
  },
  none: { color: colors.hint },
})
