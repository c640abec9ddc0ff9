/*
 * Manages the certificates on the user's card, starting from the list in the route and picking new
 * ones from choices fetched into the store. Adding and deleting both end in save, which shows the
 * new list first, sends it as a whole and puts the old one back if that fails. The screen stays
 * open throughout, so several changes can follow one another.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import type { Certificate } from '@/api/answers/adviser'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { PickerPopup } from '@/components/popups/PickerPopup'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { ScreenProps } from '@/navigation/routes'
import { confirm } from '@/overlays/confirm'
import { Toast } from '@/overlays/Toast'
import { CertificatePicture } from '@/screens/master/CertificatePictures'
import { isSameId } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { AddEntryCell } from './AddEntryCell'

/**
 * Used for the first load and for the retry button, so both make the same request.
 */
const fetchChoices = () => Actions.masterCard.fetchPecList({ refresh: true })

/** Adds and deletes the card's certificates. Each change sends the whole list. */
export default function PecEdit({ route }: ScreenProps<'PecEdit'>) {
  const uid = useStore(({ user }) => user.uid)
  const choices = useStore(({ masterCard }) => masterCard.pecList)
  const hasFailed = useStore(({ masterCard }) => masterCard.pecListPaging?.isError)
  const dispatch = useDispatch()
  // The route's list is just the starting point; later changes live in this state and are not read
  // back from the store.
  const [added, setAdded] = useState(rowsOf(route.params.pec))

  useHeader({ background: Color.card })
  useEffect(() => {
    dispatch(fetchChoices())
  }, [dispatch])

  // Compares ids and not objects, because the choices come from the store while the added ones may
  // come from the route.
  const isAdded = ({ selectId }: Certificate) => added.some((other) => isSameId(other.selectId, selectId))
  // Leaves out what the card already has. When nothing remains, or the choices have not arrived,
  // the cell for adding is hidden.
  const remaining = rowsOf(choices).filter((choice) => !isAdded(choice))

  // The "added" used for the restore is the list of the render that started this save, so it is
  // still the old one although setAdded has run. With A on the card and B chosen, A and B show at
  // once; if the save fails, A alone is back.
  async function save(pec: readonly Certificate[], deleteType?: 'PEC_DELETE') {
    setAdded(pec)
    const isSaved = await dispatchAndWait(Actions.masterObj.masterBaseEdit({ uid, baseInfo: { uid, pec }, deleteType }))
    if (!isSaved) setAdded(added)
  }

  // The new certificate goes to the end of the list. One that is already there is answered with a
  // message, and nothing is sent.
  const add = (choice: Certificate) =>
    isAdded(choice) ? Toast.show({ message: '请勿重复添加' }) : save([...added, choice])

  async function remove(certificate: Certificate) {
    // Comparing by reference is enough here, because the certificate passed in is an element of
    // this same list.
    const rest = added.filter((other) => other !== certificate)
    // Until the user confirms, neither the shown list nor the store is touched.
    if (await confirm({ title: '确认删除吗？' })) await save(rest, 'PEC_DELETE')
  }

  // The error appears only while there are no choices at all; if a refresh fails with choices
  // already loaded, those stay usable. The certificates already added are listed in either case.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {remaining.length > 0 && (
        <AddEntryCell
          title="添加新证书"
          desc="完善证书让客户更好了解你的专业"
          cellStyle={styles.addCell}
          onAddPress={() => PickerPopup.show({ list: remaining, onComplete: add })}
        />
      )}
      {!choices && hasFailed && <ErrorState onRetry={() => dispatch(fetchChoices())} />}
      <Text role="heading" style={styles.heading}>
        已添加的证书
      </Text>
      {added.map((certificate) => (
        <CertificateRow
          key={certificate.selectId}
          certificate={certificate}
          onDeletePress={() => remove(certificate)}
        />
      ))}
    </ScrollView>
  )
}

/**
 * The label carries the certificate's name, so a screen reader can tell the delete buttons of
 * several rows apart.
 */
function CertificateRow({ certificate, onDeletePress }: { certificate: Certificate; onDeletePress(): void }) {
  return (
    <View style={styles.row}>
      <CertificatePicture {...certificate} />
      <Touchable aria-label={`删除${certificate.selectName}`} style={styles.delete} onPress={onDeletePress}>
        <Text style={styles.deleteText}>删除</Text>
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: Color.card },
  content: { paddingHorizontal: '30px', paddingBottom: BOTTOM_INSET },
  addCell: { marginTop: '54px' },
  heading: { marginTop: '60px', marginBottom: '54px', fontSize: '30px', fontWeight: '600', color: Color.descTextColor },
  row: {
    height: '246px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: '30px',
    paddingLeft: '30px',
    borderRadius: '24px',
    backgroundColor: '#FCFCFC',
  },
  delete: { padding: '42px' },
  deleteText: { fontSize: '24px', textDecorationLine: 'underline', color: Color.defaultTextColor },
})
