export { LoadingPointMainIndex } from './LoadingPointMainIndex';
