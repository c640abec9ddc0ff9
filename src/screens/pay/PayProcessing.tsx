/*
 * Tells the user that a payment is still being confirmed, with advice chosen by the route's
 * service type.
 */
import processing from '@/assets/pay/processing.png'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { processingLines } from './processingLines'
import { Result, ResultPage } from './ResultPage'

export default function PayProcessing({ route }: ScreenProps<'PayProcessing'>) {
  const { serviceType, completeTo } = route.params

  // A function in `completeTo` takes over the leaving altogether; a route replaces this screen, so
  // that going back does not return to it.
  function complete() {
    if (typeof completeTo === 'function') completeTo()
    else if (completeTo) NavigationService.replace(completeTo)
    else NavigationService.back()
  }

  return (
    <ResultPage onDone={complete}>
      <Result picture={processing} title="交易确认中" lines={processingLines(textParam(serviceType))} />
    </ResultPage>
  )
}
