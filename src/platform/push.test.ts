const mockListening = new Set<string>()

jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  isRunningInExpoGo: () => false,
  requireNativeModule: () => ({
    getRegistrationInfoAsync: async () => null,
    addListener(event: string) {
      mockListening.add(event)
      return { remove: () => mockListening.delete(event) }
    },
  }),
}))

test('a push that arrives while the app is open shows no banner', () => {
  const listen = jest.spyOn(mockListening, 'add')
  // The phone's own file, where other tests get the browser's.
  jest.requireActual('./push')
  // Both systems show it only while the package listens to this event, which it does as soon as it is loaded.
  expect(listen).toHaveBeenCalledWith('onHandleNotification')
  expect(mockListening).not.toContain('onHandleNotification')
})
