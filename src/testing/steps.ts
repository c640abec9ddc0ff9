// Steps for the `run` of `renderNavigator`: each finds its element only when its turn comes.
import { fireEvent, screen } from '@testing-library/react-native'

type Name = string | RegExp

export const press =
  (name: Name, role = 'button') =>
  () =>
    fireEvent.press(screen.getByRole(role, { name }))

/** Presses the first of several elements of that name, such as the same button in every row. */
export const pressFirst =
  (name: Name, role = 'button') =>
  () =>
    fireEvent.press(screen.getAllByRole(role, { name })[0]!)

export const pressText = (text: Name) => () => fireEvent.press(screen.getByText(text))

export const type = (placeholder: Name, text: string) => () =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text)

/** Lets another second pass. */
export const wait = () => {}
