// Who `/app/?as=…` can be. The stand-in back end has their full records, and knows `preview-<name>` as their session.
const people: Record<string, object> = {
  adviser: { uid: '10001', isLCS: true },
  promoter: { uid: '10002', isLCS: true, roleList: ['RM'] },
  expert: { uid: '10003', isLCS: true, isMaster: true, roleList: ['AR_FUND'] },
  client: { uid: '10004' },
  staff: { uid: '10005', isCheckRole: true },
}

function storedSlices(): Record<string, string> {
  try {
    return { ...JSON.parse(localStorage.getItem('persist:root') ?? '{}') }
  } catch {
    return {}
  }
}

/** Leaves the storage as an earlier launch would have, at which the person accepted the agreements and signed in. */
export function signInSamplePerson(name: string | null) {
  if (!name || !Object.hasOwn(people, name)) return
  const stored = storedSlices()
  const app = {
    splash: {},
    ...JSON.parse(stored.app ?? '{}'),
    launched: true,
    needShowPolicy: false,
    ifa_registerVer: '1.0',
    ifa_privacyVer: '1.0',
  }
  const user = { roleList: [], channelList: [], ...people[name] }
  const slices = { ...stored, app: JSON.stringify(app), user: JSON.stringify(user) }
  localStorage.setItem('persist:root', JSON.stringify(slices))
  sessionStorage.setItem('skey', `preview-${name}`)
}
