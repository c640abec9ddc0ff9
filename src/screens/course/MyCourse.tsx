/*
 * Lists the signed-in user's courses and renews the progress shown when the user comes back to the
 * screen. The list asks for its pages through fetchData, while a focus effect sends one more quiet
 * request on each return.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { SignInFirst } from '@/components/states/SignInFirst'
import { StyleSheet } from '@/components/StyleSheet'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { getStore } from '@/store/store'
import { keyExtractor } from './lists/courseLists'
import { MyCourseItem } from './lists/MyCourseItem'

export default function MyCourse() {
  const uid = useStore(({ user }) => user.uid)
  useHeader({ background: Color.card })

  // Another user gets a newly mounted list, with hasLeft false again.
  return uid ? <MyCourseList key={uid} /> : <SignInFirst />
}

function MyCourseList() {
  const myCourse = useStore((state) => state.course.myCourse)
  const dispatch = useDispatch()
  const hasLeft = useRef(false)

  // Back from a course, the progress has changed. The first page is the list's own to load.
  useFocusEffect(
    useCallback(() => {
      // Read from the store at the moment of focus, not from myCourse: as a dependency, myCourse
      // would make a new callback after each load, and the effect would run and fetch again. With
      // page 3 stored it asks for page 3, with nothing stored for page 1.
      const pageNo = getStore()?.getState().course.myCourse?.pageNo ?? 1
      if (hasLeft.current) {
        dispatch(Actions.course.fetchMyCourse({ pageNo, refresh: false, showLoading: false }))
      }
      // Runs when the screen loses focus, so the first focus sends nothing and later ones do.
      return () => void (hasLeft.current = true)
    }, [dispatch]),
  )

  return (
    <BaseListComponent
      dataList={myCourse?.myCourseList}
      paging={myCourse}
      fetchData={(load) => dispatch(Actions.course.fetchMyCourse(load))}
      onEndReachedThreshold={0.2}
      contentContainerStyle={styles.content}
      keyExtractor={keyExtractor}
      renderItem={({ item }) => <MyCourseItem courseId={item} />}
    />
  )
}

const styles = StyleSheet.create({
  content: { paddingTop: '30px' },
})
