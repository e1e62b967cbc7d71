import { type ReactElement, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SearchField } from '../../component/search/SearchField'
import { colors } from '../../component/theme'
import { toast } from '../../core/toast'
import type { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import type { FooterTexts } from '../../large_list/PagingFooter'
import type { Loaded } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'

/** What an `AttachmentPicker` lists, and how it renders the rows. */
export interface AttachmentSource<T> {
  placeholder: string
  emptyText: string
  nothingChosen: string
  footerTexts?: FooterTexts
  /** Pages count from 1. */
  fetchPage: (merchantCode: string, page: number, text: string, isFirst: boolean) => Promise<Loaded<T> | null>
  renderItem: (item: T, index: number, isChosen: boolean, choose: () => void) => ReactElement
  /** Starts listeners that update the list. Returns the functions that stop them. */
  watch?: (pager: Pager<T>) => (() => void)[]
}

export interface AttachmentPickerProps<T> {
  merchantCode: string
  /** The present attachment, which may lie beyond the first page. */
  attached?: T
  onChosen: (item: T) => void
}

/** Chooses one of an enterprise's goods or posts from a list with a search. */
export function AttachmentPicker<T extends { id: string | number }>(
  props: AttachmentPickerProps<T> & { source: AttachmentSource<T> },
) {
  const { source, merchantCode, attached, onChosen } = props
  const typed = useRef('')
  const [chosen, setChosen] = useState(attached)
  const searched = useRef('')
  const { pager, paging } = usePager<T>(async (page, isFirst) =>
    merchantCode ? source.fetchPage(merchantCode, page, searched.current, isFirst) : { rows: [], last: true },
  )
  useEffect(() => {
    const stops = source.watch?.(pager) ?? []
    return () => {
      for (const stop of stops) stop()
    }
  }, [source, pager])

  const search = (keyword: string) => {
    if (keyword !== keyword.trim()) return
    searched.current = keyword
    pager.refresh(true)
  }
  const write = (text: string) => {
    typed.current = text
    if (!text) search('')
  }
  const confirm = () => (chosen ? onChosen(chosen) : toast(source.nothingChosen))

  return (
    <View style={styles.picker}>
      <View style={styles.search}>
        <SearchField
          placeholder={source.placeholder}
          onChangeText={write}
          onSearch={() => search(typed.current)}
        />
      </View>
      <PagerList
        pager={pager}
        paging={paging}
        footerTexts={source.footerTexts}
        emptyText={source.emptyText}
        extraData={chosen}
        renderItem={(item, index) =>
          source.renderItem(item, index, item.id === chosen?.id, () => setChosen(item))
        }
      />
      {paging.items.length > 0 && (
        <PageFoot>
          <BigButton label="确认添加" onPress={confirm} />
        </PageFoot>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  picker: { flex: 1, backgroundColor: colors.surface },
  search: { flexDirection: 'row', paddingHorizontal: w1(16), paddingVertical: w1(8) },
})
