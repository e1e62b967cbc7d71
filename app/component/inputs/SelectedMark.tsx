import Svg, { Circle, Polyline } from 'react-native-svg'
import { colors } from '../theme'

interface Props {
  size: number
  selected?: boolean
}

/** The round tick of chosen things; an empty ring while something is not chosen. */
export function SelectedMark({ size, selected = true }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 20 20">
      {selected ? (
        <>
          <Circle cx="10" cy="10" r="10" fill={colors.main} />
          <Polyline
            points="5.5,10.4 8.8,13.6 14.5,7"
            fill="none"
            stroke={colors.onMain}
            strokeWidth="1.8"
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </>
      ) : (
        <Circle cx="10" cy="10" r="9.2" fill={colors.onMain} stroke={colors.off} strokeWidth="1.4" />
      )}
    </Svg>
  )
}
