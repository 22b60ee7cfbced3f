import { nextId, Refusal, type Id, type World } from './world';

export type StoredFile = {
  id: Id;
  /** The name under which the ERP's doors know it. */
  key: string;
  name: string;
  type: string;
  /** The sample files are drawn only when somebody asks, which keeps a fresh world cheap. */
  bytes: () => Uint8Array;
};

type NewFile = Pick<StoredFile, 'name' | 'type' | 'bytes'> & { id?: Id };

export function storeFile(world: World, { id = nextId(world), name, type, bytes }: NewFile) {
  const file = { id, key: `${id}_${name.replace(/[^\w.-]+/g, '-')}`, name, type, bytes };
  world.files.push(file);
  return file;
}

export const findFile = (world: World, idOrKey: Id | string) =>
  world.files.find(({ id, key }) => String(id) === String(idOrKey) || key === idOrKey);

export function checkFiles(world: World, keys: readonly string[]) {
  if (!keys.every((key) => findFile(world, key))) throw new Refusal('There is no such file.');
}
