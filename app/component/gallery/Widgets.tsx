/*
 * Shows small controls and labels side by side: strips, codes, check boxes, switches, badges,
 * prices, countdowns and menus. Most take fixed props, chosen so that their variants can be
 * compared. Where a control has to be worked from outside, a button reaches it through a ref, as
 * with the consent box and the code countdown. Results of presses are shown as toasts and not
 * stored, except for the first switch.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HOST } from '../../core/config'
import { toast } from '../../core/toast'
import { CountdownButton, type CountdownButtonHandle } from '../buttons/CountdownButton'
import { MusicButton } from '../buttons/MusicButton'
import { TextButton } from '../buttons/TextButton'
import { PopoverMenu } from '../dialogs/PopoverMenu'
import { QRCode } from '../graphics/QRCode'
import { CheckBox, type CheckBoxHandle } from '../inputs/CheckBox'
import { DateRangeBar } from '../inputs/DateRangeBar'
import { SwitchButton } from '../inputs/SwitchButton'
import { GradientGround } from '../layout/GradientGround'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { CountBadge } from '../text/CountBadge'
import { CountdownTimer } from '../text/CountdownTimer'
import { PriceText } from '../text/PriceText'
import { colors, radius } from '../theme'
import { BadgeTabLabel } from '../unused/BadgeTabLabel'
import { BenchmarkMerchantStrip } from '../unused/BenchmarkMerchantStrip'
import { InvoiceStateCard } from '../unused/InvoiceStateCard'
import { Sample } from './Sample'

/**
 * The chosen entry itself comes back to onSelect, which shows its text.
 */
const menu = [{ text: '复制' }, { text: '转发' }, { text: '撤回' }]

/**
 * Maps a shop name to a picture folder, then turns each pair into the shape the strip takes. The
 * first becomes the name 青禾鲜果 with one bgUrls address ending in goods/peach/0.png. Object.entries
 * keeps the written order for such names.
 */
const benchmarks = Object.entries({
  青禾鲜果: 'peach',
  龙坞茶庄: 'teapot',
  山野集: 'chestnut',
  步云: 'running-shoe',
  声野: 'headphone',
}).map(([name, icon]) => ({ name, bgUrls: [`${HOST}/pictures/goods/${icon}/0.png`] }))

export function Widgets() {
  // Lets the text beside the box change it, so a press on the words works like a press on the box.
  // The second CheckBox has no ref and is worked only by itself.
  const consent = useRef<CheckBoxHandle>(null)
  // The button inside CountdownButton uses this to start its own parent, with reset(60). The ref
  // is read at the press, when the parent is already mounted.
  const code = useRef<CountdownButtonHandle>(null)
  // The switch takes 1 or 0 while the state is a boolean, hence the conversion on the way in. The
  // listener's value is stored directly.
  const [isOn, setOn] = useState(true)
  // Two days from the first render: 2 × 86,400,000 ms is 172,800,000 ms. Kept in state because a
  // value computed in the render body would move forward with each render, and the countdown would
  // jump back to two days. The function form also reads the clock only once.
  const [endTime] = useState(() => Date.now() + 2 * 86_400_000)
  // The badge counts 9, 10 and 100 show one, two and three digits, and as they are also keys they
  // must differ. The other badges change one trait each: border, type or own content. DateRangeBar
  // calls back without a start when its range is cleared, which the toast tells apart. Of the two
  // BadgeTabLabel samples only the first has a message, so the label can be seen with and without
  // one.
  return (
    <>
      <Sample title="BenchmarkMerchantStrip · DateRangeBar" row>
        <BenchmarkMerchantStrip entries={benchmarks} />
        <DateRangeBar onChange={start => toast(start ? '已选择' : '已清除')} />
      </Sample>
      <Sample title="QRCode · GradientGround" row>
        <QRCode value="https://brightloom.example" size={w1(96)} />
        <View style={styles.ground}>
          <GradientGround from={colors.mainLight} to={colors.main} />
        </View>
      </Sample>
      <Sample title="CheckBox" row>
        <CheckBox ref={consent} bIsSelectDefault={false} />
        <TextButton label="已阅读并同意" margin={0} onPress={() => consent.current?.setSelectStatus()} />
        <CheckBox />
      </Sample>
      <Sample title="SwitchButton" row>
        <SwitchButton state={isOn ? 1 : 0} onCheckChangeListener={setOn} />
        <SwitchButton lock />
      </Sample>
      <Sample title="CountBadge" row>
        {[9, 10, 100].map(count => (
          <View key={count} style={styles.thing}>
            <CountBadge type="number" count={count} propsStyles={styles.corner} />
          </View>
        ))}
        <View style={styles.thing}>
          <CountBadge type="number" count={5} isBorder propsStyles={styles.corner} />
        </View>
        <View style={styles.thing}>
          <CountBadge type="numberByBorder" count={23} propsStyles={styles.corner} />
        </View>
        <View style={styles.thing}>
          <CountBadge type="circle" count={1} propsStyles={styles.dot} />
        </View>
        <View style={styles.thing}>
          <CountBadge type="custom" count={1} propsStyles={[styles.corner, { paddingHorizontal: w1(4) }]}>
            <AppText style={{ fontSize: 10, color: colors.onMain }}>新品</AppText>
          </CountBadge>
        </View>
      </Sample>
      <Sample title="InvoiceStateCard" wide>
        <InvoiceStateCard text="企业年费发票" />
      </Sample>
      <Sample title="PriceText" row>
        <PriceText yuan="369.00" size={24} />
        <PriceText yuan="19.90" />
        <PriceText yuan="8" size={14} />
      </Sample>
      <Sample title="CountdownButton · CountdownTimer" row>
        <CountdownButton ref={code} counterKey="gallery">
          <TextButton
            label="获取验证码"
            margin={0}
            onPress={() => code.current?.reset(60)}
            labelStyle={{ color: colors.main }}
          />
        </CountdownButton>
        <AppText>距结束仅剩</AppText>
        <CountdownTimer endTime={endTime} />
      </Sample>
      <Sample title="BadgeTabLabel" row>
        <BadgeTabLabel label="待付款" tintColor={colors.main} message="allMessageCount" />
        <BadgeTabLabel label="待发货" tintColor={colors.onMain} />
      </Sample>
      <Sample title="PopoverMenu · MusicButton" row>
        <PopoverMenu
          menuData={menu}
          onSelect={entry => toast(entry.text)}
          onPressMenu={() => toast('打开消息')}
        >
          <View style={styles.bubble}>
            <AppText>长按这条消息</AppText>
          </View>
        </PopoverMenu>
        <MusicButton />
      </Sample>
    </>
  )
}

/**
 * A thing is an empty square for a badge to sit on. The negative offsets of corner and dot push
 * the badge past the top right edge, so thing must not hide its overflow. The ground does hide it,
 * to cut the gradient to the rounded corners.
 */
const styles = StyleSheet.create({
  ground: { width: w1(96), height: w1(96), borderRadius: radius.control, overflow: 'hidden' },
  thing: { width: w1(36), height: w1(36), borderRadius: radius.control, backgroundColor: colors.sunken },
  corner: { top: -w1(6), right: -w1(8) },
  dot: { top: -w1(2), right: -w1(2) },
  bubble: { padding: w1(12), borderRadius: radius.control, backgroundColor: colors.sunken },
})
