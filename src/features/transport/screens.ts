// One line for each thing.
export { AllRequistionMainIndex } from './menu';
export * from './bills/screens';
export * from './trips/screens';
