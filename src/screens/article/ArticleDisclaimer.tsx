/*
 * Renders the legal notice below an article, as a heading and one paragraph in the same pale
 * style.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { settings } from '@/settings'

/**
 * Ends in a colon because the address from the settings and the closing words are joined on at
 * render time.
 */
const statement =
  '上述内容出于传递更多信息之目的，文章内容属作者个人观点，不代表该机构及授权机构观点，信息力求但不保证数据的完全准确，如有错漏以该信息所属官方披露平台为准。 内容不构成投资建议，投资者应独立决策并自行承担风险。文章版权归原作者所有，请联系原作者申请授权。如您发现内容存在版权问题，请提交相关链接至邮箱：'

/**
 * The caller's style comes last and so overrides the block's, as ArticleDetail does to remove the
 * bottom margin.
 */
export function ArticleDisclaimer({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.block, style]}>
      <Text style={styles.text}>免责声明</Text>
      <Text style={styles.text}>{`${statement}${settings.copyrightEmail}我们将及时予以处理。`}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginBottom: '50px', padding: '30px', backgroundColor: Color.card },
  text: { fontSize: '24px', lineHeight: '42px', color: '#CCCCCC' },
})
