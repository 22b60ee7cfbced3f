export type IconSet = 'material' | 'community';

/** The code point of each name of a set. The set's name is also the family of its font. */
export type Glyphs = Record<string, number>;
