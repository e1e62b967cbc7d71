import { useRef, useState } from 'react'
import { View } from 'react-native'
import { OBJECTS } from '../../core/config'
import { PageDots } from '../chat/PageDots'
import { QuickReplyTemplateRow } from '../chat/QuickReplyTemplateRow'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { FullVideoView } from '../unused/ChatVideoPlayer'
import { chatFonts } from '../unused/chatStyleConstants'
import { chatTimeLabels } from '../unused/chatTimeLabels'
import { type RingHandle, RingProgressButton } from '../unused/RingProgressButton'
import { Sample } from './Sample'

const HOURS_AGO = [0.2, 30, 50, 100, 200]
const TEMPLATES = ['这是我的名片，请惠存', '有需要随时联系我', '很高兴认识您'].map((content, id) => ({
  id,
  content,
}))

export function ChatParts() {
  const ring = useRef<RingHandle>(null)
  const [chosen, setChosen] = useState(2)
  const [templates, setTemplates] = useState(TEMPLATES)
  return (
    <>
      <Sample title="RingProgressButton · PageDots">
        <RingProgressButton
          ref={ring}
          radius={32}
          currentAngle={0.3}
          selectColor={colors.main}
          onPress={() => ring.current?.setProgress(Math.random())}
        />
        <PageDots count={3} index={chosen} />
      </Sample>
      <Sample title="chatTimeLabels · chatFonts">
        {HOURS_AGO.map(hours => (
          <AppText key={hours} style={chatFonts.getChanggui(14, colors.text)}>
            {chatTimeLabels.getTimeStr(Date.now() - hours * 3600_000, true)}
          </AppText>
        ))}
      </Sample>
      <Sample title="QuickReplyTemplateRow">
        <View style={{ gap: w1(8) }}>
          {templates.map(template => (
            <QuickReplyTemplateRow
              key={template.id}
              data={{ ...template, isChange: template.id === chosen }}
              ingTempId={1}
              handleChange={({ id }) => setChosen(id)}
              del={({ id }) => setTemplates(templates.filter(one => one.id !== id))}
            />
          ))}
        </View>
      </Sample>
      <Sample title="FullVideoView" wide>
        <View style={{ height: w1(220) }}>
          <FullVideoView source={{ uri: `${OBJECTS}/demo/fruit.mp4` }} />
        </View>
      </Sample>
    </>
  )
}
