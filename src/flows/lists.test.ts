// Every list of every slice keeps the same flags. A new list gets a line in one of the two tables.
import type { BrioPath, MainPath } from '@/api/endpoints'
import { Toast } from '@/overlays/Toast'
import type { RootState } from '@/slices'
import { visitKey } from '@/slices/ifaDetail'
import { LIST_STATUS } from '@/slices/orders'
import { pagingOf, type PageRequest, type Paging } from '@/slices/paging'
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { entry } from '@/store/slice'
import { startStore } from '@/testing/app'
import { drop, hold, refuse } from '@/testing/backEnd'
import type { samplePeople } from '../../preview/backend/data/people'

/**
 * The page size is optional in a request but required here, so that all loads of a list use pages
 * of the same length.
 */
type Load = PageRequest & { pageSize: number }

/**
 * Describes one list by what the shared tests need: the path to disturb, the action that loads it,
 * and where its flags and rows lie in the state. The tests know nothing else about a list, so an
 * entry in a table is enough to cover it.
 */
interface List {
  /**
   * Has to be the path that the action below really calls. With another one, the prepared failure
   * would miss the request and the load would succeed.
   */
  path: MainPath | BrioPath
  /** The signed-in person; the adviser by default. */
  as?: keyof typeof samplePeople
  /** Loads what the request needs from the state. */
  before?: Action
  /**
   * Gets the state at the moment of loading, because many lists continue from a cursor that the
   * previous response left there.
   */
  fetch(load: Load, state: RootState): Action
  /**
   * May be undefined, since some lists have no entry before their first request.
   */
  paging(state: RootState): Paging | undefined
  rows(state: RootState): readonly unknown[] | undefined
}

/**
 * The three kinds of load differ in their flags: a first load shows the loading state, a refresh
 * asks for page 1 again behind the existing rows, and a next page is marked as loading more.
 */
const FIRST_LOAD: Load = { pageNo: 1, pageSize: 10, showLoading: true }
const REFRESH: Load = { pageNo: 1, pageSize: 10, refresh: true }
/**
 * For example, nextPage(3) asks for page 3 with ten rows, to be appended to the twenty already
 * loaded.
 */
const nextPage = (pageNo: number): Load => ({ pageNo, pageSize: 10, isLoadMore: true })

/**
 * Translates a load for the order lists, which are driven by a status and the last id instead of a
 * page number. Only a next page sends the last id; a first load and a refresh leave it out and so
 * begin at the top.
 */
function orderRequest({ refresh, isLoadMore }: Load, { lastId }: { lastId: string }) {
  if (isLoadMore) return { status: LIST_STATUS.LoadMore, lastId }
  return { status: refresh ? LIST_STATUS.Refreshing : LIST_STATUS.Loading }
}

/** More than any sample list has. */
const MAX_PAGES = 100

const KEYWORD = '基金'
const investorChannelId = 'VARNO'
/**
 * The homepage entry below sends no shop id but reads its rows under this one, so it must be the
 * shop of the signed-in adviser in the sample data.
 */
const shopId = 10001
/**
 * One visit serves four lists: the share id, the union id and the visit key made from it each lead
 * to another entry of the same slice.
 */
const visit = { shareId: 5002, unionId: 'union-30003', openId: 'open-30003' }

/**
 * Lists that load page by page. They go through both table tests, and some of the later tests pick
 * entries by name. That is why the type is checked with satisfies: an annotation as a plain record
 * would lose the names, and a misspelt one would no longer be a type error.
 */
