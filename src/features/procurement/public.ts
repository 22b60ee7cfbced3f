export { useBuyer } from './common/buyer';
export { getPlantDDL } from './common/lookUps';
