/*
 * Holds the texts, pictures and picture sizes for the two kinds of expert, fund and insurance,
 * each identified by its role key. The list is constant, so the keys keep their literal types, and
 * px converts the sizes once, when the module loads.
 */
import fund from '@/assets/rmSign/fund.png'
import fundGray from '@/assets/rmSign/fundGray.png'
import insure from '@/assets/rmSign/insure.png'
import insureGray from '@/assets/rmSign/insureGray.png'
import { px } from '@/components/StyleSheet'
import { ERoleKey } from '@/slices/roles'

/**
 * Both entries share this text, and its line break is part of it.
 */
const recommend = '我推荐的客户\r\n主要配置需求是'

/** The kinds of expert with whom a promoter can work. */
export const EExperts = [
  {
    title: '基金',
    itemKey: ERoleKey.AR_FUND,
    recommend,
    iconImg: fund,
    imgStyle: { width: px(116), height: px(127) },
    introList: ['具备基金从业资格', '拥有多年二级市场投资顾问经验', '擅长为客户量身定制资产配置方案'],
    extra: '当我推荐的客户需要配置保险时，协作的「基金专家」将额外引荐一名「保险专家」为客户提供相关服务。',
    introImg: fundGray,
    introImgStyle: { width: px(110), height: px(121) },
  },
  {
    title: '保险',
    itemKey: ERoleKey.AR_INSURANCE,
    recommend,
    iconImg: insure,
    imgStyle: { width: px(114), height: px(127) },
    introList: ['银保监备案经纪人', '拥有多年保险咨询经验', '通晓保险政策及产品，解决客户的保险需求'],
    extra: '当我推荐的客户需要配置基金时，协作的「保险专家」将额外引荐一名「基金专家」为客户提供相关服务。',
    introImg: insureGray,
    introImgStyle: { width: px(108), height: px(121) },
  },
] as const
