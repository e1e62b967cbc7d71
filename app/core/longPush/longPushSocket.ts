import { PUSH_ENDPOINT } from '../config'
import { listen } from '../events'
import { deviceId } from '../native/deviceId'
import { d } from '../state'
import { closeSocket } from '../utils/closeSocket'
import { BIND, type Frame, frame, frameReader, HEARTBEAT, MESSAGE } from './frames'

/** Milliseconds between two heartbeats, and how many may pass in silence. */
const TIME_OUT = 1800
const TOTAL_TRY_TIME = 4
/** After so many silent lines in a row each new one comes later than the last, up to this many heartbeats. */
const QUICK_LINES = 3
const LONGEST_WAIT = 32

const INITIAL = -100
const OPEN = 0
const SILENT = -1
const BROKEN = -2
const REQUESTED = -101

type MessageListener = (frame: Frame) => void
type StatusListener = (status: number) => void

let socket: WebSocket | null = null
let status = INITIAL
/** `bound`: the server has answered a bind on this connection. `userBound`: it also knows the user. */
let bound = false
let userBound = false
/** The user id that was sent with the last bind. */
let boundId: string | undefined
let misses = 0
/** Lines opened since the server was last heard. */
let silentLines = 0
let ticking = false
/** Texts that wait for the bind answer, with the user they belong to. */
let held: { body: string; userId?: string }[] = []
let messageListeners: MessageListener[] = []
let statusListeners: StatusListener[] = []

const changeStatus = (next: number) => {
  if (next === status) return
  status = next
  for (const listener of [...statusListeners]) listener(next)
}

const isOpen = () => socket?.readyState === WebSocket.OPEN

const transmit = (command: number, body?: string) => {
  const bytes = frame(command, body)
  if (bytes && isOpen()) socket!.send(bytes)
}

const bind = (withDevice: boolean) => {
  const userid = d.user?.id
  boundId = userid
  const record = userid ? { userid, ...(withDevice && { device: deviceId() }) } : {}
  transmit(BIND, JSON.stringify(record))
}

const releaseHeld = () => {
  const ready = held.filter(one => one.userId === d.user?.id)
  held = []
  for (const { body } of ready) transmit(MESSAGE, body)
}

const knowsUser = (body: string) => {
  try {
    return Boolean(JSON.parse(body)?.userid)
  } catch {
    return false
  }
}

const dispatch = (one: Frame) => {
  if (one.cmdType === HEARTBEAT || one.cmdType === 0) return
  if (one.cmdType !== BIND) {
    for (const listener of [...messageListeners]) listener(one)
    return
  }
  bound = true
  releaseHeld()
  if (knowsUser(one.cmdStr)) userBound = true
}

const unbind = () => {
  bound = false
  userBound = false
}

/** Closes the socket, and ignores its further events. */
const drop = () => {
  const old = socket
  socket = null
  misses = 0
  unbind()
  if (!old) return
  old.onmessage = old.onerror = old.onclose = null
  closeSocket(old)
}

/** Heartbeats after which a line is replaced. Without a network, or a server that answers, they become more. */
const longestSilence = () =>
  Math.min(TOTAL_TRY_TIME * 2 ** Math.max(0, silentLines - QUICK_LINES), LONGEST_WAIT)

const tick = () => {
  if (misses >= longestSilence()) {
    changeStatus(SILENT)
    drop()
    return connect()
  }
  if (status >= OPEN) {
    if (bound) transmit(HEARTBEAT)
    if (!userBound && d.user?.id) bind(false)
  }
  misses++
}

const startHeart = () => {
  if (ticking) return
  ticking = true
  setInterval(tick, TIME_OUT)
  // A message written by one user must not leave under another one's name.
  listen('user', () => {
    held = held.filter(one => one.userId === d.user?.id)
    if (boundId !== d.user?.id) unbind()
  })
}

const connect = () => {
  if (socket) return
  misses = 0
  silentLines++
  startHeart()
  const read = frameReader()
  const line = new WebSocket(PUSH_ENDPOINT)
  line.binaryType = 'arraybuffer'
  line.onopen = () => {
    bind(true)
    changeStatus(OPEN)
  }
  line.onmessage = ({ data }) => {
    misses = silentLines = 0
    for (const one of read(new Uint8Array(data))) dispatch(one)
  }
  line.onerror = line.onclose = () => {
    changeStatus(BROKEN)
    unbind()
  }
  socket = line
}

/** The client's own push line to the platform. One for the whole process. */
export const longPushSocket = {
  init() {
    silentLines = 0
    connect()
  },

  reConnect() {
    silentLines = 0
    drop()
    status = REQUESTED
    connect()
  },

  /** Leaves the line down; the heartbeat opens it again after a while. */
  destInit() {
    silentLines = 0
    drop()
    status = REQUESTED
  },

  /** Answers -1 without a connection, else 0. Texts wait until the server has bound the line. */
  sendmsg(body?: string, command = MESSAGE): 0 | -1 {
    if (!socket) return -1
    if (command === BIND) transmit(BIND, body)
    else if (bound && isOpen()) transmit(MESSAGE, body)
    else held.push({ body: body ?? '', userId: d.user?.id })
    return 0
  },

  getNetStatus: (): number => status,

  addMSGListener(listener: MessageListener) {
    messageListeners.push(listener)
  },
  removeMSGListener(listener: MessageListener) {
    messageListeners = messageListeners.filter(one => one !== listener)
  },
  addNetStatusListener(listener: StatusListener) {
    statusListeners.push(listener)
  },
  removeNetStatusListener(listener: StatusListener) {
    statusListeners = statusListeners.filter(one => one !== listener)
  },
}
