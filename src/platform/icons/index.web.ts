import type { Glyphs, IconSet } from './types';

// The names of both sets weigh 67 KB after gzip, so neither is part of the first load.
const sets: Record<IconSet, { glyphs: () => Promise<{ default: Glyphs }>; font: string }> = {
  material: {
    glyphs: () =>
      import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json'),
    font: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'),
  },
  community: {
    glyphs: () =>
      import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json'),
    font: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
  },
};

const loaded: Partial<Record<IconSet, Glyphs>> = {};
const loading: Partial<Record<IconSet, Promise<void>>> = {};

/** Nothing until the set has been loaded. */
export const glyphsOf = (set: IconSet) => loaded[set];

export const loadIconSet = (set: IconSet) =>
  (loading[set] ??= fetchSet(set).finally(() => delete loading[set]));

async function fetchSet(set: IconSet) {
  const face = new FontFace(set, `url("${sets[set].font}")`);
  const [glyphs] = await Promise.all([sets[set].glyphs(), face.load()]);
  document.fonts.add(face);
  loaded[set] = glyphs.default;
}
