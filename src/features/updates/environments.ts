import { settings } from '@/settings'

/** A back end for developers. Its update endpoint serves a bundle that is built with all of its hosts. */
export interface Environment {
  name: string
  host: string
}

export interface EnvironmentSection {
  title: string
  rows: Environment[][]
}

const section = (title: string, hostPattern: string, rows: string[]): EnvironmentSection => ({
  title,
  rows: rows.map((row) => row.split(' ').map((name) => ({ name, host: hostPattern.replace('{name}', name) }))),
})

export const builtInEnvironments = [
  section('测试环境', settings.testEnvHost, [
    'test test2 test3 test4',
    'test5 test6 test7 test8',
    'test9 aliyun1',
    'yun1 yun5',
  ]),
  section('开发环境', settings.devEnvHost, ['dev dev2 dev3 dev4', 'dev5 dev6 dev7 dev8', 'dev9', 'yun1 yun5']),
  section('预发布', settings.preEnvHost, ['pre1 pre2 pre3 pre4', 'pre5 pre6 pre7 pre8', 'pre9 pre10 pre11 pre12']),
]
