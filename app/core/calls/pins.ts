import { get, givesNothing, givesOrNull, post, REMOTE_URL } from '../call'

/** Pay passwords travel encrypted with the server's key. */
export const pinCalls = {
  /** Whether the pay password is right; the message says why not. */
  checkPin: post(
    `${REMOTE_URL}/personal/pin/check`,
    (pin: string) => ({ pin }),
    givesOrNull<boolean>,
    'reads',
  ),
  /** Answers whether it was stored. The former one may be missing only while none is set. */
  setPin: post(
    `${REMOTE_URL}/personal/pin/set`,
    (oldPin: string | null, newPin: string) => ({ oldPin, newPin }),
    givesOrNull<boolean>,
  ),
  personalWalletCheckBeforeTrading: get(
    `${REMOTE_URL}/personal/wallet/checkBeforeTrading`,
    (amount: number) => ({ amount }),
    givesNothing,
  ),
}
