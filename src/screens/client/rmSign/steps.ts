import { EStepKey, type StepKey } from '@/slices/rmSign'

/** The numbered headers of the signing screen. The first stands for two steps. */
export const ESignSteps = [
  { title: '身份验证', key: EStepKey.id_auth + EStepKey.wx_bind },
  { title: '人脸核验', key: EStepKey.face },
  { title: '选择协作专家', key: EStepKey.choice },
  { title: '协议签约', key: EStepKey.signed },
] as const

/** The index of the current header; -1 before the first and after the last. */
export const headerIndexOf = (stepKey: StepKey) => ESignSteps.findIndex(({ key }) => key.includes(stepKey))