const pagedLists = {
  'home feed': {
    path: 'recommend/we_share',
    // The feed continues from a parameter that the last response left in the state, so it is
    // passed on only for a next page.
    fetch: (load, state) =>
      Actions.home.fetchHomeList({
        ...load,
        requestParameter: load.isLoadMore ? state.home.homeA.requestParameter : '',
      }),
    paging: (state) => state.home.homeA,
    rows: (state) => state.home.homeA.homeList,
  },
  'following feed': {
    path: 'follow/space',
    fetch: (load) => Actions.home.fetchSpace({ ...load, page: load.pageNo }),
    paging: (state) => state.home.space,
    rows: (state) => state.home.space?.moments,
  },
  news: {
    path: 'news/news_list',
    // News continues from the time of the last stored row. A first load and a refresh send no
    // time, and neither does a next page while there are no rows.
    fetch: (load, state) =>
      Actions.news.fetchNewsList({
        ...load,
        time: load.isLoadMore ? state.home.news.newsList?.at(-1)?.time : undefined,
      }),
    paging: (state) => state.home.news,
    rows: (state) => state.home.news.newsList,
  },
  consultations: {
    path: 'consult/get_hot_front_list',
    // Shares its action and path with the hottest consultations in the other table. Those ask for
    // two rows and are read from consultList, while a page of ten is read from consultAll.
    fetch: (load) => Actions.home.fetchConsultList(load),
    paging: (state) => state.home.recommend?.consultAll,
    rows: (state) => state.home.recommend?.consultAll?.getHotFrontList,
  },
  'consultations by scene': {
    path: 'consult/get_consult_list_by_category_id',
    // Scene 0 is a real key here, so code that treats 0 as no scene would break this entry.
    fetch: (load) => Actions.home.fetchConsultRegionList({ ...load, sceneId: 0 }),
    paging: (state) => state.home.recommend?.consultRegionList?.[0],
    rows: (state) => state.home.recommend?.consultRegionList?.[0]?.consultList,
  },
  'answers by scene': {
    path: 'quota/get_quota_front_list',
    fetch: (load) => Actions.home.fetchQaRegionList({ ...load, sceneId: 0 }),
    paging: (state) => state.home.recommend?.qaRegionList?.[0],
    rows: (state) => state.home.recommend?.qaRegionList?.[0]?.getFrontList,
  },
  evaluations: {
    path: 'consult/get_comment_list',
    fetch: (load) => Actions.commentsList.fetchCommentList({ ...load, consultId: 1 }),
    paging: (state) => state.commentsList[1],
    rows: (state) => state.commentsList[1]?.commentsList,
  },
  articles: {
    path: 'article/list',
    fetch: (load) => Actions.article.fetchArticleList({ ...load, sceneId: 'all' }),
    paging: (state) => entry(state.articleList, 'all'),
    rows: (state) => entry(state.articleList, 'all')?.list,
  },
  'bedtime lessons': {
    path: 'article/bedtime_class_list',
    fetch: (load) => Actions.article.fetchBedtimeClassList({ ...load, categoryId: 0 }),
    paging: (state) => state.articleList.bedTime?.[0],
    rows: (state) => state.articleList.bedTime?.[0]?.list,
  },
  'own articles': {
    path: 'article/master_list',
    // The uid comes from the signed-in user in the state, so the request is for the adviser's own
    // articles. They are requested as 'MASTER' but read from the lower-case key.
    fetch: (load, state) =>
      Actions.article.fetchArticleMasterList({ ...load, uid: state.user.uid, articleType: 'MASTER' }),
    paging: (state) => state.articleMasterList.master,
    rows: (state) => state.articleMasterList.master.list,
  },
  'institution articles': {
    path: 'article/institute_list',
    fetch: (load) => Actions.instArticleList.fetchList({ ...load, instituteModuleId: 400012 }),
    paging: (state) => state.instArticleList[400012],
    rows: (state) => state.instArticleList[400012]?.articleList,
  },
  comments: {
    path: 'comment/comment_list',
    // Comments are kept by type and then by the id of what they belong to: 'ARTICLE' and 1 are
    // read back from article[1].
    fetch: (load) => Actions.comment.fetchCommentList({ ...load, commentType: 'ARTICLE', outerId: 1 }),
    paging: (state) => state.comment.article?.[1],
    rows: (state) => state.comment.article?.[1]?.commentList,
  },
  replies: {
    path: 'comment/reply_comment_list',
    fetch: (load) => Actions.comment.fetchReplyCommentList({ ...load, commentType: 'ARTICLE', commentId: 1004 }),
    paging: (state) => state.replyComment.article?.[1004],
    rows: (state) => state.replyComment.article?.[1004]?.replyList,
  },
  advisers: {
    path: 'master/list',
    fetch: (load) => Actions.masterList.fetchMasterList({ ...load, tagId: 0 }),
    paging: (state) => state.masterList[0],
    rows: (state) => state.masterList[0]?.list,
  },
  institutions: {
    path: 'institute/list',
    fetch: (load) => Actions.masterList.fetchInstituteList(load),
    paging: (state) => state.masterList.institute,
    rows: (state) => state.masterList.institute?.list,
  },
  'certified advisers': {
    path: 'master/lcs_list',
    fetch: (load) => Actions.masterList.fetchLcsList(load),
    paging: (state) => state.masterList.lcs,
    rows: (state) => state.masterList.lcs?.list,
  },
  experts: {
    path: 'master/list',
    // Uses the same path and tag as the advisers above but fills another slice, so the two must
    // not share their rows.
    fetch: (load) => Actions.qaMasterList.fetchMasterList({ ...load, tagId: 0 }),
    paging: (state) => state.qaMasterList[0],
    rows: (state) => state.qaMasterList[0]?.list,
  },
  'adviser timeline': {
    path: 'master/get_circle',
    // The last time is passed with every kind of load, also with a refresh. Before the first
    // response there is no entry, and it is undefined.
    fetch: (load, state) =>
      Actions.masterObj.fetchMasterCircle({
        ...load,
        uid: '10003',
        lastTime: entry(state.masterObj, '10003')?.masterCircle?.lastTime,
      }),
    paging: (state) => entry(state.masterObj, '10003')?.masterCircle,
    rows: (state) => entry(state.masterObj, '10003')?.masterCircle?.list,
  },
  'adviser answers': {
    path: 'quota/get_front_list',
    fetch: (load) => Actions.masterObj.fetchMasterQaList({ ...load, uid: '10003' }),
    paging: (state) => entry(state.masterObj, '10003')?.quotaList,
    rows: (state) => entry(state.masterObj, '10003')?.quotaList?.getFrontList,
  },
  applications: {
    path: 'master/wait_check_list',
    as: 'staff',
    fetch: (load) => Actions.masterAudit.fetchWaitList(load),
    paging: (state) => state.masterAudit.waitAudit,
    rows: (state) => state.masterAudit.waitAudit?.list,
  },
  'uncertified advisers': {
    path: 'user/unCertified_lcs_list',
    as: 'staff',
    fetch: (load) => Actions.user.fetchUncertifiedLcsList(load),
    paging: (state) => state.user.audit,
    rows: (state) => state.user.audit?.list,
  },
  'waiting questions': {
    path: 'quota/get_my_quota_for_master',
    as: 'expert',
    fetch: (load, state) =>
      Actions.masterHandler.fetchAnswerList({
        ...orderRequest(load, state.masterHandler.answerTodo),
        queryType: 'answerTodo',
      }),
    // Some slices keep their flags in a form of their own; pagingOf turns them into the common
    // one, so that the tests can compare them all alike.
    paging: (state) => pagingOf(state.masterHandler.answerTodo),
    rows: (state) => state.masterHandler.answerTodo.dataList,
  },
  'waiting consultations': {
    path: 'consult/get_my_consult_for_master',
    as: 'expert',
    fetch: (load, state) =>
      Actions.masterHandler.fetchServeList({
        ...orderRequest(load, state.masterHandler.serveTodo),
        queryType: 'serveTodo',
      }),
    paging: (state) => pagingOf(state.masterHandler.serveTodo),
    rows: (state) => state.masterHandler.serveTodo.dataList,
  },
  'buyer history': {
    path: 'quota/get_quota_history',
    as: 'expert',
    before: Actions.masterHandler.fetchAnswerList({ queryType: 'answerTodo' }),
    // The history belongs to an order, which is taken from the first waiting question. The action
    // in "before" loads those questions through a different path, so a failure prepared for the
    // history doesn't touch them.
    fetch: (load, state) =>
      Actions.masterHandler.fetchQaHistory({
        orderId: state.masterHandler.answerTodo.dataList[0]?.orderId ?? '',
        refresh: load.refresh,
        lastId: load.isLoadMore ? state.masterHandler.qaHistory.lastId : '',
      }),
    paging: (state) => state.masterHandler.qaHistory,
    rows: (state) => state.masterHandler.qaHistory.list,
  },
  'my questions': {
    path: 'quota/get_my_quota',
    as: 'client',
    fetch: (load, state) =>
      Actions.myQuestions.fetchMyQuestions({
        ...orderRequest(load, state.myQuestions.answered),
        queryType: 'answered',
      }),
    paging: (state) => pagingOf(state.myQuestions.answered),
    rows: (state) => state.myQuestions.answered.dataList,
  },
  'my consultations': {
    path: 'consult/get_my_consult',
    as: 'client',
    fetch: (load, state) =>
      Actions.myQuestions.fetchMyConsult({ ...orderRequest(load, state.myQuestions.consultList), type: 0 }),
    paging: (state) => pagingOf(state.myQuestions.consultList),
    rows: (state) => state.myQuestions.consultList.dataList,
  },
  'listened answers': {
    path: 'quota/get_my_eavesdrop',
    as: 'client',
    fetch: (load) => Actions.my.fetchMyEavesdrop(load),
    paging: (state) => state.myEavesdrop,
    rows: (state) => state.myEavesdrop.getFrontList,
  },
  follows: {
    path: 'follow/my_follow',
    as: 'client',
    fetch: (load) => Actions.my.fetchMyFollow({ ...load, page: load.pageNo }),
    paging: (state) => state.myFollow,
    rows: (state) => state.myFollow.masters,
  },
  coupons: {
    path: 'coupon/get_user_coupon',
    as: 'client',
    // This action calls its page pageNum, and what is requested as 'EXPIRE' is read from the key
    // expired.
    fetch: (load) => Actions.my.fetchMyCoupon({ ...load, pageNum: load.pageNo, state: 'EXPIRE' }),
    paging: (state) => state.myCoupon.expired,
    rows: (state) => state.myCoupon.expired.userCouponList,
  },
  'coin records': {
    path: 'coin/coin_records',
    as: 'client',
    // Takes its arguments by position and has no loading flag, so a first load differs from a
    // refresh only by the third argument.
    fetch: (load) => Actions.asset.fetchCoinRecords(load.pageNo, 'Q_GET', load.refresh),
    paging: (state) => pagingOf(state.asset.income),
    rows: (state) => state.asset.income.dataList,
  },
  'cash records': {
    path: 'bonus/bonus_records',
    as: 'client',
    fetch: (load) => Actions.cash.fetchCashRecords({ ...load, queryType: 'Q_GET' }),
    paging: (state) => pagingOf(state.cash.income),
    rows: (state) => state.cash.income.dataList,
  },
  messages: {
    path: 'message/get_system_list',
    fetch: (load) => Actions.message.fetchDataList({ ...load, type: 'system' }),
    paging: (state) => pagingOf(state.message.system),
    rows: (state) => state.message.system.dataList,
  },
  winnings: {
    path: 'act/user_winning_records',
    as: 'client',
    fetch: (load) => Actions.welfare.fetchMyRecords(load),
    paging: (state) => state.welfare,
    rows: (state) => state.welfare.userRecords,
  },
  'search results': {
    path: 'search/article',
    // Search has no refresh flag. Page 1 sets reload for a first load and for a refresh alike, so
    // both send the same request, and the rows still have to survive when the second one fails.
    fetch: (load) =>
      Actions.search.fetchSearchResult({
        type: 'article',
        keyword: KEYWORD,
        page: load.pageNo,
        reload: load.pageNo === 1,
      }),
    paging: (state) => pagingOf(state.search.result.article),
    rows: (state) => state.search.result.article?.data,
  },
  'shop search results': {
    path: 'shop/product_list',
    // With a keyword the products are read from the search results; without one, as in the shop
    // products below, they are read from the shop's own list.
    fetch: (load) =>
      Actions.shop.fetchProductList({ ...load, typeId: 'all', keyword: KEYWORD, reload: load.pageNo === 1 }),
    paging: (state) => pagingOf(state.search.result.shop),
    rows: (state) => state.search.result.shop?.data,
  },
  topics: {
    path: 'topic/list',
    fetch: (load) => Actions.topicList.fetchTopicList(load),
    paging: (state) => state.topicList,
    rows: (state) => state.topicList.topicList,
  },
  'community posts': {
    path: 'comment/app_community_list',
    // Sends the last id beside the page number, and only for a next page, so a refresh isn't cut
    // off at the old end of the list.
    fetch: (load, state) =>
      Actions.community.fetchCommunityList({
        ...load,
        lastId: load.isLoadMore ? state.community.communityList.lastId : undefined,
      }),
    paging: (state) => pagingOf(state.community.communityList),
    rows: (state) => state.community.communityList.list,
  },
  'my posts': {
    path: 'comment/my_community_list',
    fetch: (load, state) =>
      Actions.community.fetchMycommunityList({
        ...load,
        lastId: load.isLoadMore ? state.community.mycommunityList.lastId : undefined,
      }),
    paging: (state) => pagingOf(state.community.mycommunityList),
    rows: (state) => state.community.mycommunityList.list,
  },
  'micro courses': {
    path: 'course/micro_course_homepage',
    fetch: (load) => Actions.course.fetchMicroCourse(load),
    paging: (state) => state.course.microCourse,
    rows: (state) => state.course.microCourse?.microCourseList,
  },
  'my courses': {
    path: 'course/get_user_courses',
    as: 'client',
    fetch: (load) => Actions.course.fetchMyCourse(load),
    paging: (state) => state.course.myCourse,
    rows: (state) => state.course.myCourse?.myCourseList,
  },
  'courses to sell': {
    path: 'course/distribution_list',
    fetch: (load) => Actions.course.fetchDistributionCourse(load),
    paging: (state) => state.course.distributionCourse,
    rows: (state) => state.course.distributionCourse?.list,
  },
  'courses for advisers': {
    path: 'course/course_list_for_agent',
    fetch: (load) => Actions.course.fetchCourseForAgent(load),
    paging: (state) => state.course.kezCourse,
    rows: (state) => state.course.kezCourse?.list,
  },
  'college courses': {
    path: 'course/category_course_list',
    // The spread already carries refresh; it is repeated as refreshing, the name that this request
    // uses.
    fetch: (load) => Actions.college.fetchCategoryCourseList({ ...load, categoryId: 1, refreshing: load.refresh }),
    paging: (state) => state.college.categoryObj?.[1],
    rows: (state) => state.college.categoryObj?.[1]?.courseList,
  },
  shares: {
    path: 'ifa/my_share',
    // The worker takes its loading flag from reload, which no load here sets, so showLoading
    // doesn't reach the call.
    fetch: (load) => Actions.ifa.fetchMyShare(load),
    paging: (state) => pagingOf(state.ifa),
    rows: (state) => state.ifa.shares,
  },
  'shared articles': {
    path: 'ifa/share_articles',
    fetch: (load) => Actions.ifa.fetchShareArticles(load),
    paging: (state) => state.ifa.articleObj,
    rows: (state) => state.ifa.articleObj.articles,
  },
  posters: {
    path: 'ifa/poster_list_for_app',
    fetch: (load) => Actions.ifa.fetchPosterList({ ...load, posterType: 'POSTER_TYPE_INVESTMENT' }),
    paging: (state) => state.ifa.posterObj.POSTER_TYPE_INVESTMENT,
    rows: (state) => state.ifa.posterObj.POSTER_TYPE_INVESTMENT?.list,
  },
  activities: {
    path: 'act/visitor_activity_list_for_app',
    fetch: (load) => Actions.receive.fetchActivityList({ ...load, refreshing: load.refresh }),
    paging: (state) => state.receiveVisitors,
    rows: (state) => state.receiveVisitors.list,
  },
  clients: {
    path: 'crm/user_list',
    as: 'promoter',
    // The bind state is also the key of the list, so each state keeps its own rows and flags.
    fetch: (load) => Actions.client.fetchCrmUserList({ ...load, investorChannelId, bindState: 'HARD_BIND' }),
    paging: (state) => state.client.HARD_BIND,
    rows: (state) => state.client.HARD_BIND?.list,
  },
  visitors: {
    path: 'crm/get_visitor_list',
    as: 'promoter',
    fetch: (load) => Actions.client.fetchVisitorList({ ...load, investorChannelId, sort: 'VIEW_TIME' }),
    paging: (state) => state.client.visitorListPaging,
    rows: (state) => state.client.visitorList,
  },
  'client search': {
    path: 'crm/query_user_by_ifa_and_name',
    as: 'promoter',
    // The page number is repeated as curPage. The name is left empty, so this entry pages through
    // the clients without searching for one.
    fetch: (load) => Actions.client.fetchUserByIfaAndName({ ...load, name: '', curPage: load.pageNo }),
    paging: (state) => state.client.searchObj,
    rows: (state) => state.client.searchObj?.userIfaList,
  },
  'overseas insurance': {
    path: 'insure/list',
    fetch: (load) => Actions.product.fetchInsureList({ ...load, insureType: 'DIVIDEND' }),
    paging: (state) => state.product.insureListData.DIVIDEND,
    rows: (state) => state.product.insureListData.DIVIDEND?.list,
  },
  'insurance chooser': {
    path: 'insure/list',
    // The same request as above except for choose, which sends the rows to a list of their own.
    // Choosing products must not disturb the overview.
    fetch: (load) => Actions.product.fetchInsureList({ ...load, insureType: 'DIVIDEND', choose: true }),
    paging: (state) => state.product.insureChooseListData,
    rows: (state) => state.product.insureChooseListData.list,
  },
  'domestic insurance': {
    path: 'insure/domestic_list',
    // Names no insurance type, and the rows are then read from the key all. A later test loads the
    // type LIFE beside it.
    fetch: (load) => Actions.product.fetchDomesticInsureList(load),
    paging: (state) => state.product.domesticInsure.all,
    rows: (state) => state.product.domesticInsure.all?.list,
  },
  properties: {
    path: 'estate/list',
    fetch: (load) => Actions.estate.fetchEstateList(load),
    paging: (state) => state.estate.estateList,
    rows: (state) => state.estate.estateList.list,
  },
  'shop products': {
    path: 'shop/product_list',
    fetch: (load) => Actions.shop.fetchProductList({ ...load, typeId: 'all' }),
    paging: (state) => state.shop.productList.all,
    rows: (state) => state.shop.productList.all?.list,
  },
  'removed products': {
    path: 'shop/get_removed_list',
    fetch: (load) => Actions.shop.fetchRemovedList({ ...load, shopId }),
    paging: (state) => state.shop.removedList,
    rows: (state) => state.shop.removedList.list,
  },
} satisfies Record<string, List>

