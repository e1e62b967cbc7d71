import MapPin from 'lucide-react-native/icons/map-pin'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Enterprise } from '../../core/types/enterprise'

/** The city in the address of a brand, if it names one. */
export function StoreCity({ store }: { store?: Enterprise | null }) {
  const city = store?.addr?.match(/^(?:[^市]+?(?:省|自治区))?([^市]{2,6}市)/)?.[1]
  if (!city) return null
  return (
    <>
      <MapPin size={w1(12)} color={colors.hint} />
      <AppText style={[type.note, { color: colors.hint }]}>{city}</AppText>
    </>
  )
}
