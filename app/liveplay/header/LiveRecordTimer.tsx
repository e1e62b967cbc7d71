import { useState } from 'react'
import { AppText } from '../../component/text/AppText'
import { useChange, useEvery } from '../../core/hooks/lifetime'
import { look } from '../room/look'
import { clockText } from '../rules/timeTexts'

/** After so many seconds the host is asked to restart the broadcast. */
const LONGEST = 125 * 60

/** A clock that counts from its mount. */
export function LiveRecordTimer({ onTooLong }: { onTooLong?: () => void }) {
  const [start] = useState(() => Date.now())
  const [seconds, setSeconds] = useState(0)
  useEvery(1000, () => setSeconds(Math.round((Date.now() - start) / 1000)))
  useChange(seconds >= LONGEST, () => onTooLong?.())
  return <AppText style={[look.note, { fontVariant: ['tabular-nums'] }]}>{clockText(seconds)}</AppText>
}