/**
 * Lists that come in one piece. They are only put through the first table test, as there is no
 * next page to fail. Several still take the load, because its flags decide between a first load
 * and a refresh.
 */
const unpagedLists: Record<string, List> = {
  scenes: {
    path: 'tag/get_custom_scene_list',
    fetch: () => Actions.sceneList.fetchSceneList(),
    paging: (state) => state.sceneList,
    rows: (state) => state.sceneList.sceneList,
  },
  'article categories': {
    path: 'tag/category_list',
    fetch: () => Actions.tag.fetchCatagoryList(),
    paging: (state) => state.tag,
    rows: (state) => state.tag.categoryList,
  },
  'bedtime categories': {
    path: 'article/bedtime_class_category_list',
    fetch: () => Actions.article.fetchBedtimeClassCategoryList(),
    paging: (state) => state.articleList.categoryListPaging,
    rows: (state) => state.articleList.categoryList,
  },
  'suggested follows': {
    path: 'follow/first_recommend',
    fetch: () => Actions.home.fetchFirstRecommend(),
    paging: (state) => state.home.firstRecommendPaging,
    rows: (state) => state.home.firstRecommend,
  },
  'hottest consultations': {
    path: 'consult/get_hot_front_list',
    // The page size is overridden after the spread; in front of it, the ten rows of the load would
    // win and fill the other list.
    fetch: (load) => Actions.home.fetchConsultList({ ...load, pageSize: 2 }),
    paging: (state) => state.home.recommend?.consultList,
    rows: (state) => state.home.recommend?.consultList?.getHotFrontList,
  },
  'recommended advisers': {
    path: 'master/home',
    fetch: (load) => Actions.masterList.fetchMasterRecommend(load),
    paging: (state) => state.masterList.recommend,
    rows: (state) => state.masterList.recommend?.list,
  },
  certificates: {
    path: 'master/get_pec_select_list',
    fetch: (load) => Actions.masterCard.fetchPecList(load),
    paging: (state) => state.masterCard.pecListPaging,
    rows: (state) => state.masterCard.pecList,
  },
  companies: {
    path: 'master/company_list',
    as: 'staff',
    fetch: () => Actions.masterAudit.fetchCompanyList(),
    paging: (state) => state.masterAudit.companyListPaging,
    rows: (state) => state.masterAudit.companyList,
  },
  'course series': {
    path: 'course/course_homepage',
    fetch: (load) => Actions.course.fetchCourse(load),
    paging: (state) => state.course.courseListPaging,
    rows: (state) => state.course.courseList,
  },
  'selected comments': {
    path: 'comment/course_selection_comment_list',
    fetch: () => Actions.comment.fetchCourseSelectionCommentList({ courseId: 101 }),
    paging: (state) => state.courseObj[101]?.commentListPaging,
    rows: (state) => state.courseObj[101]?.commentList,
  },
  'college categories': {
    path: 'course/get_course_category_list',
    fetch: () => Actions.college.fetchCourseCategoryList({}),
    paging: (state) => state.college.categoryListPaging,
    rows: (state) => state.college.categoryList,
  },
  'free content': {
    path: 'recommend/time_limit_free',
    fetch: (load) => Actions.benefit.fetchFree(load),
    paging: (state) => state.benefit.free,
    rows: (state) => state.benefit.free.quotas,
  },
  discounts: {
    path: 'recommend/time_limit_discount',
    fetch: (load) => Actions.benefit.fetchCourseDiscount(load),
    paging: (state) => state.benefit.courseDiscount,
    rows: (state) => state.benefit.courseDiscount.courseInProgressList,
  },
  'question categories': {
    path: 'tag/get_fast_quota_category',
    fetch: () => Actions.quickQuestion.fetchFastQuotaCategory({}),
    paging: (state) => state.quickQuestion.quickQuestion,
    rows: (state) => state.quickQuestion.quickQuestion.categoryList,
  },
  'search overview': {
    path: 'search/all',
    // The overview holds several kinds of results under one set of flags; its articles stand in
    // for the rows.
    fetch: () => Actions.search.fetchSearchResult({ type: 'all', keyword: KEYWORD, page: 1 }),
    paging: (state) => state.search.allPaging,
    rows: (state) => state.search.result.all?.articleResult?.data,
  },
  'visitors of a share': {
    path: 'ifa/share_detail',
    // The whole visit is spread into the request, but the worker sends only the share id and the
    // sort order, and stores the detail under the share id.
    fetch: (load) => Actions.ifaDetail.fetchShareDetail({ ...load, ...visit }),
    paging: (state) => entry(state.ifaDetail, visit.shareId)?.shareDetailPaging,
    rows: (state) => entry(state.ifaDetail, visit.shareId)?.shareDetail?.visitors,
  },
  'views of a visitor': {
    path: 'ifa/visitor_detail',
    fetch: (load) => Actions.ifaDetail.fetchVisitorDetail({ ...load, ...visit }),
    paging: (state) => entry(state.ifaDetail, visit.unionId)?.visitorDetailPaging,
    rows: (state) => entry(state.ifaDetail, visit.unionId)?.visitorDetail?.views,
  },
  'views of a share': {
    path: 'ifa/view_detail',
    // Views and forwards of this visit share one entry, so each has its own paging field there. A
    // failure of one must not mark the other.
    fetch: (load) => Actions.ifaDetail.fetchViewDetail({ ...load, ...visit }),
    paging: (state) => entry(state.ifaDetail, visitKey(visit))?.viewDetailPaging,
    rows: (state) => entry(state.ifaDetail, visitKey(visit))?.viewDetail?.records,
  },
  'forwards of a share': {
    path: 'ifa/forward_detail',
    fetch: (load) => Actions.ifaDetail.fetchForwardDetail({ ...load, ...visit }),
    paging: (state) => entry(state.ifaDetail, visitKey(visit))?.forwardDetailPaging,
    rows: (state) => entry(state.ifaDetail, visitKey(visit))?.forwardDetail?.records,
  },
  'visitor track': {
    path: 'ifa/visitor_track_list',
    // Tracks have a map of their own by union id, in which the rows and the flags lie side by
    // side.
    fetch: (load) => Actions.ifaDetail.fetchTrackList({ ...load, unionId: 'union-30001' }),
    paging: (state) => state.ifaDetail.trackList['union-30001'],
    rows: (state) => state.ifaDetail.trackList['union-30001']?.list,
  },
  'recommended insurance': {
    path: 'insure/index',
    fetch: () => Actions.product.fetchInsureIndex(),
    paging: (state) => state.product.recommendListPaging,
    rows: (state) => state.product.recommendList,
  },
  comparisons: {
    path: 'insure/compare_record_list',
    fetch: (load) => Actions.product.fetchCompareRecordList(load),
    paging: (state) => state.product.recordListPaging,
    rows: (state) => state.product.recordList,
  },
  policies: {
    path: 'insure/domestic_policy_list',
    fetch: (load) => Actions.product.fetchDomesticInsureManageList(load),
    paging: (state) => state.product.domesticInsureManageListPaging,
    rows: (state) => state.product.domesticInsureManageList,
  },
  'private funds': {
    path: 'product/private_fund/list_all',
    fetch: (load) => Actions.product.fetchSmProductList(load),
    paging: (state) => state.product.smProductListPaging,
    rows: (state) => state.product.smProductList,
  },
  places: {
    path: 'estate/place_list',
    fetch: () => Actions.estate.fetchPlaceList(),
    paging: (state) => state.estate.placesPaging,
    rows: (state) => state.estate.countryList,
  },
  'property orders': {
    path: 'estate/estate_order_list',
    fetch: (load) => Actions.estate.fetchEstateOrderList(load),
    paging: (state) => state.estate.estateOrderListPaging,
    rows: (state) => state.estate.estateOrderList,
  },
  'shop homepage': {
    path: 'shop/shop_homepage',
    fetch: () => Actions.shop.fetchShopHomepage({ needFetchProduct: false }),
    paging: (state) => state.shop.homepagePaging,
    rows: (state) => state.shop.homepage[shopId]?.typeList,
  },
  'shop categories': {
    path: 'shop/shop_type_list',
    fetch: () => Actions.shop.fetchShopTypeList({ shopId }),
    paging: (state) => state.shop.typeListPaging,
    rows: (state) => state.shop.typeList,
  },
  'product types': {
    path: 'shop/product_type_list_for_app',
    fetch: () => Actions.shop.fetchProductTypeListForApp(),
    paging: (state) => state.shop.allTypeListPaging,
    rows: (state) => state.shop.allTypeList,
  },
  'products to sort': {
    path: 'shop/product_sort_list',
    // The sort list is kept by type, so it is read back under the type that was requested.
    fetch: () => Actions.shop.fetchProductSortList({ typeId: 'recommend', shopId }),
    paging: (state) => state.shop.productSortList?.recommend,
    rows: (state) => state.shop.productSortList?.recommend?.list,
  },
  covers: {
    path: 'shop/get_cover_list',
    fetch: () => Actions.shop.fetchCoverList({ typeId: 1 }),
    paging: (state) => entry(state.shop.coverMap, 1),
    rows: (state) => entry(state.shop.coverMap, 1)?.list,
  },
}

