import { Component } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarrageLanes, type Comment, timeSpeed } from '../rules/BarrageLanes'
import { BarrageItem } from './BarrageItem'

const TICK = 500

/** Comments that fly across the video. It fills its parent, which is `moveWidth` wide. */
export class BarrageView extends Component<{ numberOfLines?: number; moveWidth: number }> {
  private lanes = new BarrageLanes(this.props.numberOfLines ?? 2)
  private timer?: ReturnType<typeof setInterval>

  componentDidMount() {
    this.timer = setInterval(() => this.lanes.tick(Date.now()) && this.forceUpdate(), TICK)
  }

  componentWillUnmount() {
    clearInterval(this.timer)
  }

  addBarrage(item: Comment): void {
    this.lanes.add(item)
  }

  emptyArr(): void {
    this.lanes.clear()
    this.forceUpdate()
  }

  private endAction = ({ id }: Comment) => {
    this.lanes.land(id)
    this.forceUpdate()
  }

  render() {
    return (
      <View style={styles.sky}>
        {this.lanes.flying.map(item => (
          <BarrageItem
            key={item.id}
            data={item}
            speed={timeSpeed}
            moveWidth={this.props.moveWidth}
            endAction={this.endAction}
          />
        ))}
      </View>
    )
  }
}

const styles = StyleSheet.create({ sky: { flex: 1, overflow: 'hidden', pointerEvents: 'none' } })
