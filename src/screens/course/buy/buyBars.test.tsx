/*
 * Runs the same three tests against the course bar and the period bar, so that both treat
 * discounts and pending payments alike. Each row of the table supplies a function that builds its
 * bar from the shared offer plus the changes a test passes in.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ClassBuyBtn } from '@/screens/course/camp/ClassBuyBtn'
import { renderInApp, settle } from '@/testing/app'
import { sentTo } from '@/testing/backEnd'
import { pass } from '@/testing/layers'
import { CourseBuyBtn } from './CourseBuyBtn'
import type { Offer } from './useDiscount'

/**
 * In seconds, as the countdown below shows: END - 50 reads as 00:00:50.
 */
const END = 1_800_000_000
/**
 * Full price 19.9 and discounted price 9.9, so the button's text tells which one is in force.
 */
const offer = { priceE2: 1990, isDiscount: true, discountData: { discountPriceE2: 990, discountEndTime: END } }
const period = { classId: 1, courseId: 112, startTime: END, endTime: END }
const classProps = { classList: [period], currentClass: period, selectIndex: 0, handleSelect() {} }

type Sale = Partial<Offer> & { payState?: 'PAYING' }

describe.each([
  ['the course bar', (sale: Sale) => <CourseBuyBtn {...offer} {...sale} courseId={101} />],
  ['the period bar', (sale: Sale) => <ClassBuyBtn {...offer} {...sale} {...classProps} />],
])('%s', (_, bar) => {
  // Without a server time the discount holds and no countdown appears, even after three seconds.
  test('shows the discount until it ends, and again with a new server time', async () => {
    jest.useFakeTimers()
    await render(bar({}))
    await pass(3000)
    expect(screen.getByText('9.9Varno币购买')).toBeTruthy()
    expect(screen.queryByText(/距离优惠结束/)).toBeNull()

    // One second is left and three pass, so the discount runs out while the bar is mounted.
    await screen.rerender(bar({ nowTimeStamp: END - 1 }))
    await pass(3000)
    expect(screen.getByText('19.9Varno币购买')).toBeTruthy()
    expect(screen.queryByText(/原价/)).toBeNull()

    // A server time before the end brings the expired discount back, and a second one moves the
    // countdown from 60 to 50 seconds.
    await screen.rerender(bar({ nowTimeStamp: END - 60 }))
    await screen.rerender(bar({ nowTimeStamp: END - 50 }))
    expect(screen.getByText(/00:00:50/)).toBeTruthy()
    expect(screen.getByText('9.9Varno币购买')).toBeTruthy()
  })

  // The full price stays 1990 here, so this label comes from the discounted price.
  test('calls a discount to 0 free, as the lists do', async () => {
    await render(bar({ discountData: { discountPriceE2: 0, discountEndTime: END } }))
    expect(screen.getByText('免费购买')).toBeTruthy()
  })

  test('takes no press while a payment awaits its confirmation', async () => {
    await renderInApp(bar({ payState: 'PAYING' }), { as: 'client' })
    await fireEvent.press(screen.getByText('支付确认中，请稍后…'))
    await settle()
    // An empty list means the press did not get as far as asking for the payment settings.
    expect(sentTo('order/get_pay_config')).toEqual([])
  })
})
