import slice1 from '@/assets/master/authentication/5img_01.png'
import slice2 from '@/assets/master/authentication/5img_02.png'
import slice3 from '@/assets/master/authentication/5img_03.png'
import slice4 from '@/assets/master/authentication/5img_04.png'
import slice5 from '@/assets/master/authentication/5img_05.png'
import slice6 from '@/assets/master/authentication/5img_06.png'
import slice7 from '@/assets/master/authentication/5img_07.png'
import slice8 from '@/assets/master/authentication/5img_08.png'
import slice9 from '@/assets/master/authentication/5img_09.png'
import slice10 from '@/assets/master/authentication/5img_10.png'
import slice11 from '@/assets/master/authentication/5img_11.png'
import slice12 from '@/assets/master/authentication/5img_12.png'
import slice13 from '@/assets/master/authentication/5img_13.png'
import slice14 from '@/assets/master/authentication/5img_14.png'
import slice15 from '@/assets/master/authentication/5img_15.png'
import slice16 from '@/assets/master/authentication/5img_16.png'
import slice17 from '@/assets/master/authentication/5img_17.png'
import slice18 from '@/assets/master/authentication/5img_18.png'
import slice19 from '@/assets/master/authentication/5img_19.png'
import slice20 from '@/assets/master/authentication/5img_20.png'

/** The slices of one long picture, from the top, each with what it says. */
export const promotion = [
  { source: slice1, text: '' },
  { source: slice2, text: '理财师认证' },
  { source: slice3, text: '让客户一眼看到你的专业' },
  { source: slice4, text: '专业形象' },
  { source: slice5, text: '认证标识' },
  { source: slice6, text: '投顾名片' },
  { source: slice7, text: '专业履历' },
  { source: slice8, text: '获客工具' },
  { source: slice9, text: '文章转发' },
  { source: slice10, text: '早报与海报' },
  { source: slice11, text: '访客分析' },
  { source: slice12, text: '获客活动' },
  { source: slice13, text: '服务与成长' },
  { source: slice14, text: '理财师小店' },
  { source: slice15, text: '商学院' },
  { source: slice16, text: '同业心声' },
  { source: slice17, text: '认证流程' },
  { source: slice18, text: '上传凭证，人工审核，短信通知' },
  { source: slice19, text: '名片、工卡、证书或OA截图，任选一种' },
  { source: slice20, text: '让专业被更多人看见' },
]
