import { get, gives, givesList, params, REMOTE_URL } from '../call'
import type { PosterOrder, PosterTemplateGroup, RenderedPoster } from '../types/poster'

/** Posters that the platform draws from templates. */
export const posterCalls = {
  poster_template_list: get(
    `${REMOTE_URL}/poster/templates`,
    params<{ templateType: string }>,
    givesList<PosterTemplateGroup>,
  ),
  poster_template_data: get(`${REMOTE_URL}/poster/data`, params<PosterOrder>, gives<RenderedPoster>),
}
