// The app imports this file at start, so it must not import the pay sheet.

let count = 0

/** Whether a WeChat payment is being made or confirmed. */
export const isPaymentRunning = () => count > 0

/** Counts a payment as running until it has ended. */
export async function whilePaying<Result>(payment: Promise<Result>) {
  count++
  try {
    return await payment
  } finally {
    count--
  }
}
