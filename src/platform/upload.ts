import axios from 'axios';

/** A local file as one named part of a form. */
export type Upload = { part: string; uri: string; name: string; type: string };

/**
 * React Native's form reads a file from its address by itself. The standard one, in the browser and
 * under Jest, wants the bytes: there the address is a `blob:` or `data:` one.
 */
export async function formOf({ part, uri, name, type }: Upload) {
  const form = new FormData();
  const readsFiles: boolean = 'getParts' in form;
  if (readsFiles) {
    form.append(part, { uri, name, type } as unknown as Blob);
  } else {
    const { data } = await axios.get<ArrayBuffer>(uri, { responseType: 'arraybuffer' });
    form.append(part, new Blob([data], { type }), name);
  }
  return form;
}
