// Start-up cases that the sample data never produces. Each scripts one answer, which the next launch uses up.

const picture = (shape, seed, title) => `${location.origin}/pictures/${shape}/${seed}/${encodeURIComponent(title)}.svg`

const answer = (path, data) => ({ path, body: { code: 0, data } })
const startUp = (switches) => answer('push/start_up', switches)

const advertisement = {
  sourceType: 1,
  imageUrl: picture('poster', 1, '早安，理财师\n每天三分钟，读懂今日市场'),
  jumpUrl: picture('poster', 2, '今日早报'),
}

/** `signedIn` says whether the start needs somebody or nobody; `splash` is what an earlier launch would have stored. */
export const starts = {
  'Splash advertisement': { script: startUp({ source: advertisement }), signedIn: true, splash: advertisement },
  'Upgrade offer': {
    script: startUp({
      appUpdateState: 1,
      appUpdateContentList: ['1. 早报海报新增多款样式', '2. 访客动态实时提醒', '3. 课程播放更流畅'],
      updateUrl: `${location.origin}/varnolo.apk`,
    }),
  },
  'Pop-up banner': {
    script: answer('recommend/home_banner_show', {
      bannerShow: [
        { appBannerId: 1, imageUrl: picture('popUp', 2, '好课限时免费\n点击领取'), jumpUrl: 'tesk://LimitFree' },
      ],
    }),
    signedIn: true,
  },
  'One-key login': { script: startUp({ isNeed1KeyLogin: true }), signedIn: false },
  'Review mode': { script: startUp({ happyLevel: 10086 }) },
  'No network': { script: { path: 'push/start_up', status: 502 } },
}
