/** What stands under a stored file: a short id whole, else a piece of the name in it. */
export function captionOf(id: string) {
  if (id.length <= 10) return id;
  return `${(id.split('_')[1] ?? id).slice(0, 15)}...`;
}
