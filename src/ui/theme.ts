import { Dimensions, Platform } from 'react-native';

/** The palette. It is the same in the light and the dark theme. */
export const COLORS = {
  // The app's own
  primary: '#299647',
  statusBar: '#096529',
  secondary: '#5C5C5C',
  lightPrimary: '#CCF0CC',
  lightPrimary2: '#E4F8DD',
  activeBackground: 'rgba(0, 156, 222, 0.1)',
  activeText: '#009CDE',

  // Texts and icons
  textNewColor: '#344054',
  textNewBold: '#1D2939',
  graySubText: '#667085',
  textGray: '#6F7D8A',
  textColor: '#7F7F7F',
  iconColor: '#323232',
  blackish: '#111111DE',
  mixBlack: '#3B4964',
  lightBlack: '#7A7A7A',
  black: '#000000',

  // Surfaces, lines and greys
  white: '#FFFFFF',
  whitesmoke: 'whitesmoke',
  deepWhite: '#E5F0FC',
  iconGrayBackground: '#EAECF0',
  newGray: '#F2F4F7',
  bar: '#F2F2F7',
  border: '#9C9C9E',
  borderBottom: '#E1E1E1',
  lightGray: '#B6C1CF',
  lightGray2: '#F6F6F7',
  lightGray3: '#EFEFF1',
  lightGray4: '#F8F8F9',
  lightGray5: '#cccccc',
  lightGray6: '#BCC1CD',
  lightGray7: '#F2F2F7',
  softGray: '#dcdcf2',
  deepGray: '#637381',
  darkGray: '#6C6C6E',
  darkgray: '#898C95', // not a slip: a second, lighter grey

  // Attendance
  present: '#86efac',
  absent: '#D92D20',
  late: '#EAAA08',
  leave: '#D444F1',
  movement: '#2E90FA',
  holiday: '#717BBC',
  offDay: '#D0D5DD',

  // Accents
  warning: '#F78C12',
  red: '#E61C53',
  redish: '#FF5C58',
  lightRed: '#EE5C51',
  cancel: '#FF696C',
  orange: '#FF7821',
  yellow: '#FFC014',
  lightYellow: '#FFCC00',
  sunColor: '#F2C800',
  green: '#7DD63C',
  sayn: '#40BDFF',
  blue: '#4D5AFF',
  darkBlue: '#1084F1',
  lightBlue: '#EAEDFF',
  messageColor: '#707BFF',
  maroon: '#B54896',

  // See-through
  transparent: 'transparent',
  modalUnderBgColor: '#121E4499',
  disabled: '#63636333',
  black40: 'rgba(0, 0, 0, 0.4)',
  transparentGray: '#00000066',
  transparentDark: 'rgba(0, 0, 0, 0.5)',
  transparentDark2: 'rgba(0, 0, 0, 0.4)',
  transparentBlack: 'rgba(0, 0, 0, 0.6)',
  transparentText: 'rgba(0, 0, 0, 0.75)',
  transparentImgTxt: 'rgba(0, 0, 0, 0.3)',
  transparentWhite: 'rgba(255, 255, 255, 0.750)',
  transparentPrimary: 'rgb(0, 178, 0, 0.5)',
} as const;

const { width, height } = Dimensions.get('window');

/** The window as it was at the start: a rotation does not change it. */
export const SIZES = { width, height } as const;

/** Letters for columns that share the width: below 366 points they would run into each other. */
export const fitted = (fontSize: number) => Math.min(fontSize, (fontSize * width) / 366);

/** `boxShadow` draws the same on the phone and in the browser, but nothing before Android 9. */
const shadow = (boxShadow: string, elevation: number) =>
  Platform.OS === 'android' && Platform.Version < 28 ? { elevation } : { boxShadow };

/** To be spread into the style of a box that has a background. */
export const SHADOWS = {
  card: shadow('0 1px 3px rgba(16, 24, 40, 0.12), 0 2px 10px rgba(16, 24, 40, 0.06)', 2),
  bar: shadow('0 2px 6px rgba(16, 24, 40, 0.2)', 4),
  floating: shadow('0 4px 14px rgba(16, 24, 40, 0.24)', 6),
} as const;
