export { useBuyer } from './common/buyer';
export { Entries } from './common/Entries';
export { getPlantDDL } from './common/lookUps';
export { chosen } from './common/siteFields';
