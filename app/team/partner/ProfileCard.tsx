import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { look } from '../look'

interface Props {
  headimg?: string
  name?: string
  roleName: string
  roleColor?: string
  company?: string
  /** A view at the right of the name. */
  end?: ReactNode
  /** The `ProfileOptionItem`s under the name. */
  children?: ReactNode
}

export function ProfileCard({
  headimg,
  name,
  roleName,
  roleColor: color = colors.main,
  company,
  end,
  children,
}: Props) {
  return (
    <View style={look.card}>
      <View style={styles.person}>
        <Portrait address={headimg} size={56} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={type.heading}>
            {name}
          </AppText>
          <AppText style={[styles.role, { color, borderColor: color }]}>{roleName}</AppText>
          {Boolean(company) && <AppText style={look.note}>{company}</AppText>}
        </View>
        {end}
      </View>
      {Boolean(children) && <View style={styles.options}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  texts: { flex: 1, alignItems: 'flex-start', gap: w1(3) },
  role: { fontSize: 11, paddingHorizontal: w1(5), borderWidth: 1, borderRadius: radius.tag },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingTop: w1(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
