import Gift from 'lucide-react-native/icons/gift'
import { useEffect, useState } from 'react'
import { colors } from '../../component/theme'
import { SERVER_NAME_H5 } from '../../core/config'
import { storeApi } from '../api'
import { RoomButton } from '../room/RoomButton'

/** Renders nothing unless the platform's configuration allows gifts. */
export function LiveGiftButton({ onPress }: { onPress: () => void }) {
  const [isShown, setShown] = useState(SERVER_NAME_H5 === 'test')
  useEffect(() => {
    if (SERVER_NAME_H5 === 'test') return
    storeApi
      .configVars()
      .then(({ success, data }) => setShown(success && Number.parseInt(data.gift_hidden ?? '1', 10) === 0))
  }, [])
  return isShown ? (
    <RoomButton icon={Gift} label="送红包" ground={colors.price} onPressLogin onPress={onPress} />
  ) : null
}
