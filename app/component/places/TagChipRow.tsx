import { useState } from 'react'
import { ScrollView, useWindowDimensions } from 'react-native'
import type { PlaceTag } from '../../core/calls/places'
import { useMount } from '../../core/hooks/lifetime'
import { places } from '../../core/places'
import { d, save } from '../../core/state'
import { TagChip } from '../tabs/TagChip'

const HEIGHT = 30
const MARGIN = 2

interface Props {
  /** Every known tag by default. */
  data?: PlaceTag[] | null
  /** Called with the tapped tag, or with null when the selected one was tapped again. */
  onPress?: (tag: PlaceTag | null) => void
  focus?: boolean
  selectedTag?: PlaceTag | null
  /** Shows only the tags whose names are true here. */
  tagNameMap?: Record<string, boolean>
  color?: string
  selectedColor?: string
  selectedBackgroundColor?: string
}

/** A row of tags to filter by, which scrolls sideways. */
export function TagChipRow({
  data,
  onPress,
  focus = true,
  selectedTag,
  tagNameMap,
  color,
  selectedColor,
  selectedBackgroundColor,
}: Props) {
  const { width } = useWindowDimensions()
  const [fetched, setFetched] = useState<PlaceTag[]>([])
  const tags = (data?.length ? data : d.tagAllList) ?? fetched

  useMount(async () => {
    if (tags.length) return
    const { success, data } = await places.taskTagAllList()
    if (success && data && !(await save('tagAllList', data))) setFetched(data)
  })

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      horizontal
      showsHorizontalScrollIndicator={false}
      style={{ height: HEIGHT, flexGrow: 0 }}
    >
      {tags
        .filter(({ name }) => !tagNameMap || tagNameMap[name])
        .map(tag => (
          <TagChip
            key={tag.id}
            text={tag.name}
            data={tag}
            selected={focus && tag === selectedTag}
            onPress={() => onPress?.(tag === selectedTag ? null : tag)}
            color={color}
            selectedColor={selectedColor}
            selectedBackgroundColor={selectedBackgroundColor}
            unselectedBackgroundColor="transparent"
            borderWidth={0}
            width={(width - 24) / 5}
            height={HEIGHT - 2 * MARGIN}
            margin={MARGIN}
            textMargin={4}
            fontSize={14}
          />
        ))}
    </ScrollView>
  )
}
