/** Why a build with these settings must not reach users, or undefined. One that is meant for tests names itself so. */
exports.refusal = settings => {
  const { EXPO_PUBLIC_SERVER_NAME: server, EXPO_PUBLIC_HOST: host, EXPO_PUBLIC_PAY_OFF: payments } = settings
  if (!server)
    return 'Say what this build is: EXPO_PUBLIC_SERVER_NAME=production for users, or =test for a test build, with stand-ins and test screens.'
  if (server === 'test') return undefined
  if (!host?.startsWith('https://'))
    return 'A release needs the https address of its platform: EXPO_PUBLIC_HOST=https://…'
  const open = Object.keys(settings).find(
    name => name.startsWith('EXPO_PUBLIC_') && /^(http|ws):/i.test(settings[name]),
  )
  if (open)
    return `A release speaks to nobody without encryption: ${open} has to begin with https:// or wss://.`
  if (payments === 'test')
    return 'A release cannot have EXPO_PUBLIC_PAY_OFF=test, which takes test payments for real ones.'
  return undefined
}
