import { expect, test } from '@playwright/test'
import { existsSync, readdirSync, readFileSync } from 'node:fs'

/** Where a package has its compiled half. `package.json` names those that are compiled from their sources instead. */
const compiled = { ios: 'prebuilds', android: 'local-maven-repo' } as const

for (const os of ['ios', 'android'] as const) {
  test(`no patch is lost on ${os}, because what it changes comes compiled`, () => {
    const patches = readdirSync('patches').map((file) => readFileSync(`patches/${file}`, 'utf8'))
    const changed = [...patches.join().matchAll(new RegExp(`^\\+{3} b/node_modules/(.+?)/${os}/`, 'gm'))]
    const names = new Set(
      changed.map(([, name]) => name).filter((name) => existsSync(`node_modules/${name}/${compiled[os]}`)),
    )

    const { expo } = JSON.parse(readFileSync('package.json', 'utf8'))
    expect(names.size).toBeGreaterThan(0)
    expect(expo.autolinking[os].buildFromSource).toEqual(expect.arrayContaining([...names]))
  })
}
