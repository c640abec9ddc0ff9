import { useEffect, useEffectEvent, useState } from 'react'
import { useHeader } from '@/components/headers/useHeader'
import { ErrorState } from '@/components/states/ErrorState'
import { Waiting } from '@/components/states/Waiting'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { CommunityGate } from './posts/CommunityGate'
import { GoldButton } from './posts/GoldButton'
import { Invitation } from './posts/Invitation'
import { PostList } from './posts/PostList'
import { SELECT_LABEL_TITLE } from './posts/SelectLabel'
import { useIndustryTag } from './posts/useIndustryTag'

/** The feed of the advisers' anonymous community. */
export default function CommunityIndex({ route }: ScreenProps<'CommunityIndex'>) {
  const onLeave = useEffectEvent(() => functionParam(route.params.callBack)?.())
  useEffect(() => () => onLeave(), [])

  return (
    <CommunityGate>
      <Feed routeKey={route.key} />
    </CommunityGate>
  )
}

function Feed({ routeKey }: { routeKey: string }) {
  const { status, checkAgain } = useIndustryTag(routeKey)
  const [listKey, setListKey] = useState(0)

  // A new list starts at the top, where the new post is.
  const showNewPost = () => setListKey((key) => key + 1)

  const write = () => NavigationService.navigate('AddCommunity', { onSuccess: showNewPost })
  useHeader({
    background: '#F9F9F9',
    right: status === 'bound' && <GoldButton text="写一写" size="small" onPress={write} />,
  })

  if (status === 'checking') return <Waiting />
  if (status === 'failed') return <ErrorState onRetry={checkAgain} />
  if (status === 'missing') return <Invitation text={SELECT_LABEL_TITLE} buttonText="去选择" onPress={checkAgain} />
  return <PostList key={listKey} name="communityList" onEndReachedThreshold={0.2} ListEmptyComponent={null} />
}