/**
 * Opens a new store for one list and gives the test two handles on it: load sends a request, read
 * takes a snapshot of the flags and rows. Anything in "before" has finished dispatching before the
 * test prepares its first failure.
 */
async function start({ as = 'adviser', before, fetch, paging, rows }: List) {
  const { dispatch, state } = await startStore({ as })
  await dispatch(Actions.search.setSearchInputValue(KEYWORD))
  if (before) await dispatch(before)
  return {
    dispatch,
    // The state is read anew at each call, so a next page continues from the latest response and
    // not from the state at the start.
    load: (load: Load) => dispatch(fetch(load, state())),
    read() {
      // A list without an entry reads as an object without flags. isFetched falls back to false,
      // so a list that leaves it unset until its first success matches one that sets it to false.
      const { isFetching, refreshing, isFetched = false, isError, hasMore, pageNo } = paging(state()) ?? {}
      // Only these fields are compared, so a slice may keep further ones. Missing rows count as an
      // empty list.
      return { isFetching, refreshing, isFetched, isError, hasMore, pageNo, rows: rows(state()) ?? [] }
    },
  }
}

// Takes one store through four loads: a lost connection, a refusal during which the worker itself
// throws, a success that is held back for a while, and a failed refresh. The order matters, as
// each step starts from the state that the last one left.
test.each(Object.entries({ ...pagedLists, ...unpagedLists }))(
  '%s: a failed first load is an error until the retry, and a failed refresh keeps the rows',
  async (_, list) => {
    const { load, read } = await start(list)
    // No flag may stay on after the failure, or the screen would show a spinner for good, and
    // isFetched must not claim that an empty list was loaded.
    const failedFirstLoad = { isError: true, isFetched: false, isFetching: false, refreshing: false }

    drop(list.path)
    await load(FIRST_LOAD)
    expect(read()).toMatchObject(failedFirstLoad)

    // The failure's toast throws inside the worker's request.
    jest.spyOn(console, 'warn').mockImplementation()
    // Throws just once, so that the toasts of the later loads work again.
    jest.mocked(Toast.show).mockImplementationOnce(() => {
      throw new Error('a bug')
    })
    refuse(list.path)
    await load(FIRST_LOAD)
    // Proves that the error was thrown and reported. Without this check the case would also pass
    // as a plain refusal.
    expect(console.warn).toHaveBeenCalled()
    expect(read()).toMatchObject(failedFirstLoad)

    // Holding the response makes the time in between visible: the error of the last attempt has to
    // go when the retry starts, not when it succeeds.
    const respond = hold(list.path)
    await load(FIRST_LOAD)
    expect(read()).toMatchObject({ isError: false, isFetching: true })
    await respond()
    const loaded = read()
    expect(loaded).toMatchObject({ isError: false, isFetched: true, isFetching: false })
    // Rows are needed here; with an empty list the last comparison couldn't show that a refresh
    // keeps them.
    expect(loaded.rows).not.toHaveLength(0)

    drop(list.path)
    await load(REFRESH)
    // Compares the whole snapshot: the rows, page number and hasMore stay, the spinner is off
    // again, and only the error is new.
    expect(read()).toEqual({ ...loaded, isError: true })
  },
)

