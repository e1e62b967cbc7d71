import { Component, createContext, type ReactNode } from 'react'
import { isSamePlay, type PlayMap } from './playRule'

/** Which goods of the list play: a change reaches them without drawing the list again. */
export const VideoViewItems = createContext<PlayMap>({})

export class VideoPlays extends Component<{ children: ReactNode }, { videoViewItemMap: PlayMap }> {
  state = { videoViewItemMap: {} as PlayMap }

  play(map: PlayMap): void {
    if (!isSamePlay(map, this.state.videoViewItemMap)) this.setState({ videoViewItemMap: map })
  }

  render() {
    return (
      <VideoViewItems.Provider value={this.state.videoViewItemMap}>
        {this.props.children}
      </VideoViewItems.Provider>
    )
  }
}
