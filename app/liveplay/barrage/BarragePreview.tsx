import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { useEvery } from '../../core/hooks/lifetime'
import { roomColors } from '../room/look'
import { useStage } from '../room/stage'
import { BarrageView, type BarrageViewHandle } from './BarrageView'

const TEXTS = [
  '哈喽～～～，大家好',
  '今天天气不错',
  '要好好学习天天向上啊',
  '我是一只来自北方的狼',
  '程序员牛逼',
  '阅读是人类进步的阶梯',
  '从哪里摔倒就从哪里爬起来',
  '吼吼',
  '常用链接',
  '6666',
  '走你',
  'iPhone真香',
  '这波操作我给666',
  '要开心啊',
  '机智如我',
]

/** A preview of flying comments without a live room. */
export default function BarragePreview() {
  const barrage = useRef<BarrageViewHandle>(null)
  const id = useRef(0)
  useEvery(500, () => barrage.current?.add({ title: TEXTS[id.current % TEXTS.length], id: ++id.current }))
  return (
    <View style={styles.screen}>
      <BarrageView ref={barrage} numberOfLines={4} moveWidth={useStage().winWidth} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: w1(24), backgroundColor: roomColors.ground },
})
