import type { Scene } from '@/api/answers/article'

/** Both regions put it before the server's scenes. */
export const ALL_SCENES: Scene = { sceneId: 0, sceneName: '全部', sceneType: 'SCENE_TYPE_DEFAULT' }