test.each(Object.entries(pagedLists))(
  '%s: a failed page is not skipped, and a finished list stays finished after a failed refresh',
  async (_, list) => {
    const { load, read } = await start(list)
    await load(FIRST_LOAD)
    const firstPage = read()

    refuse(list.path)
    await load(nextPage(2))
    // The page number has to stay at the last page that arrived. If it moved on to 2, the next
    // scroll would ask for page 3 and the rows between would never appear.
    expect(read()).toEqual({ ...firstPage, isError: true })

    // Begins with page 2 again, which now succeeds, as the refusal was used up by one request.
    // With 25 rows, pages 2 and 3 bring the count from 10 to 20 and 25, and hasMore then ends the
    // loop. A list that never finishes stops after page 99 and fails the next check instead of
    // hanging.
    for (let pageNo = 2; read().hasMore && pageNo < MAX_PAGES; pageNo++) await load(nextPage(pageNo))
    const finished = read()
    expect(finished.hasMore).toBe(false)
    // A list that fits on its first page has nothing to append, so growth is expected only where
    // more was announced.
    if (firstPage.hasMore) expect(finished.rows.length).toBeGreaterThan(firstPage.rows.length)

    drop(list.path)
    await load(REFRESH)
    // A failed refresh asked for page 1, but the list must stay at its last page with hasMore
    // false, or it would start loading pages that it already has.
    expect(read()).toEqual({ ...finished, isError: true })
  },
)

