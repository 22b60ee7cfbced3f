import { identifier, model, number, numberOrAbsent, textOrAbsent } from './fields';

/** The position that was last sent to the server. */
export const PreviousLocationStore = model('PreviousLocation', {
  latitude: numberOrAbsent,
  longitude: numberOrAbsent,
  altitude: textOrAbsent,
  accuracy: numberOrAbsent,
  lastupdateTime: textOrAbsent,
  ditance: numberOrAbsent,
});

/** An employee's step count, keyed by the employee id. */
export const StperModel = model('Steper', {
  id: identifier,
  step: number,
  empId: number,
});
