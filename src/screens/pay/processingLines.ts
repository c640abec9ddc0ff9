const orderLists: Record<string, string> = {
  consult: '我的-咨询',
  quota: '我的-问答',
  eavesdrop: '我的-问答-已偷听',
  course: '我的-理财师讲堂',
}

/** What to do about a payment that is not confirmed yet. The first line says where its order will appear. */
export function processingLines(service = '') {
  const advice = ['若支付款项已扣除且超过5分钟未能显示订单', '请联系客服处理']
  if (!Object.hasOwn(orderLists, service)) return advice
  return [`请稍后进入“${orderLists[service]}”查看订单是否显示`, ...advice]
}
