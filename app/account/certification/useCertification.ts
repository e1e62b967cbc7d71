import { useState } from 'react'
import type { PhotoReport } from '../../component/media/IdCardPhotoPair'
import { type CertItems, certificationCalls } from '../../core/calls/certification'
import { emit } from '../../core/events'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { changeViewAuto } from '../../core/routing/open'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { CertRecord } from '../../core/types/certification'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { NO_IDENTITY, withoutText, withText } from './identity'

const { getCertList, certSave, scanIdCard } = service(certificationCalls)

export interface CertRecords {
  idCard?: CertRecord
  license?: CertRecord
}

const recordsIn = (list: CertRecord[] | null = []): CertRecords => ({
  idCard: list?.findLast(({ type }) => type === 'idCard'),
  license: list?.findLast(({ type }) => type === 'license'),
})

const photos = { face: 'back', back: 'front' } as const

/**
 * What the forms of certification share: the records of the platform, the identity card with the
 * recognition of its photos, and the submission. `onRecords` fills the form when the records are here.
 */
export const useCertification = (onRecords: (records: CertRecords) => void) => {
  const screen = useScreen()
  const [records, setRecords] = useState<CertRecords>({})
  const [identity, setIdentity] = useState(NO_IDENTITY)
  const { status, during } = useLoading()
  const [isLost, setLost] = useState(false)

  const load = async () => {
    const { success, data } = await during(getCertList({}))
    setLost(!success)
    if (!success) return
    const found = recordsIn(data)
    setRecords(found)
    onRecords(found)
  }
  useMount(load)
  // A review that ends meanwhile changes the record, but not what the user has entered since.
  useListen('IdCardCertSuccess', async () => {
    const answer = await screen.latest(getCertList({}))
    if (answer?.success) setRecords(recordsIn(answer.data))
  })

  /** An answer counts only while the photo is still the one that was read. */
  const read = async (address: string, side: 'face' | 'back') => {
    const { success, message, data } = await during(scanIdCard(address, side))
    setIdentity(now => {
      if (now[photos[side]] !== address) return now
      return success ? withText(now, side, data) : withoutText(now, side)
    })
    if (!success) toast(message)
  }

  const setPhoto = (address: string, side: 'face' | 'back') => {
    setIdentity(now => {
      const next = { ...now, [photos[side]]: address }
      return address ? next : withoutText(next, side)
    })
    if (address) read(address, side)
  }

  const changePhoto = (report: PhotoReport) => {
    if ('idcard_front' in report) setPhoto(report.idcard_front, 'back')
    else setPhoto(report.idcard_back, 'face')
  }

  /** The title is that of the page that confirms it. */
  const submit = async (items: CertItems, title?: string) => {
    const { success, message, data } = await during(certSave(items))
    if (success) emit('IdCardCertSuccess')
    toast(message)
    if (!success || screen.isGone) return
    if (!data?.count) return screen.whenOnTop(() => changeViewAuto('FillTheInformationComplete', { title }))
    AlertDialogNotice('提示', '已解绑与该身份证不一致的银行卡', screen.exitView, false)
  }

  return {
    /** For the frame of the form, which shows only over what was handed in before. */
    page: { status: isLost && status === 'content' ? 'error' : status, onRetry: load } as const,
    records,
    identity,
    setIdentity,
    changePhoto,
    submit,
    during,
  }
}
