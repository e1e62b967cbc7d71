import { useRef, useState } from 'react'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import { AlertDialogNotice, AlertDialogSave, AlertDialog as ask } from '../../core/utils/alerts'
import { ActionSheet } from '../dialogs/ActionSheet'
import { BottomPopup } from '../dialogs/BottomPopup'
import { CaptchaDialog } from '../dialogs/CaptchaDialog'
import { InputAlert, type InputAlertHandle } from '../dialogs/InputAlert'
import { TipDialog, type TipDialogHandle } from '../dialogs/TipDialog'
import { ListCell } from '../lists/ListCell'
import { OffShelfNotice } from '../states/OffShelfNotice'
import { AlertDialog, type AlertDialogHandle } from '../unused/AlertDialog'
import { Sample } from './Sample'

const genders = ['男', '女']

export function Dialogs() {
  const alert = useRef<AlertDialogHandle>(null)
  const input = useRef<InputAlertHandle>(null)
  const tip = useRef<TipDialogHandle>(null)
  const [open, setOpen] = useState<'sheet' | 'captcha' | 'offShelf' | null>(null)
  const close = () => setOpen(null)

  const confirmReceipt = () => {
    const sign = () => toast('已签收')
    tip.current?.show('提示', '是否确认签收', '取消', '确认', sign, () => {})
  }
  const rename = () =>
    alert.current?.show({
      title: '身份认证',
      description: '完成实名认证后才能提现到银行卡',
      sureText: '前去认证',
      onPressSure: () => toast('前去认证'),
    })

  return (
    <>
      <Sample title="一句话的选择">
        <ListCell
          title="确认"
          onPress={() =>
            ask(
              '提示',
              '是否确认删除订单',
              () => toast('已删除'),
              () => toast('已取消'),
            )
          }
        />
        <ListCell title="通知" onPress={() => AlertDialogNotice('图片上传错误提示', '您有1张图片大于10M')} />
        <ListCell
          title="保存"
          onPress={() =>
            AlertDialogSave(
              '提示',
              '此次编辑的地址未保存，是否保存？',
              () => toast('已保存'),
              () => toast('未保存'),
            )
          }
        />
        <ListCell title="AlertDialog" onPress={rename} />
      </Sample>
      <Sample title="带内容的弹窗">
        <ListCell title="TipDialog" onPress={confirmReceipt} />
        <ListCell title="InputAlert" onPress={() => input.current?.showInput('小明')} />
        <ListCell title="CaptchaDialog" onPress={() => setOpen('captcha')} />
        <ListCell title="OffShelfNotice" onPress={() => setOpen('offShelf')} />
        <ListCell title="WeakNetworkAlert" onPress={() => emit('isWeaknet')} />
        <ListCell title="ActionSheet" onPress={() => setOpen('sheet')} />
      </Sample>

      <AlertDialog ref={alert} title="提示" />
      <TipDialog ref={tip} />
      <InputAlert
        ref={input}
        title="修改昵称"
        maxLength={16}
        bShowMaxLength
        onPressSure={text => toast(`新昵称：${text}`)}
      />
      <CaptchaDialog isShow={open === 'captcha'} close={close} onConfirm={code => toast(`验证码：${code}`)} />
      <OffShelfNotice
        isShow={open === 'offShelf'}
        reason="商品图片与描述不符"
        onClose={close}
        onPressDetail={close}
      />
      <BottomPopup visible={open === 'sheet'} onClose={close}>
        <ActionSheet
          mText={genders}
          timeOut={300}
          callback={index => {
            close()
            toast(genders[index] ?? '已取消')
          }}
        />
      </BottomPopup>
    </>
  )
}
