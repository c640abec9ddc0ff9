import { File } from 'expo-file-system'

export interface LocalFile {
  name: string
  uri: string
}

/** Adds a local file to a multipart form. */
export async function appendFile(form: FormData, field: string, { name, uri }: LocalFile, type: string) {
  // Expo's `fetch` takes any part that can give its bytes; a `Blob` could carry neither this name nor this type.
  const part = { name, type, bytes: () => new File(uri).bytes() }
  form.append(field, part as unknown as Blob)
}
