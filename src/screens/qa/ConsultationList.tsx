/*
 * Shows a paged ranking of consultation services, each row with its adviser and a button. The list
 * component asks for pages through fetchData, the action brings them into the store, and the rows
 * are drawn from there. Both the row and its button open the detail screen, which gets only the
 * service's id and loads the rest itself.
 */
import { memo } from 'react'
import { Pressable, View } from 'react-native'
import type { Consultation } from '@/api/answers/consultation'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { useHeader } from '@/components/headers/useHeader'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { blueHeader } from '@/features/questions/orders/blueHeader'
import { CardGap } from '@/features/questions/orders/OrderList'
import { NavigationService } from '@/navigation/NavigationService'
import { PAGE_SIZE } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

/** The most booked consultation services of all advisers. */
export default function ConsultationList() {
  const list = useStore((state) => state.home.recommend?.consultAll)
  const dispatch = useDispatch()

  useHeader(blueHeader)

  // Unlike ConsultRegion, this screen starts no request of its own and does not turn autoLoad off,
  // so the first page is left to the list component.
  return (
    <BaseListComponent
      dataList={list?.getHotFrontList}
      paging={list}
      fetchData={(load) => dispatch(Actions.home.fetchConsultList({ ...load, pageSize: PAGE_SIZE }))}
      // The ranking may shift between two pages, and bring a service twice.
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <ConsultationItem service={item} />}
      ItemSeparatorComponent={CardGap}
      emptyText="暂无咨询"
      contentContainerStyle={styles.list}
    />
  )
}

/**
 * Memoised by shallow comparison, so a row is drawn again only when its service is a different
 * object. A change to a service must therefore replace the object, not modify it.
 */
const ConsultationItem = memo(function ConsultationItem({ service }: { service: Consultation }) {
  // The adviser's name and picture lie directly on the service here, whereas ConsultationDetail
  // reads them from masterDetail.
  const { consultId, title, name, officePic, peopleNum, briefIntro } = service
  // Shared by the row and the button. The button handles its own press, so the row does not open
  // the service a second time.
  const open = () => NavigationService.navigate('ConsultationDetail', { consultId })

  // The outer Pressable is hidden from assistive technology and from the tab order, which leaves
  // the button as the one control to reach. Otherwise the row would merge its contents into a
  // single element. The title loses its line breaks because it has just one line to fit in. A
  // count of 0 or none removes the dot along with the text.
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.row} onPress={open}>
      {/* Takes the press, so that it does not open the service. */}
      <Pressable accessible={false} tabIndex={-1}>
        <Avatar imgUri={officePic} avatarSize="120px" tagSize="28px" type={MASTER} />
      </Pressable>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {withoutLineBreaks(title)}
        </Text>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {Boolean(peopleNum) && (
            <>
              <View style={styles.dot} />
              <Text style={styles.note}>{peopleNum}次聊过</Text>
            </>
          )}
        </View>
        <Text numberOfLines={1} style={styles.note}>
          {briefIntro}
        </Text>
      </View>
      <BlockButton text="咨询TA" btnCellStyle={styles.button} btnTextStyle={styles.buttonText} onPress={open} />
    </Pressable>
  )
})

/**
 * In the line with the adviser's name, the name may shrink and the count may not, so a long name
 * is cut and the count stays whole. The button's radius of 28px is half its height, which makes
 * the ends round.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_INSET },
  row: { flexDirection: 'row', alignItems: 'center', gap: '24px', padding: '30px', backgroundColor: Color.card },
  texts: { flex: 1, gap: '8px' },
  title: { fontSize: '30px', fontWeight: '500', color: Color.defaultTextColor },
  line: { flexDirection: 'row', alignItems: 'center', gap: '12px' },
  name: { flexShrink: 1, fontSize: '24px', color: Color.descTextColor },
  dot: { width: '6px', height: '6px', borderRadius: '3px', backgroundColor: Color.disabled },
  note: { flexShrink: 0, fontSize: '22px', color: Color.lightTextColor },
  button: {
    width: '139px',
    height: '56px',
    borderWidth: '2px',
    borderRadius: '28px',
    borderColor: Color.themeColor,
    backgroundColor: Color.card,
  },
  buttonText: { fontSize: '24px', color: Color.themeColor },
})
