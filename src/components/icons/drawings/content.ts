/*
 * Maps icon names to drawings that are made once, when the module loads, mostly by giving one
 * glyph an ink. State is shown by choosing another name: an editor button has a dark drawing and,
 * where it needs them, a blue one for active or a silver one for disabled. Both variants go
 * through the same helper with the same glyph, so swapping them changes the colour and not the
 * size or position. Likes work differently, since `like` and `liked` change from an outlined glyph
 * to a filled one as well as in colour. The code that shows an icon has to pick the right name;
 * nothing here holds state.
 */
import { chevronLeft, closedEye, ellipsis, hash, padded, plus, sunrise, type Glyph } from '../glyphs'
import { mdi } from '../glyphs.generated'
import { cornerMark, onDisc, tag } from '../motifs'
import { blue, dark, gold, grey, mist, orange, red, sand, silver, slate, white, yellow } from '../palette'
import { plain } from '../parts'

/** A button of the editor's toolbar. */
const tool = (glyph: Glyph, ink = dark) => plain(padded(glyph, 30), ink)
/**
 * Gives the ten `community_label` icons one look, a gold glyph on a sand disc, so that they read
 * as a set and can be recoloured in this one place. No glyph size is passed, unlike `article_add`,
 * which asks for 20, so these labels follow the default of `onDisc` and change with it. A new
 * label should go through here as well, or it will drift from the others when the colours change.
 */
const trade = (glyph: Glyph) => onDisc(glyph, sand, gold)

/** Articles and their editor, posters, topics, the community, and the messages about them. */
export const contentIcons = {
  articleDelete: plain(mdi.trashCanOutline, grey),
  articleOption: plain(ellipsis, grey),
  comment: plain(mdi.messageProcessingOutline, slate),
  cover: plain(mdi.imageOutline, silver),
  like: plain(mdi.thumbUpOutline, slate),
  liked: plain(mdi.thumbUp, gold),
  message: plain(mdi.messageProcessingOutline),
  messageWhite: plain(mdi.messageProcessingOutline, white),
  poster_hide: plain(closedEye),
  poster_show: plain(mdi.eyeOutline),
  star: plain(mdi.star, yellow),

  article_activeBold: tool(mdi.formatBold, blue),
  article_activeBulletList: tool(mdi.formatListBulleted, blue),
  article_activeItalic: tool(mdi.formatItalic, blue),
  article_activeOrderList: tool(mdi.formatListNumbered, blue),
  article_add: onDisc(plus, mist, grey, 20),
  article_back: plain(chevronLeft),
  article_bold: tool(mdi.formatBold),
  article_bulletList: tool(mdi.formatListBulleted),
  article_editOpinion: plain(mdi.squareEditOutline),
  article_import: plain(mdi.plusCircleOutline),
  article_insertImage: tool(mdi.imageOutline),
  article_italic: tool(mdi.formatItalic),
  article_link: tool(mdi.linkVariant),
  article_menuImport: plain(mdi.trayArrowDown, white),
  article_menuPublish: plain(mdi.squareEditOutline, white),
  article_orderList: tool(mdi.formatListNumbered),
  article_redo: tool(mdi.redo),
  article_redoDisable: tool(mdi.redo, silver),
  article_selected: cornerMark(gold),
  article_undo: tool(mdi.undo),
  article_undoDisable: tool(mdi.undo, silver),

  relativeTopic: plain(hash, white),
  topic_blueSmile: plain(mdi.emoticonHappyOutline, blue),
  topic_greySmile: plain(mdi.emoticonHappyOutline, grey),
  topic_hotReplyTag: tag('热评', 56, orange),
  topic_redSmile: plain(mdi.emoticonHappyOutline, red),
  topic_relative: plain(hash, blue),
  topic_say: plain(mdi.pencilOutline, white),
  topic_smile: plain(mdi.emoticonHappyOutline),
  topic_topicIcon: onDisc(hash, dark),

  community_assist: plain(mdi.thumbUpOutline, grey),
  community_comment: plain(mdi.messageProcessingOutline, grey),
  community_hasAssist: plain(mdi.thumbUp, gold),
  community_labelAsset: trade(mdi.chartPie),
  community_labelBank: trade(mdi.bankOutline),
  community_labelBroker: trade(mdi.chartLine),
  community_labelEstate: trade(mdi.homeCityOutline),
  community_labelFund: trade(mdi.sproutOutline),
  community_labelInsurance: trade(mdi.shieldCheckOutline),
  community_labelInvestment: trade(mdi.briefcaseOutline),
  community_labelLoan: trade(mdi.handCoinOutline),
  community_labelOther: trade(mdi.viewGridOutline),
  community_labelTrust: trade(mdi.safeSquareOutline),
  community_tag: plain(mdi.tag, gold),

  message_article: plain(mdi.fileDocumentOutline, gold),
  message_bc: plain(mdi.schoolOutline, gold),
  message_community: plain(mdi.accountMultipleOutline, gold),
  message_course: plain(mdi.playBoxOutline, gold),
  message_info: plain(mdi.informationOutline, gold),
  message_mp: plain(sunrise, gold),
  message_mr: plain(mdi.chartLine, gold),
  message_qa: plain(mdi.forumOutline, gold),
  message_question: plain(mdi.helpCircleOutline, gold),
  message_tip: plain(mdi.bellOffOutline, orange),
  message_topic: plain(hash, blue),
}
