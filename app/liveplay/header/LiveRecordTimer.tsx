import { useState } from 'react'
import { AppText } from '../../component/text/AppText'
import { useChange, useEvery } from '../../core/hooks/lifetime'
import { look } from '../room/look'
import { clockText } from '../rules/timeTexts'

/** Seconds after which the host is asked to start anew. */
const LONGEST = 125 * 60

/** The time since it was shown. */
export function LiveRecordTimer({ onTooLong }: { onTooLong?: () => void }) {
  const [start] = useState(() => Date.now())
  const [seconds, setSeconds] = useState(0)
  useEvery(1000, () => setSeconds(Math.round((Date.now() - start) / 1000)))
  useChange(seconds >= LONGEST, () => onTooLong?.())
  return <AppText style={[look.note, { fontVariant: ['tabular-nums'] }]}>{clockText(seconds)}</AppText>
}
