import { readFileSync } from 'node:fs';

/**
 * Relative to the working directory, so the process has to start in the project's root.
 */
const GOOGLE = 'node_modules/@expo-google-fonts';
const ICONS = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts';

/** What Android writes in, by family and weight. */
export const letterFonts = {
  letters: {
    400: `${GOOGLE}/roboto/400Regular/Roboto_400Regular.ttf`,
    500: `${GOOGLE}/roboto/500Medium/Roboto_500Medium.ttf`,
    700: `${GOOGLE}/roboto/700Bold/Roboto_700Bold.ttf`,
  },
  bengali: { 400: `${GOOGLE}/noto-sans-bengali/400Regular/NotoSansBengali_400Regular.ttf` },
};

/**
 * The keys are compared with a text's fontFamily to tell icons from letters.
 */
export const iconFonts = {
  material: { 400: `${ICONS}/MaterialIcons.ttf` },
  community: { 400: `${ICONS}/MaterialCommunityIcons.ttf` },
};

/** The fonts as a browser's style sheet has them. */
export const facesOf = (fonts: Record<string, Record<number, string>>) =>
  Object.entries(fonts)
    .flatMap(([family, files]) =>
      Object.entries(files).map(([weight, file]) => {
        // Embedded as base64, so the page has no file to fetch.
        const data = `data:font/ttf;base64,${readFileSync(file, 'base64')}`;
        return `@font-face{font-family:${family};font-weight:${weight};src:url(${data})}`;
      }),
    )
    .join('');
