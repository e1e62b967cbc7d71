export interface Segment {
  body: Buffer
  seconds: number
  /** Its time stamps start anew. */
  beginsPush: boolean
}

const LISTED = 8

/** The newest segments of a room, as an HLS playlist. */
export class Playlist {
  private segments: Segment[] = []
  /** How many segments, and how many discontinuities, have left the list. */
  private dropped = 0
  private droppedBreaks = 0

  get isEmpty(): boolean {
    return !this.segments.length
  }

  add(segment: Segment): void {
    this.segments.push(segment)
    if (this.segments.length <= LISTED) return
    if (this.isBreak(0)) this.droppedBreaks++
    this.segments.shift()
    this.dropped++
  }

  segment(number: number): Segment | undefined {
    return this.segments[number - this.dropped]
  }

  text(): string {
    const longest = Math.max(1, ...this.segments.map(({ seconds }) => Math.round(seconds)))
    return [
      '#EXTM3U',
      '#EXT-X-VERSION:3',
      `#EXT-X-TARGETDURATION:${longest}`,
      `#EXT-X-MEDIA-SEQUENCE:${this.dropped}`,
      `#EXT-X-DISCONTINUITY-SEQUENCE:${this.droppedBreaks}`,
      ...this.segments.flatMap(({ seconds }, place) => [
        ...(this.isBreak(place) ? ['#EXT-X-DISCONTINUITY'] : []),
        `#EXTINF:${seconds.toFixed(3)},`,
        `${this.dropped + place}.ts`,
      ]),
      '',
    ].join('\n')
  }

  private isBreak(place: number) {
    return this.segments[place].beginsPush && this.dropped + place > 0
  }
}
