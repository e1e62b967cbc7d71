import type { ReactNode } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { DateTimePicker } from '../../component/wheel/DateTimePicker'
import { useModel } from '../../core/hooks/Model'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { LONGEST_TITLE } from '../rules/roomTitles'
import { CoverTile } from './CoverTile'
import { type LiveInfoParams, RoomInfo } from './RoomInfo'

function InfoSection({ title, hint, children }: { title: string; hint?: string; children: ReactNode }) {
  return (
    <Card>
      <View style={styles.section}>
        <AppText style={type.strong}>{title}</AppText>
        {children}
        {hint && (
          <AppText style={styles.hint}>
            <AppText style={styles.star}>*</AppText>
            {hint}
          </AppText>
        )}
      </View>
    </Card>
  )
}

/** Edits the title and cover of a room, a recording or a pre-broadcast. */
export default function LiveInfoEditor(params: LiveInfoParams) {
  const screen = useScreen()
  const reply = useReply<'LiveInfoEditor'>()
  const [state, info] = useModel(() => new RoomInfo(screen, params, reply))
  const { title, cover, beginTime, status, data, first } = state
  const coverHint = info.isPrecast
    ? `如不上传直播间封面图，则默认显示${first.coverSource}封面图`
    : '默认为企业头像，自定义直播间封面需要平台审核后使用'
  const foot = (
    <PageFoot>
      <BigButton label="保存" onPress={info.save} />
    </PageFoot>
  )
  return (
    <FormPage back title="直播间开播信息" status={status} foot={foot}>
      <InfoSection title="直播间标题" hint={`如不设置标题，则默认显示${first.titleSource}标题`}>
        <View style={styles.field}>
          <AppTextInput
            value={title}
            onChangeText={text => info.set({ title: text })}
            maxLength={LONGEST_TITLE}
            placeholder="请填写直播间标题"
            returnKeyType="done"
            onSubmitEditing={Keyboard.dismiss}
            style={styles.input}
          />
          <AppText style={styles.hint}>{`${title.length}/${LONGEST_TITLE}`}</AppText>
        </View>
      </InfoSection>
      <InfoSection title="直播间封面" hint={coverHint}>
        <CoverTile
          cover={cover}
          auditStatus={cover === first.cover ? data.auditStatus : 1}
          onChange={address => info.set({ cover: address })}
        />
      </InfoSection>
      {info.isPrecast && (
        <InfoSection title="开播时间">
          <DateTimePicker
            time={new Date(beginTime * 1000)}
            format="YYYY-MM-DD HH:mm"
            color={colors.main}
            titleText="开播时间"
            onSelect={info.pickTime}
          />
        </InfoSection>
      )}
    </FormPage>
  )
}

const styles = StyleSheet.create({
  section: { gap: w1(10), padding: w1(16) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  input: { flex: 1, minWidth: 0, height: w1(42), fontSize: 15 },
  hint: { ...type.note, color: colors.hint },
  star: { ...type.note, color: colors.danger },
})
