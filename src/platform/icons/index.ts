import { isLoaded, loadAsync } from 'expo-font';
import type { Glyphs, IconSet } from './types';

// Functions, so that the thousands of names of a set are read only when one of them is drawn.
const sets: Record<IconSet, { glyphs: () => Glyphs; font: () => number }> = {
  material: {
    glyphs: () =>
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json'),
    font: () =>
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'),
  },
  community: {
    glyphs: () =>
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json'),
    font: () =>
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
  },
};

/** Nothing until the set has been loaded. */
export const glyphsOf = (set: IconSet) => (isLoaded(set) ? sets[set].glyphs() : undefined);

export const loadIconSet = (set: IconSet) => loadAsync(set, sets[set].font());
