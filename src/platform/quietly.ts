/** Makes a call whose outcome nobody needs. Native modules fail in two ways, at once or later; both are dropped. */
export async function quietly(call: () => unknown) {
  try {
    await call()
  } catch {}
}
