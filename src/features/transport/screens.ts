// One line for each thing.
export { AllRequistionMainIndex } from './menu';
