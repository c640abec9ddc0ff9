// In Android builds of the channel "uat", a developer chooses the back end before the first request goes out.
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useBackPress } from '@/overlays/backPress'
import { showAlert } from '@/overlays/Dialog'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { Loading } from '@/overlays/Loading'
import { CUpdate, type UpdateResult } from '@/platform/CUpdate'
import { restartApp } from '@/platform/lifecycle'
import { quietly } from '@/platform/quietly'
import { storage } from '@/platform/storage'
import { Actions } from '@/store/actions'
import { forgetSessionKey } from '@/store/sessionKey'
import { getStore } from '@/store/store'
import { builtInEnvironments, type Environment, type EnvironmentSection } from './environments'
import { UP_TO_DATE, updateUrlOf, VERIFIED } from './hotUpdate'

const STORAGE_KEY = '__devCurrentEnv__'
const OTHER_ERROR = 300

const errorTexts: Record<number, string> = {
  201: 'error:下载失败',
  202: 'error:更新接口响应retData为空',
  203: 'error:文件MD5校验失败',
  204: 'error:bundle文件MD5校验失败',
  205: 'error:asset文件MD5校验失败',
  300: 'error:其他错误',
}

const packageTexts: Record<number, string> = { 1: '全量包', 2: '增量包' }

let gate: Promise<void> | undefined

/** Resolves once the running bundle is the chosen environment's. The first call opens the picker. */
export const envReady = () => (gate ??= new Promise((envResolve) => EnvList.show({ envResolve })))

async function readSections(): Promise<EnvironmentSection[]> {
  try {
    const last: Environment = JSON.parse((await storage.getItem(STORAGE_KEY)) ?? '')
    return last.host ? [{ title: '最近使用', rows: [[last]] }, ...builtInEnvironments] : builtInEnvironments
  } catch {
    return builtInEnvironments
  }
}

async function fetchBundle(host: string) {
  const result = await CUpdate.update?.(updateUrlOf(host))
  if (result?.code === VERIFIED) await CUpdate.applyBundle?.()
  return result
}

/** Wipes what the last environment left on the phone, and installs the chosen one's bundle for the next start. */
async function switchTo({ host }: Environment): Promise<UpdateResult> {
  const overlay = Loading.show()
  await Promise.all([quietly(() => storage.clear()), forgetSessionKey()])
  const result = await fetchBundle(host).catch(() => undefined)
  Loading.hide(overlay)
  return result ?? { code: OTHER_ERROR }
}

function EnvPicker({ envResolve, removeComponent }: LayerProps & { envResolve(): void }) {
  const [sections, setSections] = useState<EnvironmentSection[]>()

  useBackPress()
  useEffect(() => void readSections().then(setSections), [])

  async function choose(environment: Environment) {
    const result = await switchTo(environment)
    if (result.code !== VERIFIED && result.code !== UP_TO_DATE) {
      const details = JSON.stringify({ ...result, successType: packageTexts[result.successType ?? 0] ?? '' })
      return showAlert(details, '关闭', errorTexts[result.code] ?? errorTexts[OTHER_ERROR])
    }

    await storage
      .setItem(STORAGE_KEY, JSON.stringify(environment))
      .catch((error: Error) => void showAlert(`设置当前环境失败: ${error.message}`, '关闭'))
    removeComponent()

    if (result.code === UP_TO_DATE) {
      // There is no restart, so the session would live on in memory.
      getStore()?.dispatch(Actions.user.clear())
      return envResolve()
    }
    await showAlert('立即重启APP加载最新版本', '重启', '更新成功')
    restartApp()
  }

  if (!sections) return null
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.sections}>
      {sections.map(({ title, rows }) => (
        <View key={title} style={styles.section}>
          <Text style={styles.title}>{title}</Text>
          {rows.map((row, index) => (
            <View key={index} style={styles.row}>
              {row.map((environment) => (
                <Touchable key={environment.host} style={styles.button} onPress={() => choose(environment)}>
                  <Text style={styles.name}>{environment.name}</Text>
                </Touchable>
              ))}
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  )
}

const EnvList = FixedComponent(EnvPicker)

const styles = StyleSheet.create({
  page: { backgroundColor: '#595959' },
  sections: { gap: '44px', padding: '30px', paddingTop: STATUSBAR_HEIGHT + 20 },
  section: { gap: '18px' },
  title: { fontSize: '32px', fontWeight: '600', color: Color._fff },
  row: { flexDirection: 'row', gap: '18px' },
  button: {
    width: '159px',
    height: '72px',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Color._fff_45,
    borderRadius: '8px',
  },
  name: { fontSize: '28px', color: Color._fff },
})
