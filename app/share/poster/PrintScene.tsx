import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1, w2 } from '../../component/screenScale'
import { toSource } from '../../core/utils/mediaAddress'
import { type PrintPlace, SCENE } from './printScenes'

export const SCENE_SIZE = { width: w1(SCENE.width), height: w1(SCENE.height) }

interface Props {
  /** Address of the photo. */
  photo: string
  place: PrintPlace
  /** Address of the poster; the place stays free without one. */
  poster?: string
  fit: 'cover' | 'contain'
}

/** A poster as it will hang or stand in a real place. */
export function PrintScene({ photo, place, poster, fit }: Props) {
  return (
    <View>
      <NetImage source={toSource(photo)} {...SCENE_SIZE} resizeMode={fit} quality={100} />
      {Boolean(poster) && (
        <View style={[styles.poster, { top: w2(place.top), left: w2(place.left) }]}>
          <NetImage
            source={toSource(poster)}
            width={w2(place.width)}
            height={w2(place.height)}
            resizeMode={fit}
            thumbnailRatio={1.5}
            quality={100}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ poster: { position: 'absolute' } })
