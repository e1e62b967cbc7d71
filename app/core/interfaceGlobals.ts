/** Flags that a logout resets. */
const ofUser = () => ({
  /** The card through which the user came: radar records of the pages behind it credit that card. */
  RadarJumpRoutingRecord: '',
  RadarJumpRoutingRecordCuId: '',
  /** "0" when the head store does not let this branch sell goods of its own. */
  global_isHasAuthNewGood: 1 as number | string,
  /** Whether a card shows the enterprises related to it. */
  global_currentIsShowRelateMerchant: true,
  /** The card that is shown, and its enterprise. */
  currentClerkId: '',
  currentMerchantCodeInClerk: '',
})

/** A handful of flags of the whole interface, read and written by any screen. */
export const interfaceGlobals = {
  ...ofUser(),
  /** Status-bar text on the mine tab: "light", or anything else for dark. */
  global_StatusBarColor: 'light',
}

/** Resets the flags of the user who signs out. */
export const forgetUserGlobals = (): void => void Object.assign(interfaceGlobals, ofUser())
