/*
 * Shows the invitation rules as a plain scrolling list on a black screen header. The list hook
 * calls requestRules, which hands over all paragraphs at once as a single page, so there is
 * nothing further to load.
 */
import { execApi, mainApi } from '@/api/client'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { usePagedRows } from '@/components/lists/usePagedRows'
import { Text } from '@/components/Text'
import { ruleStyles } from '@/screens/activity/ruleStyles'

async function requestRules() {
  const data = await execApi(mainApi.user.invite_rule)
  // A falsy answer is passed on unchanged, so that missing data is not mistaken for an empty set
  // of rules.
  return data && { rows: data.RuleList, hasMore: false }
}

export default function InviteRule() {
  const rules = usePagedRows(requestRules)

  useHeader({ background: Color.black, tint: Color._fff, barStyle: 'light-content' })

  return (
    <BaseListComponent
      {...rules}
      pullToRefresh={false}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <Text style={ruleStyles.paragraph}>{String(item)}</Text>}
      ListEmptyComponent={null}
      ListFooterComponent={null}
      style={ruleStyles.page}
      contentContainerStyle={ruleStyles.content}
    />
  )
}
