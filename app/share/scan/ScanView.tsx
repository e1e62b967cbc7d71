import Flashlight from 'lucide-react-native/icons/flashlight'
import FlashlightOff from 'lucide-react-native/icons/flashlight-off'
import ImageIcon from 'lucide-react-native/icons/image'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AboveKeyboard } from '../../component/layout/AboveKeyboard'
import { FrameCorners } from '../../component/media/FrameCorners'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { CodeCamera } from '../../core/native/codeCamera'
import type { ScannedCode } from '../../core/native/types'
import { ScanLine } from './ScanLine'
import { TypedCode } from './TypedCode'

interface Props {
  /** Number of the camera's view: a new one starts the camera anew. 0 as long as it may not be used. */
  view: number
  hint?: string
  isDark: boolean
  onDark: () => void
  torch: boolean
  onTorch: () => void
  onCode: (code: ScannedCode) => void
  /** A picture with a code is to be chosen. */
  onPicture?: () => void
  /** The content of a code, typed where there is no camera. */
  onText: (text: string) => void
}

interface ToolProps {
  label: string
  icon: ReactNode
  onPress: () => void
}

const Tool = ({ label, icon, onPress }: ToolProps) => (
  <Press guard={500} onPress={onPress} style={styles.tool}>
    {icon}
    <AppText style={styles.toolLabel}>{label}</AppText>
  </Press>
)

/** The camera's picture with its frame, and what helps where the camera does not see. */
export function ScanView({
  hint = '扫一扫用户二维码、邀请码、券码等',
  view,
  isDark,
  onDark,
  torch,
  onTorch,
  onCode,
  onPicture,
  onText,
}: Props) {
  const Torch = torch ? Flashlight : FlashlightOff
  return (
    <AboveKeyboard style={styles.view}>
      {!isDark && view > 0 && <CodeCamera key={view} torch={torch} onCode={onCode} onDark={onDark} />}
      <View style={styles.middle}>
        {isDark ? (
          <TypedCode onText={onText} />
        ) : (
          <>
            <View style={styles.frame}>
              <FrameCorners />
              <ScanLine />
            </View>
            <AppText style={styles.hint}>{hint}</AppText>
          </>
        )}
      </View>
      <View style={styles.tools}>
        {!isDark && (
          <Tool
            label={torch ? '关闭手电筒' : '打开手电筒'}
            icon={<Torch size={w1(26)} color={colors.onMain} strokeWidth={1.6} />}
            onPress={onTorch}
          />
        )}
        {onPicture && (
          <Tool
            label="相册"
            icon={<ImageIcon size={w1(26)} color={colors.onMain} strokeWidth={1.6} />}
            onPress={onPicture}
          />
        )}
      </View>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  view: { backgroundColor: '#1C1F24' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: w1(20) },
  frame: { width: w1(240), height: w1(240), overflow: 'hidden' },
  hint: { ...type.body, color: '#FFFFFFCC' },
  tools: { flexDirection: 'row', justifyContent: 'center', backgroundColor: '#00000030' },
  tool: { width: w1(110), alignItems: 'center', gap: w1(6), paddingVertical: w1(14) },
  toolLabel: { ...type.note, color: colors.onMain },
})
