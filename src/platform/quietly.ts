/** Makes a call and ignores its outcome, including a thrown error or a rejected promise. */
export async function quietly(call: () => unknown) {
  try {
    await call()
  } catch {}
}
