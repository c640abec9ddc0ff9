/*
 * Starts a sample purchase for each business type and prints how it ended. A press goes through
 * buy, which checks the session, hands the purchase to PayController and waits for its callback to
 * fill the note above the buttons.
 */
import { useState } from 'react'
import { askToSignIn } from '@/api/feedback'
import { BlockButton } from '@/components/buttons/BlockButton'
import { BusinessType, PayController } from '@/features/pay/PayController'
import { isLogin } from '@/store/session'
import { Sample, Section, Sections } from './Section'

const purchases = [
  { text: '提问', type: BusinessType.question, id: 20001, options: { title: '闲钱怎么安排比较稳妥？', channel: 0 } },
  { text: '偷听', type: BusinessType.interest, id: 2, options: {} },
  { text: '预约咨询', type: BusinessType.service, id: 3, options: { consultDesc: '想梳理一下家里的保单。' } },
  { text: '购买课程', type: BusinessType.course, id: 301, options: {} },
]

const resultNames = { 0: 'success', 1: 'processing', 3: 'isFreeChange' }

export function Payments() {
  const [result, setResult] = useState('')

  // The session check comes first, so no controller is made for a signed-out user. A result code
  // of 1 puts "onResult: processing" in the note, where it stays until another callback replaces
  // it.
  function buy({ type, id, options }: (typeof purchases)[number]) {
    if (!isLogin()) return askToSignIn()
    return new PayController(type, id).checkout(options, (payResult) => setResult(resultNames[payResult]))
  }

  return (
    <Sections>
      <Section title="PayController">
        <Sample note={result && `onResult: ${result}`}>
          {purchases.map((purchase) => (
            <BlockButton key={purchase.text} text={purchase.text} onPress={() => buy(purchase)} />
          ))}
        </Sample>
      </Section>
    </Sections>
  )
}
