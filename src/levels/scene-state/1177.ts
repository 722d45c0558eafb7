import { area, level, person, pic, place, rightMark, SceneState, v } from '../kit/index.ts'
