import type { ArticleCategory, Scene } from '@/api/answers/article'

/** The situations in life by which articles, advisers, answers and consultations are sorted. */
export const scenes: readonly Scene[] = [
  { sceneId: 1, sceneName: '基金投资', sceneType: 'INVEST_INCREMENT' },
  { sceneId: 2, sceneName: '保险规划', sceneType: 'RISK_PREVENTION' },
  { sceneId: 3, sceneName: '资产配置', sceneType: 'INVEST_INCREMENT' },
  { sceneId: 4, sceneName: '子女教育', sceneType: 'LIFE_ACCUMULATION' },
  { sceneId: 5, sceneName: '养老规划', sceneType: 'LIFE_ACCUMULATION' },
  { sceneId: 6, sceneName: '房产置业', sceneType: 'LIFE_ACCUMULATION' },
  { sceneId: 7, sceneName: '税务筹划', sceneType: 'RISK_PREVENTION' },
  { sceneId: 8, sceneName: '财富传承', sceneType: 'RISK_PREVENTION' },
  { sceneId: 9, sceneName: '市场观察', sceneType: 'INVEST_INCREMENT' },
]

/** What an author files an article under: one category for each scene, with the scene's id. */
export const categories = scenes.map(({ sceneId, sceneName, sceneType }): ArticleCategory => ({
  categoryId: Number(sceneId),
  categoryName: sceneName,
  categoryType: sceneId === 9 ? 'MARKET_INSIGHT' : sceneType === 'INVEST_INCREMENT' ? 'WEALTH_INVEST' : 'WEALTH_PLAN',
}))
