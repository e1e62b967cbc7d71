/** Why a build with these settings must not reach users, or undefined. One that is meant for tests names itself so. */
exports.refusal = ({
  EXPO_PUBLIC_SERVER_NAME: server,
  EXPO_PUBLIC_HOST: host,
  EXPO_PUBLIC_PAY_OFF: payments,
}) => {
  if (!server)
    return 'Say what this build is: EXPO_PUBLIC_SERVER_NAME=production for users, or =test for a test build, with stand-ins and test screens.'
  if (server === 'test') return undefined
  if (!host?.startsWith('https://'))
    return 'A release needs the https address of its platform: EXPO_PUBLIC_HOST=https://…'
  if (payments === 'test')
    return 'A release cannot have EXPO_PUBLIC_PAY_OFF=test, which takes test payments for real ones.'
  return undefined
}
