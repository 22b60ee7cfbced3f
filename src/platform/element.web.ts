type Child = Node | string;

/** For what a phone draws outside the app, and the browser therefore outside React. */
export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
  ...children: Child[]
) {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...children);
  return made;
}
