/**
 * A host application as strict as React Native. A method throws unless it gets exactly the arguments of its
 * signature, and a callback that is called twice ends the app. Import this file before anything of the client,
 * which looks for the host's modules when it loads.
 */
import { Component, createElement } from 'react'
import { DeviceEventEmitter, NativeModules, UIManager } from 'react-native'

type Field = 'text' | 'number' | 'boolean'
type Kind = Field | 'callback' | Record<string, Field>

/** Every method of these answers a promise. All others answer through their callbacks, or not at all. */
const PROMISING = ['WechatNativeModule', 'UnionPayModule']

const outcome: Kind[] = ['callback', 'callback']
const message: Kind[] = [{}]

export const SIGNATURES: Record<string, Record<string, Kind[]>> = {
  HZPushManager: { addListener: ['text'], removeListeners: ['number'] },
  OpenNativeModule: {
    imLogin: ['text', 'text', ...outcome],
    logOut: [],
    isConnected: outcome,
    sendMessage: ['text', 'text', 'number', ...outcome],
    getChatHistory: ['text', 'text', 'number', ...outcome],
    createConversation: ['text', 'number', ...outcome],
    deleteConversation: ['text', ...outcome],
    markAllMessagesAsRead: ['text', 'number'],
    getAllConversations: outcome,
    recallRNMessageWithMessageId: ['text', 'text', 'number', 'callback'],
    blockGroup: ['text', 'boolean', ...outcome],
    getGroupSpecification: ['text', ...outcome],
    leaveGroup: ['text', ...outcome],
    joinChatRoom: ['text', ...outcome],
    leaveChatRoom: ['text', ...outcome],
  },
  LivePlayNativeModule: { jsToJava: ['text', {}, 'callback'] },
  NetNativeModule: {
    init: ['text', 'text'],
    connect: ['text', 'number'],
    destInit: [],
    joinGroup: ['text'],
    getConnetStatus: ['callback'],
  },
  PushNativeModule: {
    bindAccount: ['text', 'callback'],
    unbindAccount: ['callback'],
    bindTag: ['number', {}, 'text', 'callback'],
    unbindTag: ['number', {}, 'text', 'callback'],
  },
  WechatNativeModule: {
    registerApp: ['text', 'text'],
    isWXAppInstalled: [],
    sendAuthRequest: ['text', 'text'],
    pay: [
      {
        partnerId: 'text',
        prepayId: 'text',
        nonceStr: 'text',
        timeStamp: 'text',
        package: 'text',
        sign: 'text',
      },
    ],
    launchMiniProgram: [{ userName: 'text', path: 'text' }],
    shareToSession: message,
    shareToTimeline: message,
  },
  UnionPayModule: { startPay: ['text', 'text'] },
  AppUtils: { setBadgeCount: ['text', 'number'], checkVersion: ['text', 'text', 'boolean'] },
  ErrorLog: { errorHappened: ['text', 'text', 'text'] },
  AppScreenUtils: { backHome: [], getDefaultDisplayDensity: ['callback'] },
  NotificationsUtilsModule: { NativeMethod: ['text', 'text'] },
  PhoneLocation: { getPosition: outcome },
  OpenSettings: { openNetworkSettings: ['callback'], openMsgSettings: ['callback'] },
  RequestPermission: {
    checkAllPermissions: [],
    checkLocationPermissions: [],
    checkCameraPermissions: [],
    checkContactsPermissions: [],
    checkContactsPermissionsIsAllow: [],
  },
}

const PUSHING_OR_PLAYING = { url: 'text', type: 'number' } as const

/** What the live module reads from the parameters of its commands. */
const LIVE_COMMANDS: Record<string, Record<string, Field>> = {
  startPreview: {},
  setBeautyFilter: {},
  startPush: PUSHING_OR_PLAYING,
  setVideoQuality: { quality: 'number' },
  pausePusher: {},
  resumePusher: {},
  stopPush: { bool: 'boolean' },
  stopPreview: { bool: 'boolean' },
  startPlay: PUSHING_OR_PLAYING,
  stopPlay: { bool: 'boolean' },
}

const VIEWS = ['LivePushView', 'LivePlayView']
/** Commands that need their view to stand. */
const VIEW_OF: Record<string, string> = { startPreview: 'LivePushView', startPlay: 'LivePlayView' }

type Act = (...args: any[]) => unknown

const faults = new Set<string>()

const refuse = (fault: string): never => {
  faults.add(fault)
  throw new TypeError(fault)
}

const typeOf = (value: unknown) => (typeof value === 'string' ? 'text' : typeof value)

/** What crosses the bridge arrives as a copy, without anything that is no data. */
const crossed = (value: unknown): any => (value === undefined ? null : JSON.parse(JSON.stringify(value)))

const checkFields = (place: string, record: any, fields: Record<string, Field>) => {
  for (const [name, field] of Object.entries(fields))
    if (typeOf(record[name]) !== field) refuse(`${place}: ${name} is no ${field}, but ${record[name]}`)
}

