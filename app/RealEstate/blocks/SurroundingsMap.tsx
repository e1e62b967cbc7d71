import type { LucideIcon } from 'lucide-react-native'
import Building from 'lucide-react-native/icons/building'
import Bus from 'lucide-react-native/icons/bus'
import Hospital from 'lucide-react-native/icons/hospital'
import Landmark from 'lucide-react-native/icons/landmark'
import MapPin from 'lucide-react-native/icons/map-pin'
import Maximize from 'lucide-react-native/icons/maximize'
import School from 'lucide-react-native/icons/school'
import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import Utensils from 'lucide-react-native/icons/utensils'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { LocationMapView } from '../../component/places/LocationMapView'
import { w1 } from '../../component/screenScale'
import { SkeletonRows } from '../../component/states/Skeleton'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { useChange, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { poi } from '../../core/mapKit'
import type { PlaceResult } from '../../core/types/places'
import { distance } from '../../core/utils/places'
import { openProjectMap } from '../realEstateUtils'
import { EstateCard, EstateSectionTitle } from './EstateSectionTitle'

const ICONS: Record<string, LucideIcon> = {
  交通: Bus,
  餐饮: Utensils,
  学校: School,
  银行: Landmark,
  购物: ShoppingCart,
  医院: Hospital,
  附近楼盘: Building,
}
/** How far around the project places are searched, in metres. */
const RADIUS = 2000
const MOST_PLACES = 5

interface Props {
  title?: string
  /** The kinds of places to choose from; by default all. */
  categories?: string[]
  longitude?: number
  latitude?: number
}

/**
 * A project on the map, with the places of one category around it. Another project starts over at its first
 * category.
 */
export function SurroundingsMap({
  title = '项目地址',
  categories = [],
  longitude = 116.374328,
  latitude = 39.908491,
}: Props) {
  const offered = categories.length ? categories : Object.keys(ICONS)
  return (
    <PlacesAround
      key={`${longitude} ${latitude} ${offered}`}
      categories={offered}
      title={title}
      longitude={longitude}
      latitude={latitude}
    />
  )
}

function PlacesAround({ title, categories, longitude, latitude }: Required<Props>) {
  const [selected, setSelected] = useState(0)
  const [found, setFound] = useState<PlaceResult[] | 'loading' | 'failed'>('loading')
  const { latest } = useScreen()
  const category = categories[selected]
  /** For 交通 the map service finds nothing, for 公交站 bus stops. */
  const keyword = category === '交通' ? '公交站' : category
  const loadPlaces = async () => {
    setFound('loading')
    const answer = await latest(
      poi(longitude, latitude, keyword, '', RADIUS).then(
        ({ data }) => data.slice(0, MOST_PLACES),
        () => 'failed' as const,
      ),
    )
    if (answer) setFound(answer)
  }
  useMount(loadPlaces)
  useChange(keyword, loadPlaces)

  const places = Array.isArray(found) ? found : []
  const center = { longitude, latitude }
  const renderLabel = ({ name }: { name: string }, isSelected: boolean) => {
    const Icon = Object.hasOwn(ICONS, name) ? ICONS[name] : MapPin
    const color = isSelected ? colors.main : colors.muted
    return (
      <>
        <View style={styles.category}>
          <Icon size={w1(14)} color={color} />
          <AppText style={[type.note, { color }]}>{name}</AppText>
        </View>
        {isSelected && <View style={styles.line} />}
      </>
    )
  }
  return (
    <EstateCard>
      <EstateSectionTitle title={title} />
      <View>
        <View style={styles.map}>
          <LocationMapView
            width={w1(315)}
            height={w1(170)}
            zoom={13}
            center={center}
            marker={center}
            spots={places.map(({ location }) => ({ longitude: location.lng, latitude: location.lat }))}
            allGesturesEnabled={false}
          />
        </View>
        <Press
          onPress={() => openProjectMap({ lng: longitude, lat: latitude, address: title })}
          accessibilityLabel="查看大地图"
          style={styles.full}
        >
          <Maximize size={w1(16)} color={colors.text} />
        </Press>
        <TopTabBar
          tabs={tabsOf(categories)}
          selected={selected}
          onSelect={setSelected}
          renderLabel={renderLabel}
          tabStyle={styles.tab}
        />
        {places.map(({ uid, name, address, location }, index) => (
          <View key={uid} style={styles.place}>
            <AppText style={styles.number}>{index + 1}</AppText>
            <View style={styles.texts}>
              <AppText numberOfLines={1} style={type.body}>
                {name}
              </AppText>
              <AppText numberOfLines={1} style={styles.note}>
                {address}
              </AppText>
            </View>
            <AppText style={styles.away}>{distance(location.lng, location.lat, longitude, latitude)}</AppText>
          </View>
        ))}
        {found === 'loading' && <SkeletonRows count={2} picture={w1(20)} />}
        {found === 'failed' && (
          <Press onPress={loadPlaces}>
            <AppText style={styles.notice}>加载失败，点击重试</AppText>
          </Press>
        )}
        {found.length === 0 && <AppText style={styles.notice}>{`两公里内暂无${category}`}</AppText>}
      </View>
    </EstateCard>
  )
}

const styles = StyleSheet.create({
  // The map takes no touches, so that the page scrolls over it.
  map: { borderRadius: radius.control, overflow: 'hidden', pointerEvents: 'none' },
  full: {
    position: 'absolute',
    top: w1(8),
    right: w1(8),
    padding: w1(6),
    borderRadius: radius.control,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  tab: { minWidth: w1(72) },
  category: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  line: { position: 'absolute', bottom: w1(4), width: w1(15), height: 2, backgroundColor: colors.main },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    paddingVertical: w1(9),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  number: {
    width: 18,
    lineHeight: 18,
    borderRadius: 9,
    overflow: 'hidden',
    fontSize: 11,
    textAlign: 'center',
    color: colors.onMain,
    backgroundColor: colors.warning,
  },
  texts: { flex: 1 },
  note: { ...type.note, color: colors.hint },
  away: {
    ...type.tiny,
    paddingHorizontal: w1(5),
    borderWidth: 1,
    borderRadius: radius.tag,
    borderColor: colors.main,
    color: colors.main,
  },
  notice: { ...type.note, paddingVertical: w1(20), textAlign: 'center', color: colors.hint },
})
