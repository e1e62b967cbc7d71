import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { SearchField } from '../../../../component/search/SearchField'
import { emptyKind, emptyTypes } from '../../../../component/states/emptyTypes'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { useMount } from '../../../../core/hooks/lifetime'
import { useFields } from '../../../../core/hooks/useFields'
import { d, load } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import type { Tag } from '../../../../core/types/basics'
import { MerchantList } from '../../MerchantList'
import { merchantPages } from '../../merchantPages'
import { directoryApi, fetchIndustryTree } from '../directoryApi'
import { DropLayer, SideRow } from '../region/DropLayer'
import { UnfoldButton } from '../region/UnfoldButton'
import type { DirectoryQuery } from './directoryQuery'
import { IndustryGrid } from './IndustryGrid'
import { IndustryStrip } from './IndustryStrip'
import { RegionBar, WidenedNotice } from './RegionBar'

const mainOf = (mains: Tag[], code?: string) =>
  mains.find(main => main.code === code || main.subs?.some(sub => sub.code === code))

const directoryPages = (query: DirectoryQuery, onWiden: () => void) => {
  const { tagCode, search, city, orderBy } = query
  const isNearest = orderBy === 'distance'
  return merchantPages(
    ({ scope, skip, limit, lng, lat, firstTime }) =>
      directoryApi.merchantLatLngSearchList(
        scope,
        tagCode,
        skip,
        limit,
        orderBy,
        // Without the phone's position, near means near the chosen city.
        isNearest && lng ? undefined : (city?.id ?? 1),
        lng,
        lat,
        firstTime,
        search,
      ),
    { limit: 14, scope: query.type, widening: isNearest ? 'always' : 'whenEmpty', onWiden },
  )
}

/** The directory: the enterprises of an industry around the user. */
export default function MerChantBankTagList({ tag }: { tag?: Pick<Tag, 'code'> }) {
  const [status, setStatus] = useState<'loading' | 'error' | 'content'>('loading')
  const [mains, setMains] = useState<Tag[]>([])
  const [query, setQuery] = useFields<DirectoryQuery>(() => ({
    search: '',
    city: d.city,
    type: 'local',
    orderBy: 'distance',
  }))
  /** The queries whose lists have gone on in a wider region. */
  const [widened, setWidened] = useState<DirectoryQuery[]>([])
  /** The column of main industries is open. */
  const [showsMains, setShowsMains] = useState(false)
  const [isIndustryChosen, setIndustryChosen] = useState(Boolean(tag))
  const typed = useRef('')
  const main = mainOf(mains, query.tagCode)

  const loadTree = async () => {
    setStatus('loading')
    const known = d.tagMerchantList ?? (await load('tagMerchantList'))
    const loaded = known ? (known.subs ?? []) : await fetchIndustryTree()
    if (!loaded) {
      toast('获取分类列表失败！')
      return setStatus('error')
    }
    setMains(loaded)
    setQuery({ tagCode: mainOf(loaded, tag?.code) && tag?.code })
    setStatus('content')
  }
  useMount(loadTree)

  const change = (part: Partial<DirectoryQuery> = {}) => setQuery({ ...part, search: typed.current })

  const chooseMain = ({ code }: Tag) => {
    setShowsMains(false)
    setIndustryChosen(true)
    change({ tagCode: code })
  }

  const changeText = (text: string) => {
    const isCleared = typed.current && !text
    typed.current = text
    if (isCleared) change()
  }

  const renderSelection = () => (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.selection}>
      <AppText style={styles.selectionTitle}>请选择行业分类</AppText>
      <IndustryGrid tags={mains} onPress={chooseMain} />
    </ScrollView>
  )

  const renderList = () => (
    <>
      {main && (
        <IndustryStrip main={main} tagCode={query.tagCode!} onSelect={tagCode => change({ tagCode })} />
      )}
      <RegionBar query={query} onChange={change} />
      <MerchantList
        query={query}
        pagesOf={wanted => directoryPages(wanted, () => setWidened(all => [...all, wanted]))}
        keptAs={query.tagCode ? `merchantTagBankList${query.tagCode}` : undefined}
        rankType={query.type}
        notice={widened.includes(query) && query.orderBy !== 'distance' && <WidenedNotice />}
        emptyText={emptyKind(emptyTypes.EMPTY_NOMAL).text}
      />
      {showsMains && (
        <DropLayer side onClose={() => setShowsMains(false)}>
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.column}>
            {mains.map(one => (
              <SideRow
                key={one.code}
                name={one.name}
                selected={one === main}
                onPress={() => chooseMain(one)}
              />
            ))}
          </ScrollView>
        </DropLayer>
      )}
    </>
  )

  return (
    <Page
      back
      title={
        <View style={styles.bar}>
          {main && (
            <UnfoldButton
              label={main.name}
              isOpen={showsMains}
              textStyle={type.title}
              onPress={() => setShowsMains(!showsMains)}
            />
          )}
          <SearchField placeholder="搜索企业..." onChangeText={changeText} onSearch={() => change()} />
        </View>
      }
      status={status}
      onRetry={loadTree}
      scroll={false}
    >
      {status === 'content' && (isIndustryChosen || !mains.length ? renderList() : renderSelection())}
    </Page>
  )
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    paddingLeft: w1(50),
    paddingRight: w1(16),
  },
  selection: { backgroundColor: colors.surface },
  selectionTitle: { ...type.title, padding: w1(16) },
  column: { width: w1(128), backgroundColor: colors.sunken },
})