/** Texts, records and callbacks may be null; a number or a boolean may not. */
const checked = (place: string, value: any, kind: Kind) => {
  const isEmpty = value === null || value === undefined
  if (kind === 'callback') {
    if (!isEmpty && typeof value !== 'function') refuse(`${place} is no callback, but ${value}`)
    return onlyOnce(place, value)
  }
  if (typeof kind === 'object') {
    if (typeof value !== 'object') refuse(`${place} is no record, but ${value}`)
    if (Object.values(value ?? {}).some(field => typeof field === 'function'))
      refuse(`${place} holds a function`)
    checkFields(place, value ?? {}, kind)
  } else if (typeOf(value) !== kind && !(isEmpty && kind === 'text')) {
    refuse(`${place} is no ${kind}, but ${value}`)
  }
  return crossed(value)
}

const onlyOnce = (place: string, callback: Act | null | undefined) => {
  let isUsed = false
  return (...answers: unknown[]) => {
    if (isUsed) refuse(`${place} was called twice, which ends the app`)
    isUsed = true
    Promise.resolve(answers.map(crossed)).then(all => callback?.(...all))
  }
}

const standing = new Set<string>()
const calls: [name: string, ...args: unknown[]][] = []

/** Delivers an event as the host does. */
const emit = (event: string, payload: unknown): void => {
  DeviceEventEmitter.emit(event, crossed(payload))
}

const messenger = () => require('../../app/core/messenger/standIn').standIn

const done: Act = (...args) => args.at(-1)()

/** What the host does when it is called; a test may put its own in place. */
const acts: Record<string, Act> = {
  // The local platform's messenger serves as the messaging service.
  ...Object.fromEntries(
    Object.keys(SIGNATURES.OpenNativeModule).map(method => [
      method,
      (...args: unknown[]) => messenger()[method](...args),
    ]),
  ),
  getAllConversations: (success, failure) =>
    messenger().getAllConversations(
      (all: Record<string, unknown>[]) =>
        success(
          all.map(({ type, count, timestamp, ...rest }) => ({
            ...rest,
            type: String(type),
            count: String(count),
            timestamp: String(timestamp),
          })),
        ),
      failure,
    ),
  jsToJava(command: string, params: object, callback: () => void) {
    if (!LIVE_COMMANDS[command]) refuse(`the live module knows no ${command}`)
    checkFields(command, params, LIVE_COMMANDS[command])
    if (VIEW_OF[command] && !standing.has(VIEW_OF[command])) refuse(`${command} came before its view`)
    callback()
    if (command === 'startPush') emit('onPushEvent', { status: 1 })
    if (command === 'startPlay') emit('onPlayEvent', { status: 1 })
  },
  getConnetStatus: callback => callback(0),
  bindAccount: done,
  unbindAccount: done,
  bindTag: done,
  unbindTag: done,
  getDefaultDisplayDensity: callback => callback({ widthPixels: 1080, widthScreen: 1080 }),
  getPosition: success => success({ longitude: 120.148, latitude: 30.259 }),
  NativeMethod: () => emit('SystemMsgStatusReturn', 'true'),
  openNetworkSettings: done,
  openMsgSettings: done,
  registerApp: () => true,
  isWXAppInstalled: () => true,
  sendAuthRequest: (_scope, state) => ({ errCode: 0, code: 'code', state }),
  pay: () => ({ errCode: 0 }),
  launchMiniProgram: () => ({ errCode: 0 }),
  shareToSession: () => ({ errCode: 0 }),
  shareToTimeline: () => ({ errCode: 0 }),
  startPay: () => ({ code: 'success' }),
}

const methodOf = (module: string, name: string, kinds: Kind[]) => {
  const act = (args: unknown[]) => {
    if (args.length !== kinds.length)
      refuse(`${module}.${name} takes ${kinds.length} arguments, not ${args.length}`)
    const taken = args.map((arg, index) => checked(`${module}.${name}, argument ${index}`, arg, kinds[index]))
    calls.push([name, ...taken.filter(one => typeof one !== 'function')])
    return acts[name]?.(...taken)
  }
  if (!PROMISING.includes(module)) return (...args: unknown[]) => void act(args)
  return (...args: unknown[]) => {
    const answer = act(args)
    return Promise.resolve(answer).then(crossed)
  }
}

for (const [module, methods] of Object.entries(SIGNATURES))
  NativeModules[module] = Object.fromEntries(
    Object.entries(methods).map(([name, kinds]) => [name, methodOf(module, name, kinds)]),
  )
NativeModules.StatusBarTextColor = {
  BAR_HEIGHT: 24,
  VERSION: '14',
  changeStatusBarTextColor: methodOf('StatusBarTextColor', 'changeStatusBarTextColor', ['text']),
}

jest.mocked(UIManager.hasViewManagerConfig).mockImplementation(name => VIEWS.includes(name))

jest.mock('react-native/Libraries/ReactNative/requireNativeComponent', () => ({
  __esModule: true,
  default: (name: string) => mockHostView(name),
}))

const mockHostView = (name: string) =>
  class extends Component {
    override componentDidMount() {
      standing.add(name)
    }
    override componentWillUnmount() {
      standing.delete(name)
    }
    override render() {
      return createElement(name, this.props)
    }
  }

export const host = {
  acts,
  /** All calls since the start, without their callbacks: the method's name, then its arguments. */
  calls,
  /** What React Native would have refused. The client may have caught the error, but the fault stays here. */
  faults,
  emit,
  /** The names of the host's views that stand on the screen. */
  standing,
}
