import { useState } from 'react'
import { useHeader } from '@/components/headers/useHeader'
import { SignInFirst } from '@/components/states/SignInFirst'
import { NavigationService } from '@/navigation/NavigationService'
import { useStore } from '@/store/hooks'
import { GoldButton } from './posts/GoldButton'
import { Invitation } from './posts/Invitation'
import { PostList } from './posts/PostList'

/** The user's own posts in the community. */
export default function MyCommunity() {
  const uid = useStore(({ user }) => user.uid)
  const hasPosts = useStore(({ community }) => Boolean(community.mycommunityList.list?.length))
  const [listKey, setListKey] = useState(0)

  // A new list starts at the top, where a new post is.
  const reload = () => setListKey((key) => key + 1)

  const write = () => NavigationService.navigate('AddCommunity', { onSuccess: reload })
  useHeader({ background: '#F9F9F9', right: hasPosts && <GoldButton text="写一写" size="small" onPress={write} /> })

  if (!uid) return <SignInFirst />

  const invitation = (
    <Invitation
      text="金融圈秘密情感匿名社区，每个主题会为你生成一个匿名昵称。无论是否相识，在此可以畅所欲言。"
      buttonText="立即前往"
      onPress={() => NavigationService.navigate('CommunityIndex', { callBack: reload })}
    />
  )
  return <PostList key={listKey} name="mycommunityList" ListEmptyComponent={invitation} />
}
