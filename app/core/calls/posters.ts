import { get, gives, params } from '../call'
import type { PosterOrder, PosterTemplateGroup, RenderedPoster } from '../types/poster'

/** Posters that the platform draws from templates. */
export const posterCalls = {
  poster_template_list: get(
    '/remote/poster/templates',
    params<{ templateType: string }>,
    gives<PosterTemplateGroup[]>,
  ),
  poster_template_data: get('/remote/poster/data', params<PosterOrder>, gives<RenderedPoster>),
}
