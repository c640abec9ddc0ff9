/*
 * Fetches the file's bytes into a typed `Blob` and adds it under its name.
 */
import type * as Phone from './files'

export const appendFile: typeof Phone.appendFile = async (form, field, { name, uri }, type) => {
  const bytes = await (await fetch(uri)).arrayBuffer()
  form.append(field, new Blob([bytes], { type }), name)
}