// Pairs a list with a request that the same kind of action sends for another tab, type or id. Both
// go to one worker, which has to keep them apart by that key.
test.each([
  ['coin records', Actions.asset.fetchCoinRecords(1, 'Q_PAY')],
  ['cash records', Actions.cash.fetchCashRecords({ pageNo: 1, queryType: 'Q_WITHDRAW' })],
  ['coupons', Actions.my.fetchMyCoupon({ pageNum: 1, state: 'VALID' })],
  ['messages', Actions.message.fetchDataList({ pageNo: 1, type: 'service' })],
  ['waiting questions', Actions.masterHandler.fetchAnswerList({ queryType: 'answerRecord' })],
  ['advisers', Actions.masterList.fetchMasterList({ pageNo: 1, tagId: 2 })],
  ['articles', Actions.article.fetchArticleList({ pageNo: 1, sceneId: 3 })],
  ['comments', Actions.comment.fetchCommentList({ pageNo: 1, commentType: 'TOPIC', outerId: 1 })],
  ['search results', Actions.search.fetchSearchResult({ page: 1, type: 'news', keyword: KEYWORD })],
  ['domestic insurance', Actions.product.fetchDomesticInsureList({ pageNo: 1, insureType: 'LIFE' })],
] as const)('%s: a request for another tab neither cancels the first nor ends its spinner', async (name, otherTab) => {
  const list = pagedLists[name]
  const { load, read, dispatch } = await start(list)
  const respond = hold(list.path)
  await load(FIRST_LOAD)
  await dispatch(otherTab)
  // The other tab's request has been sent while the first is still held. A shared flag could have
  // been switched off by its answer, and a shared worker would have dropped the first request.
  expect(read().isFetching).toBe(true)
  await respond()
  // The first response still arrives and is stored, which it wouldn't be if the second request had
  // cancelled it.
  expect(read()).toMatchObject({ isFetching: false, isFetched: true })
})

