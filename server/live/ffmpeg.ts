import { execFile, spawn } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { basename, join } from 'node:path'
import { createInterface } from 'node:readline'
import { promisify } from 'node:util'
import { words } from '../core/table'
import { ffmpegPath } from '../storage/stills'
import type { Segment } from './Playlist'

const INPUT = words('-v error -probesize 32768 -analyzeduration 100000 -f matroska -i pipe:0')
const VIDEO = words('-c:v libx264 -preset ultrafast -tune zerolatency -crf 28 -threads 1 -pix_fmt yuv420p')
/** A key frame every second, where the stream is cut. */
const CUTS = words('-r 15 -g 15 -sc_threshold 0 -f segment -segment_time 1 -segment_time_delta 0.1')
const AUDIO = words('-c:a aac -b:a 64k -ac 1 -af aresample=async=1')
/** A line "file,start,end" for every finished segment. */
const REPORT = words('-segment_list pipe:1 -segment_list_type csv')

export interface Transcoder {
  write: (data: Buffer) => void
  stop: () => void
}

/** Turns the WebM of one push into segments of H.264 and AAC. `onExit` tells that ffmpeg has given up. */
export const transcode = (onSegment: (segment: Segment) => void, onExit: () => void): Transcoder => {
  const folder = mkdtempSync(join(tmpdir(), 'live-'))
  const options = [...INPUT, ...VIDEO, ...AUDIO, ...CUTS, ...REPORT, join(folder, '%d.ts')]
  const ffmpeg = spawn(ffmpegPath(), options, { stdio: ['pipe', 'pipe', 'ignore'] })
  let isStopped = false
  let isFirst = true

  createInterface(ffmpeg.stdout).on('line', line => {
    if (isStopped) return
    const [name, start, end] = line.split(',')
    const file = join(folder, basename(name))
    onSegment({ body: readFileSync(file), seconds: Number(end) - Number(start), beginsPush: isFirst })
    isFirst = false
    rmSync(file)
  })
  // Both kinds of error are followed by `close`.
  ffmpeg.stdin.on('error', () => {})
  ffmpeg.on('error', () => {})
  ffmpeg.on('close', () => {
    rmSync(folder, { recursive: true, force: true })
    if (!isStopped) onExit()
  })

  return {
    write: data => void ffmpeg.stdin.write(data),
    stop() {
      isStopped = true
      ffmpeg.kill('SIGKILL')
    },
  }
}

/** Joins segments, without encoding, into an MP4 that has a length and in which one can seek. */
export const joinSegments = async (segments: Segment[]): Promise<Buffer> => {
  // Every push counts its time from 0, so each becomes a file of its own.
  const pushes: Buffer[][] = []
  for (const { body, beginsPush } of segments) {
    if (beginsPush || !pushes.length) pushes.push([])
    pushes.at(-1)!.push(body)
  }
  const folder = await mkdtemp(join(tmpdir(), 'recording-'))
  try {
    await Promise.all(pushes.map((bodies, i) => writeFile(join(folder, `${i}.ts`), bodies)))
    await writeFile(join(folder, 'list'), pushes.map((_, i) => `file ${i}.ts\n`).join(''))
    const options = words(
      '-v error -f concat -i list -c copy -bsf:a aac_adtstoasc -movflags +faststart all.mp4',
    )
    await promisify(execFile)(ffmpegPath(), options, { cwd: folder, timeout: 60_000 })
    return await readFile(join(folder, 'all.mp4'))
  } finally {
    await rm(folder, { recursive: true })
  }
}
