/*
 * Checks both branches of the conversion, picked by the shape of the record.
 */
import { convert2ShopListItem } from './platformProducts'

test('a premium is cut to whole yuan, and a price is rounded and grouped', () => {
  // 1234.56 yuan loses its fraction and gets no comma.
  const basic = { insureId: 1, insureName: '安心保', insureType: 'LIFE', companyId: 1, companyName: '安澜' } as const
  expect(convert2ShopListItem({ basic, minPremiumE2: 123456 })).toMatchObject({
    mainIndexValue: '人寿险',
    secondaryIndexValueTwo: '1234元起',
  })
  // 1,234,567.89 yuan rounds up.
  const detail = { estateId: 2, estateName: '名邸', minPriceE2: 123456789 }
  expect(convert2ShopListItem({ detail })).toMatchObject({ outerId: 2, mainIndexValue: '1,234,568元起' })
})
