export { useMealCounter, type MealCounter } from './counter/useMealCounter';
