import { useHeader } from '@/components/headers/useHeader'
import { SignInFirst } from '@/components/states/SignInFirst'
import { TabView } from '@/components/tabs/TabView'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { useStore } from '@/store/hooks'
import { CommentPraise } from './CommentPraise'
import { CustomTabBarWithRedDot } from './CustomTabBarWithRedDot'
import { SystemMessage } from './SystemMessage'

const tabs = ['系统消息', '评论与赞']

export default function MessageCenter({ route }: ScreenProps<'MessageCenter'>) {
  const visit = useVisit(route.params)
  // Pushes name the second tab as 1 or as 2.
  const initialPage = [1, 2].includes(numberParam(route.params.initialPage) ?? 0) ? 1 : 0
  const uid = useStore(({ user }) => user.uid)
  const redDot = useStore(({ message }) => message.redDot)

  useHeader({ right: { title: '设置', onPress: () => NavigationService.navigate('MessageSetting') } })

  if (!uid) return <SignInFirst />
  return (
    <TabView
      key={`${uid}/${visit}`}
      tabs={tabs}
      initialPage={initialPage}
      renderTabBar={(bar) => <CustomTabBarWithRedDot {...bar} redDots={[redDot.SYSTEM, redDot.COMMENT_LIKE]} />}
      renderPage={(index) => (index === 0 ? <SystemMessage /> : <CommentPraise />)}
    />
  )
}
