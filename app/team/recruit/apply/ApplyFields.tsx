import { ScrollView, StyleSheet, View } from 'react-native'
import { Field, fieldLabel } from '../../../component/form/Field'
import { Card } from '../../../component/form/FormPage'
import { MediaUploadPicker } from '../../../component/media/MediaUploadPicker'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { look } from '../../look'
import type { ApplyForm } from './application'
import { CardSkinItem } from './CardSkinItem'

interface Props {
  form: ApplyForm
  /** The user's own phone number and portrait, for a form that has none. */
  ownPhone?: string
  ownHeadimg?: string
  skins: string[]
  skinIndex: number
  onChange: (field: keyof ApplyForm, value: string) => void
  onSkin: (index: number) => void
}

export function ApplyFields({ form, ownPhone, ownHeadimg, skins, skinIndex, onChange, onSkin }: Props) {
  const bind = (field: keyof ApplyForm) => ({
    value: form[field],
    onChangeText: (text: string) => onChange(field, text),
  })
  return (
    <>
      <Card>
        <View style={[look.row, styles.avatar]}>
          <AppText style={[fieldLabel, look.fill]}>头像</AppText>
          {!form.headimg && Boolean(ownHeadimg) && <Portrait address={ownHeadimg} size={56} />}
          <MediaUploadPicker
            source={{ uri: form.headimg }}
            width={w1(56)}
            height={w1(56)}
            mediaType="image"
            imageWidth={400}
            imageHeight={400}
            miniWidth={300}
            uploadPath="merchant/clerk"
            onSave={(_, address) => onChange('headimg', address ?? '')}
          />
        </View>
        <Field label="名称" placeholder="请填写名称" {...bind('name')} />
        <Field label="职位" placeholder="请填写职位" {...bind('position')} />
        <Field
          label="手机"
          placeholder={ownPhone || '请填写手机号码'}
          isPhone
          keyboardType="phone-pad"
          {...bind('phone')}
        />
      </Card>
      {skins.length > 0 && (
        <View style={look.card}>
          <AppText style={fieldLabel}>名片背景</AppText>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={look.row}
          >
            {skins.map((url, id) => (
              <CardSkinItem
                key={url}
                index={id}
                width={w1(100)}
                height={w1(60)}
                option={{ id, url, selected: id === skinIndex }}
                onPress={() => onSkin(id)}
              />
            ))}
          </ScrollView>
        </View>
      )}
      <Card>
        <Field label="邮箱" placeholder="邮箱（选填）" keyboardType="email-address" {...bind('email')} />
        <Field label="微信" placeholder="微信号（选填）" {...bind('wx')} />
        <Field label="QQ" placeholder="QQ号（选填）" keyboardType="number-pad" {...bind('qq')} />
      </Card>
    </>
  )
}

const styles = StyleSheet.create({ avatar: { paddingHorizontal: w1(16), paddingVertical: w1(10) } })
