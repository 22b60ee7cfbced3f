import type { ImageRequireSource } from 'react-native';

// These are shown as the vectors that they are. `Picture` can do that; on the phone `Image` cannot.
const pictures = {
  hrCore: require('./hrCore.svg'),
  myTasks: require('./myTasks.svg'),
  meetings: require('./meetings.svg'),
  culture: require('./culture.svg'),
  crm: require('./crm.svg'),
  chat: require('./chat.svg'),
  procurement: require('./procurement.svg'),
  sales: require('./sales.svg'),
  inventory: require('./inventory.svg'),
  opex: require('./opex.svg'),
  transport: require('./transport.svg'),
  wifiZone: require('./wifiZone.svg'),
};

export const servicePictures: Record<keyof typeof pictures, ImageRequireSource> = pictures;
