export type PushPhase = 'idle' | 'requested' | 'pushing' | 'paused' | 'failed'
export type PushEvent = 'start' | 'started' | 'fail' | 'pause' | 'resume' | 'stop'

/** An event that a phase does not list changes nothing: a late "started" cannot revive a stopped push. */
const TRANSITIONS: Record<PushPhase, Partial<Record<PushEvent, PushPhase>>> = {
  idle: { start: 'requested' },
  // The live module tries again by itself.
  failed: { start: 'requested', started: 'pushing', stop: 'idle' },
  requested: { started: 'pushing', fail: 'failed', stop: 'idle' },
  pushing: { pause: 'paused', fail: 'failed', stop: 'idle' },
  paused: { resume: 'pushing', fail: 'failed', stop: 'idle' },
}

export const nextPhase = (phase: PushPhase, event: PushEvent): PushPhase => TRANSITIONS[phase][event] ?? phase

const EVENT_TYPES: Record<PushPhase, number> = { idle: 0, requested: 1, pushing: 6, paused: 6, failed: 4 }

/** What the rest of the room reads of a phase. */
export const pushFacts = (phase: PushPhase) => ({
  beginToLivePlay: phase === 'idle' || phase === 'failed' ? (0 as const) : (1 as const),
  startPlay: phase === 'pushing',
  eventType: EVENT_TYPES[phase],
  /** The push runs, so a channel that has reconnected may start it again. */
  isAppPush: phase === 'requested' || phase === 'pushing',
  liveToText: phase === 'failed' ? '开始失败，请重试' : '',
})
