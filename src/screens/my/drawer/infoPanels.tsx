// The two bottom sheets of the drawer's menu.
import { ImageBackground } from 'expo-image'
import { View } from 'react-native'
import type { IdentityCheck } from '@/api/answers/rmSign'
import authInfoBg from '@/assets/my/authInfoBg.png'
import { Arrow } from '@/components/Arrow'
import { Color } from '@/components/Color'
import { Avatar } from '@/components/pictures/Avatar'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { ESignResult, type Expert } from '@/slices/rmSign'

/**
 * This has to stay a function: styles is a const further down, and reading it while the module
 * loads would throw. By the time a sheet is opened it has been set.
 */
const sheetOptions = () => ({
  style: styles.sheet,
  headerStyle: styles.grey,
  pageStyle: styles.grey,
  enableOverlayClose: true,
  enableKeyboardAvoid: false,
})

/**
 * The object given as initRouteParams is what the page reads from nav.params. It is the page's one
 * source of data, as the page does not read the store.
 */
export const showCollaboratingExpert = (expert: Expert) =>
  PopupPanel.show({ ...sheetOptions(), routes: { CollaboratingExpertPage }, initRouteParams: expert })

/**
 * The sheet shows the identity without looking at its status. The choice is made by the caller:
 * MyMenuRows comes here when isEnum is 'ONE'.
 */
export const showAuthInfo = (authInfo: IdentityCheck) =>
  PopupPanel.show({ ...sheetOptions(), routes: { AuthInfoPage }, initRouteParams: authInfo })

/**
 * The field bound steers three things together: whether the link can be pressed, its wording and
 * its colour. A role without FUND, or no role at all, reads as an insurance expert.
 */
function CollaboratingExpertPage({ nav }: PanelPageProps<Expert>) {
  const { avatar, nickname, ifaRoleEnum, bound } = nav.params

  // Runs only while bound is falsy, since the link is disabled otherwise. The sheet is told to
  // close before the screen opens, so that it does not stay behind over SignResult.
  function openExpertCode() {
    nav.close()
    NavigationService.navigate('SignResult', { result: ESignResult.none })
  }

  return (
    <>
      <View style={styles.expert}>
        <Avatar imgUri={avatar} avatarSize="104px" />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.expertName}>
            {nickname}
          </Text>
          <Text style={styles.note}>{ifaRoleEnum?.includes('FUND') ? '基金专家' : '保险专家'}</Text>
        </View>
        <Touchable disabled={bound} hitSlop={slop(20)} style={styles.link} onPress={openExpertCode}>
          <Text style={[styles.note, !bound && styles.missing]}>{bound ? '已添加微信' : '未添加微信'}</Text>
          <Arrow />
        </Touchable>
      </View>
      <Text style={[styles.note, styles.promise]}>协作专家将负责出单转化的全部工作，极大提升出单成功率</Text>
    </>
  )
}
// Set on the component itself while the module loads, and therefore in place before a sheet can be
// shown.
CollaboratingExpertPage.navOptions = { title: '与我协作的专家' }

/**
 * Prints the name and number just as they come in the params. No digits are hidden here, so
 * whatever idCardNoHiddenFour holds is what appears.
 */
function AuthInfoPage({ nav }: PanelPageProps<IdentityCheck>) {
  return (
    <ImageBackground source={authInfoBg} style={styles.identity}>
      <Text numberOfLines={1} style={styles.realName}>
        {nav.params.name}
      </Text>
      <Text style={styles.idNumber}>{nav.params.idCardNoHiddenFour}</Text>
    </ImageBackground>
  )
}
AuthInfoPage.navOptions = { title: '认证信息' }

/**
 * The sheet has a fixed height, so longer content does not make it grow. In the expert's link,
 * missing stands after note in the style array, and its colour therefore wins while the size of
 * note remains.
 */
const styles = StyleSheet.create({
  sheet: { height: '712px', backgroundColor: Color.page },
  grey: { backgroundColor: Color.page },

  expert: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: '30px',
    paddingVertical: '40px',
    paddingLeft: '30px',
    paddingRight: '14px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
  texts: { flex: 1, gap: '8px', marginHorizontal: '24px' },
  expertName: { fontSize: '34px', fontWeight: 'bold', color: Color._000_85 },
  link: { flexDirection: 'row', alignItems: 'center' },
  note: { fontSize: '24px', color: Color._000_45 },
  missing: { color: Color._fe7849 },
  promise: { marginHorizontal: '30px', textAlign: 'center' },

  identity: { height: '280px', justifyContent: 'center', gap: '20px', margin: '30px', paddingHorizontal: '48px' },
  realName: { fontSize: '48px', fontWeight: '600', color: Color._fff },
  idNumber: { fontSize: '30px', letterSpacing: 1, color: Color._fff_85 },
})
