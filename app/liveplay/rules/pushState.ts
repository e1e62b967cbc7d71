export type PushPhase = 'idle' | 'requested' | 'pushing' | 'paused' | 'failed'
export type PushEvent = 'start' | 'started' | 'fail' | 'pause' | 'resume' | 'stop'

/** An event that a phase does not list changes nothing: a late "started" cannot revive a stopped push. */
const TRANSITIONS: Record<PushPhase, Partial<Record<PushEvent, PushPhase>>> = {
  idle: { start: 'requested' },
  // After a failure the live module tries again by itself.
  failed: { start: 'requested', started: 'pushing', stop: 'idle' },
  requested: { started: 'pushing', fail: 'failed', stop: 'idle' },
  pushing: { pause: 'paused', fail: 'failed', stop: 'idle' },
  paused: { resume: 'pushing', fail: 'failed', stop: 'idle' },
}

export const nextPhase = (phase: PushPhase, event: PushEvent): PushPhase => TRANSITIONS[phase][event] ?? phase

/** What the rest of the room needs to know about a phase. */
export const pushFacts = (phase: PushPhase) => ({
  isOnAir: phase !== 'idle' && phase !== 'failed',
  isPushing: phase === 'pushing',
  /** The push is running, and starts again after the network has reconnected. */
  restarts: phase === 'requested' || phase === 'pushing',
  notice: phase === 'failed' ? '开始失败，请重试' : '',
})
