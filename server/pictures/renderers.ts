import { type ChildProcess, fork } from 'node:child_process'
import { join } from 'node:path'

const MOST = 3
const LONGEST = 60_000
/** A renderer that has had nothing to do for so long gives its memory back. */
const IDLE = 15_000

interface Job {
  svg: string
  width: number
  done: (png: Buffer | null) => void
}

const waiting: Job[] = []
/** For each renderer without work, what makes it take the next job. */
const idle = new Set<() => void>()
let running = 0

const start = (): ChildProcess =>
  fork(join(__dirname, 'renderer.cjs'), {
    execArgv: [],
    serialization: 'advanced',
    stdio: ['ignore', 'ignore', 'ignore', 'ipc'],
  })

const addRenderer = () => {
  const child = start()
  let job: Job | undefined
  let timer: NodeJS.Timeout | undefined
  let hasEnded = false

  const next = () => {
    clearTimeout(timer)
    job = waiting.shift()
    timer = setTimeout(end, job ? LONGEST : IDLE)
    if (job) {
      idle.delete(next)
      child.send({ svg: job.svg, width: job.width })
    } else {
      idle.add(next)
      timer.unref()
    }
  }

  const end = () => {
    if (hasEnded) return
    hasEnded = true
    clearTimeout(timer)
    idle.delete(next)
    running--
    child.kill('SIGKILL')
    job?.done(null)
    dispatch()
  }

  running++
  child.on('exit', end).on('error', end)
  child.on('message', (png: Uint8Array) => {
    if (hasEnded) return
    job?.done(Buffer.from(png))
    next()
  })
  // Only the timer of a job keeps the platform's process alive.
  child.unref()
  child.channel?.unref()
  next()
}

const dispatch = () => {
  if (!waiting.length) return
  const [wake] = idle
  if (wake) wake()
  else if (running < MOST) addRenderer()
}

/**
 * Has a child process draw, because a fault in the renderer's native code ends its whole process. Answers
 * null when the child ends over this drawing, or cannot run on this machine.
 */
export const drawInChild = (svg: string, width: number): Promise<Buffer | null> =>
  new Promise(done => {
    waiting.push({ svg, width, done })
    dispatch()
  })
