import type { PaperCard } from '../../core/calls/paperCards'
import type { MessageTemplate } from '../../core/calls/templates'
import { route } from '../../core/routing/route'
import type { PaperEditorParams } from './paper/TemporaryEdite'
import type { CardParams, EditorParams, PlainCardParams } from './params'
import type { NoteListParams } from './signature/MerchantClertNoteList'

export const cardTemplateRoutes = {
  SelectCardTemplate: route<Pick<EditorParams, 'data' | 'sentiment'>>(
    () => import('./editor/SelectCardTemplate'),
  ),
  PosterCard: route<CardParams>(() => import('./media/PosterCard')),
}

export const cardRoutes = {
  ...cardTemplateRoutes,
  WorkCard: route<CardParams>(() => import('./business/WorkCard')),
  GreetingCard: route<CardParams>(() => import('./greeting/GreetingCard')),
  MediaCard: route<CardParams>(() => import('./media/MediaCard')),
  MerchantCardHolderDetails: route<PlainCardParams>(() => import('./plain/MerchantCardHolderDetails')),
  MerchantClertDetail: route<PlainCardParams>(() => import('./plain/MerchantClertDetail')),
  MerchantClertEdit: route<EditorParams>(() => import('./editor/MerchantClertEdit')),
  MerchantClertNoteList: route<NoteListParams, MessageTemplate>(
    () => import('./signature/MerchantClertNoteList'),
  ),
  MerchantClertNoteEdit: route<{ data?: MessageTemplate; clerkId?: string }>(
    () => import('./signature/MerchantClertNoteEdit'),
  ),
  RelateMerchantList: route(() => import('./related/RelateMerchantList')),
  CameraPicturesImageView: route<object, string>(() => import('./paper/CameraPicturesImageView')),
  TemporaryClerkList: route(() => import('./paper/TemporaryClerkList')),
  TemporaryDetail: route<PaperCard>(() => import('./paper/TemporaryDetail')),
  TemporaryEdite: route<PaperEditorParams>(() => import('./paper/TemporaryEdite')),
}
