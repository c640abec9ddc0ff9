import processing from '@/assets/pay/processing.png'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import { screens, type RouteName, type ScreenProps } from '@/navigation/routes'
import { processingLines } from './processingLines'
import { Result, ResultPage } from './ResultPage'

/** The name may come from a link, which must not reach an inner route this way. */
const isOpenRoute = (name: unknown): name is RouteName =>
  typeof name === 'string' && Object.hasOwn(screens, name) && !screens[name as RouteName].inner

export default function PayProcessing({ route }: ScreenProps<'PayProcessing'>) {
  const { serviceType, completeTo } = route.params

  function complete() {
    if (typeof completeTo === 'function') completeTo()
    else if (isOpenRoute(completeTo)) NavigationService.replace(completeTo)
    else NavigationService.back()
  }

  return (
    <ResultPage onDone={complete}>
      <Result picture={processing} title="交易确认中" lines={processingLines(textParam(serviceType))} />
    </ResultPage>
  )
}