// The opposite of a failed refresh, which keeps the rows. These lists don't keep separate rows for
// each filter, so after a failed first load the old ones could pass for results of the new filter.
test.each(['client search', 'overseas insurance', 'insurance chooser', 'domestic insurance', 'properties'] as const)(
  '%s: a failed first load drops the rows, which may be those of another filter',
  async (name) => {
    const list = pagedLists[name]
    const { load, read } = await start(list)
    await load(FIRST_LOAD)
    drop(list.path)
    await load(FIRST_LOAD)
    // hasMore is dropped with the rows, because it described the list that is gone.
    expect(read()).toMatchObject({ rows: [], isError: true, hasMore: undefined })
  },
)

test('the products that the shop homepage loads show their error too', async () => {
  const { dispatch, state } = await startStore({ as: 'adviser' })
  // Only the products fail, not the homepage's own request, so the error has to land on the
  // product list and not on the homepage.
  drop('shop/product_list')
  await dispatch(Actions.shop.fetchShopHomepage({ typeId: 'all' }))
  expect(state().shop.productList.all?.isError).toBe(true)
})

// Started without a person, so the store belongs to a guest. Both lists must leave their loading
// state although no rows can come.
test('a guest who is asked to sign in is not left waiting for a personal list', async () => {
  const { dispatch, state } = await startStore()
  refuse('follow/my_follow', 1000002)
  refuse('act/user_winning_records', 1000002)
  await dispatch(Actions.my.fetchMyFollow({ page: 1 }), Actions.welfare.fetchMyRecords({ pageNo: 1 }))
  // The two slices settle in different ways: the follows end with an error, while the winnings
  // count as fetched with no rows.
  expect(state()).toMatchObject({ myFollow: { isError: true }, welfare: { isFetched: true, userRecords: [] } })
})
