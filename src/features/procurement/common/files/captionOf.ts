/** The start of the name that stands in a stored file's id. */
export const nameIn = (id: string, length: number) =>
  `${(id.split('_')[1] ?? id).slice(0, length)}...`;

/** What stands under a stored file: a short id whole, else a piece of the name in it. */
export const captionOf = (id: string) => (id.length <= 10 ? id : nameIn(id, 15));
