/*
 * Loads the user's saved investment profile and lets them edit and submit it. The page component
 * handles the states without a form: signed out, loading and failed. Once the answers are there,
 * `ProfileForm` takes a copy with gaps filled by `formOf`, and each field writes its change into
 * that copy. A fingerprint of the copy against the stored answers tells the leave guard whether
 * there is unsaved work.
 */
import { Image } from 'expo-image'
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import type { Kyc } from '@/api/answers/user'
import safety from '@/assets/my/safety.png'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { hasEmoji } from '@/components/format/emojiPattern'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import {
  EAvailableAsset,
  EInvestedType,
  EKycGender,
  EYearlyIncome,
  INVESTED_TYPE_UNSET,
} from '@/features/questions/investorProfile'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { MultipleChoice, SingleChoice } from './ProfileChoices'

/**
 * Covers the two genders that `formOf` can yield; another stored value, such as OTHER, becomes
 * MALE.
 */
const genderIcons = { MALE: 'male', FEMALE: 'female' } as const

/** An unset choice starts on its first option. */
const formOf = ({ name, gender, income, invested, availableAsset }: Kyc): Required<Kyc> => ({
  name: name ?? '',
  gender: gender === 'FEMALE' ? gender : 'MALE',
  income: income && income in EYearlyIncome ? income : 'YEARLY_INCOME_50K',
  invested: rowsOf(invested),
  availableAsset: availableAsset && availableAsset in EAvailableAsset ? availableAsset : 'AVAILABLE_ASSET_100K',
})

/** For a user who has never saved a profile. It equals the untouched form, which thus closes without a question. */
const BLANK_FORM = formOf({})

/** Equal for two profiles that say the same. */
const fingerprintOf = ({ name, gender, income, invested, availableAsset }: Kyc) =>
  JSON.stringify([name, gender, income, invested, availableAsset])

/** The user's investment profile, which only the advisers who serve them get to see. */
export default function CompleteInfo({ route }: Pick<ScreenProps<'CompleteInfo'>, 'route'>) {
  const uid = useStore((state) => state.user.uid)
  const investInfo = useStore((state) => state.user.investInfo)
  const load = () => dispatchAndWait(Actions.user.fetchInvestInfo())
  // Another `uid` loads again, and nothing is requested while signed out.
  const { isLoading, retry } = useLoad([uid], load, { enabled: uid !== '' })

  useHeader({ onBack: () => withoutAsking(() => NavigationService.back(route.key)) })

  if (!uid) return <SignInFirst />
  // Comes before the look at `investInfo`, so that answers already in the store do not start the
  // form: `ProfileForm` copies them once and would miss the fresh ones.
  if (isLoading) return <Waiting />
  // Without the saved answers, the form would show its defaults as if the user had chosen them.
  if (!investInfo) return <ErrorState onRetry={retry} />
  // `investInfo` without `kyc` is a successful load, not an error, so the form opens on its
  // defaults.
  return <ProfileForm stored={investInfo.kyc ?? BLANK_FORM} />
}

function ProfileForm({ stored }: { stored: Kyc }) {
  // `useState` reads this on the first render only. A later `stored` changes what the guard
  // compares with, but not the answers on the screen.
  const [form, setForm] = useState(formOf(stored))
  // Merges into the `form` of the current render. Two calls before the next render would lose the
  // first, so fields that change together belong in one call.
  const change = (fields: Kyc) => setForm({ ...form, ...fields })

  // Compares the filled-in form with the raw answers. A stored 'YEARLY_INCOME_UNSET' becomes
  // 'YEARLY_INCOME_50K' in the form, so the guard is on before the first tap. The order of
  // `invested` counts too.
  useLeaveGuard(fingerprintOf(form) !== fingerprintOf(stored))

  function save() {
    // `formOf` does not replace an unset code in `invested` with a first option, as it does for
    // the other choices. It is taken out here, so an answer with no products picked is sent as an
    // empty list.
    const invested = form.invested.filter((code) => code !== INVESTED_TYPE_UNSET)
    return dispatchAndWait(Actions.user.saveInvestInfo({ ...form, invested }))
  }

  // Taps on the choices work while the keyboard is open, because 'handled' passes them on instead
  // of only closing it. A name with an emoji is refused whole: `change` is not called, and the
  // controlled input returns to the last accepted name. The submit bar stands outside the scroll
  // view and so stays in sight.
  return (
    <>
      <ScrollView keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.notice}>
          <Image source={safety} alt="" style={styles.safety} />
          <Text style={styles.noticeText}>
            以下信息仅当你购买了金牌理财师提供的咨询服务时，对为你服务的金牌理财师展示可见，以帮助其更好的了解你的基本情况并提供更适合你的咨询建议。
            {'\n'}Varnolo平台将严格保护您的隐私信息安全不被泄露。
          </Text>
        </View>
        <Card title="你的姓名">
          <View style={styles.nameRow}>
            <TextInput
              value={form.name}
              maxLength={16}
              placeholder="请输入你的姓名"
              style={styles.name}
              onChangeText={(name) => hasEmoji(name) || change({ name })}
            />
          </View>
          <Text style={styles.title}>性别</Text>
          <SingleChoice
            labels={EKycGender}
            icons={genderIcons}
            selected={form.gender}
            onSelect={(gender) => change({ gender })}
          />
        </Card>
        <Card icon="step1" title="家庭年收入">
          <SingleChoice labels={EYearlyIncome} selected={form.income} onSelect={(income) => change({ income })} />
        </Card>
        <Card icon="step2" title="投资过的产品类别 (可多选)">
          <MultipleChoice
            labels={EInvestedType}
            selected={form.invested}
            onChange={(invested) => change({ invested })}
          />
        </Card>
        <Card icon="step3" title="你当前的可投资金额">
          <SingleChoice
            labels={EAvailableAsset}
            selected={form.availableAsset}
            onSelect={(availableAsset) => change({ availableAsset })}
          />
        </Card>
      </ScrollView>
      <View style={styles.bar}>
        <ThemeButton text="确认提交" buttonWrapStyle={styles.submit} onPress={save} />
      </View>
    </>
  )
}

/**
 * Frames one question. The name card passes no `icon`, and it holds the gender question as well
 * under a second title.
 */
function Card({ icon, title, children }: { icon?: IconName; title: string; children: ReactNode }) {
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <Icon name={icon} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { gap: '24px', padding: '30px' },
  notice: { padding: '24px', borderRadius: '12px', backgroundColor: '#EDF7E7' },
  safety: { position: 'absolute', right: '10px', bottom: '10px', width: '120px', height: '120px' },
  noticeText: { fontSize: '24px', lineHeight: '38px', color: Color.descTextColor },
  card: { gap: '28px', padding: '30px', borderRadius: '12px', backgroundColor: Color.card },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '12px' },
  title: { fontSize: '30px', fontWeight: '600', textAlign: 'center', color: Color.defaultTextColor },
  nameRow: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Color._ddd },
  name: { textAlign: 'center' },
  bar: { paddingBottom: BOTTOM_INSET, backgroundColor: Color.card },
  submit: { marginVertical: '16px', marginHorizontal: '30px' },
})
