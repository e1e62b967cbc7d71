/*
 * Shows overlay and motion components inside a page, each opened by a button next to it. Two
 * patterns of control are used: dialogs and sheets follow a boolean held in Overlays, while
 * ChoiceSheet and DropInView are driven through a ref and answer through a callback. Dropped and
 * Unfolded each keep their own open state, so pressing one does not render the other or Overlays
 * again. Choices come back either as a toast or as the text of the button that asked for them.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toast } from '../../core/toast'
import { TextButton } from '../buttons/TextButton'
import { InputDialog } from '../dialogs/InputDialog'
import { type DropInHandle, DropInView } from '../motion/DropInView'
import { UnfoldView } from '../motion/UnfoldView'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { BackToTopButton } from '../unused/BackToTopButton'
import { ChoiceSheet, type ChoiceSheetHandle } from '../unused/ChoiceSheet'
import { DeleteActionSheet } from '../unused/DeleteActionSheet'
import { Sample } from './Sample'

/**
 * The first press mounts DropInView. The second only asks it to hide through the ref, and the view
 * leaves the tree when it runs its callback. Setting here to false straight from the press would
 * unmount it before hide could do anything.
 */
function Dropped() {
  const [here, setHere] = useState(false)
  // Null until DropInView is mounted, hence the optional call in onPress.
  const drop = useRef<DropInHandle>(null)
  return (
    <>
      <TextButton
        label={here ? '收起' : '展开'}
        onPress={() => (here ? drop.current?.hide() : setHere(true))}
      />
      {here && (
        <DropInView ref={drop} callback={() => setHere(false)}>
          <AppText style={styles.dropped}>从上方落下</AppText>
        </DropInView>
      )}
    </>
  )
}

/**
 * Unlike Dropped, closing removes UnfoldView in the same render, with no hide step, so only the
 * opening can be seen as motion. Each opening mounts a new instance.
 */
function Unfolded() {
  const [open, setOpen] = useState(false)
  return (
    <View>
      <TextButton label="规则" onPress={() => setOpen(!open)} />
      {open && (
        <UnfoldView>
          <AppText style={styles.dropped}>向下展开</AppText>
        </UnfoldView>
      )}
    </View>
  )
}

/** Layers that lie over a page of their own. */
export function Overlays() {
  const [naming, setNaming] = useState(false)
  const [deleting, setDeleting] = useState(false)
  // Starts as one of the two options that offer passes to the sheet, so the button label reads
  // sensibly before anything is chosen.
  const [chosen, setChosen] = useState('男')
  const choice = useRef<ChoiceSheetHandle>(null)
  // The sheet is given its title and options at the moment of the call and reports through the
  // setState function in the last argument. Only sex is taken from that object, and it becomes the
  // new button label.
  const offer = () =>
    choice.current?.show('请选择性别', '男', '女', { setState: ({ sex }) => setChosen(sex) })
  // The ref on BackToTopButton is an inline function, so React calls it again after each render of
  // Overlays: first with null for the old function, then with the button. The optional call covers
  // the null, and showTopView(true) keeps the button shown without any scrolling.
  return (
    <>
      <Sample title="InputDialog · ChoiceSheet" row>
        <TextButton label="群名称" onPress={() => setNaming(true)} />
        <TextButton label={`性别：${chosen}`} onPress={offer} />
        <ChoiceSheet ref={choice} />
        <InputDialog
          visible={naming}
          title="请输入群名称"
          maxLength={16}
          onCancel={() => setNaming(false)}
          onConfirm={name => {
            // Confirming closes the dialog whatever was typed. An empty name is accepted too and
            // gives the toast 未填写.
            setNaming(false)
            toast(name || '未填写')
          }}
        />
      </Sample>
      <Sample title="DropInView · UnfoldView" row>
        <Dropped />
        <Unfolded />
      </Sample>
      <Sample title="DeleteActionSheet · BackToTopButton" wide>
        <View style={styles.page}>
          <TextButton label="更多" onPress={() => setDeleting(true)} />
          <BackToTopButton ref={button => button?.showTopView(true)} callback={() => toast('回到顶部')} />
          <DeleteActionSheet
            status={deleting ? 'show' : 'hidden'}
            data={['编辑', '删除']}
            screenH={w1(400)}
            handleOption={option => {
              // The sheet has no state of its own here: status follows deleting, so both this
              // handler and onCancel must clear it or the sheet would stay open.
              setDeleting(false)
              toast(option)
            }}
            onCancel={() => setDeleting(false)}
          />
        </View>
      </Sample>
    </>
  )
}

/**
 * The height of page equals the screenH given to DeleteActionSheet, so change the two together.
 * Its hidden overflow clips what the sheet draws beyond the box.
 */
const styles = StyleSheet.create({
  dropped: {
    ...type.body,
    padding: w1(12),
    borderRadius: radius.control,
    color: colors.main,
    backgroundColor: colors.mainSoft,
  },
  page: { height: w1(400), overflow: 'hidden', backgroundColor: colors.surface },
})
