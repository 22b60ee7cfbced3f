import type { ImageRequireSource } from 'react-native';

// Each PNG is exported from the SVG beside it: edit that one, then `npm run pictures`.
const pictures = {
  NoImage: require('./no-image/userNoImage.png'),
  AppLogo: require('./app_logo/Quillmoran-logo.png'),
  AppLogoWithName: require('./app_logo/logoWithName.png'),
  Medical: require('./medical/certificate.png'),
  NoDataImage: require('./no-image/nodata.png'),
  NoticeImage: require('./notice/notice.png'),
  LocationTime1: require('./location-time-1/location-time.png'),
  SliderImage: require('./slider/sliderImage.png'),
  PayslipImage: require('./invoice/invoice.png'),
  GaugeImage: require('./gauge/gauge.png'),
  FoodImage: require('./food/foodMeal.png'),
  RewardImage: require('./reward/Reward.png'),
  /** Dark green: for white texts. */
  Card: require('./reward/Card.png'),
  Success: require('./reward/illustrationSuccess.png'),
  MusicWave: require('./reward/musicWave.png'),
  NoBit: require('./reward/noBit.png'),
  GiftBox: require('./reward/giftbox.png'),
  KyvLogo: require('./app_logo/kyv-logo.png'),
  visitingCardBack: require('./visitingCard/visitingcardback.png'),
  /** 332 by 207, white where the dark texts and the QR code go. */
  visitingCardFront: require('./visitingCard/visitingcardFont.png'),
  idCardBackground: require('./visitingCard/id_card.png'),
  locationMap: require('./map/locationMap.png'),
  kpi: require('./kpi/kpi.png'),
  vuskCement: require('./kpi/VuskCement.png'),
  /** Mostly white: for a coloured panel. */
  performance: require('./kpi/performance.png'),
};

export const IMAGES: Readonly<Record<keyof typeof pictures, ImageRequireSource>> = pictures;

/** The mark on the button that signs in with Google. */
export const googleLogo: ImageRequireSource = require('./app_logo/google.png');

/** The mark of the shared desks. */
export const pellowinLogo: ImageRequireSource = require('./sharedDesk/pellowin.png');
