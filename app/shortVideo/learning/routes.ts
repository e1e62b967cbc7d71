import { route } from '../../core/routing/route'
import type { LearningType } from '../../core/types/learning'
import type { LessonParams } from './lessons/Lessons'

export const learningRoutes = {
  MineLearningGarden: route(() => import('./MineLearningGarden')),
  MineLearningGardenManager: route(() => import('./MineLearningGardenManager')),
  LearningMoreMaterials: route<{ data?: LearningType[] }>(() => import('./LearningMoreMaterials')),
  GroupSourcePlazaExample: route(() => import('./GroupSourcePlazaExample')),
  MineLearningWordPlayerPage: route<LessonParams>(() => import('./lessons/MineLearningWordPlayerPage')),
}
