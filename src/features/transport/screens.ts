export { AllRequistionMainIndex } from './menu';
export * from './bills/screens';
export * from './trips/screens';
export * from './cars/screens';
export * from './fuel/screens';
export * from './loading/screens';
export * from './suppliers/screens';
