export { AllShareExchangeData } from './AllShareExchangeData';
export { BuyShareMainIndex } from './buying/BuyShareMainIndex';
export { CreateSellingAdvertise } from './selling/CreateSellingAdvertise';
export { SellShareDetails } from './selling/SellShareDetails';
export { SellShareFromDetails } from './selling/SellShareFromDetails';
export { SellShareMainIndex } from './selling/SellShareMainIndex';
export { ShareExchangeMainIndex } from './ShareExchangeMainIndex';
