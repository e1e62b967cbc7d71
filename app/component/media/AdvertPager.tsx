import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { toSource } from '../../core/utils/mediaAddress'
import { Press } from '../buttons/Press'
import { radius } from '../theme'
import { LoopPager } from './LoopPager'
import { NetImage, type NetImageProps } from './NetImage'

interface Props<T> extends Omit<ComponentProps<typeof LoopPager>, 'pages'> {
  adverts: readonly T[]
  /** Address of an advert's picture; its `url` by default. */
  pictureOf?: (advert: T) => string | null | undefined
  pictureWidth: number
  pictureHeight: number
  resizeMode?: NetImageProps['resizeMode']
  onPress?: (advert: T) => void
  /** Opacity of a picture while it is pressed. */
  activeOpacity?: number
}

/** Advert pictures that turn by themselves. Give it a new `key` when it has to start again at the first one. */
export function AdvertPager<T extends { url?: string | null; title?: string }>({
  adverts,
  pictureOf = ({ url }) => url,
  pictureWidth,
  pictureHeight,
  resizeMode = 'contain',
  onPress,
  activeOpacity,
  ...pager
}: Props<T>) {
  return (
    <LoopPager
      {...pager}
      pages={adverts.map((advert, place) => (
        <Press
          key={place}
          data={advert}
          onPress={onPress}
          activeOpacity={activeOpacity}
          accessibilityLabel={advert.title}
          style={styles.page}
        >
          <NetImage
            source={toSource(pictureOf(advert))}
            width={pictureWidth}
            height={pictureHeight}
            borderRadius={radius.control}
            resizeMode={resizeMode}
          />
        </Press>
      ))}
    />
  )
}

const styles = StyleSheet.create({ page: { alignItems: 'center' } })
