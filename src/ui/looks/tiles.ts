import { asGiven, lookUp, type Word } from './lookUp';

const leave = { icon: 'luggage', colour: '#D444F1' };
const attendance = { icon: 'person-pin-circle', colour: '#F63D68' };
const adjustment = { icon: 'perm-contact-calendar', colour: '#4E5BA6' };
const location = { icon: 'map', colour: '#06AED4' };

const alikeOnBoth = {
  Directory: { icon: 'contacts', colour: '#F63D68' },
  Meeting: { icon: 'meeting-room', colour: '#299647' },
  Task: { icon: 'add-task', colour: '#7A5AF8' },
  Leave: leave,
  Attendance: attendance,
};

/** An application tile of the client edition or the employee drawer, by its exact label. */
const tileLook = lookUp(asGiven, {
  ...alikeOnBoth,
  Movement: { icon: 'directions-car', colour: '#2E90FA' },
  'Remote Attendance': attendance,
  IOU: { icon: 'request-page', colour: '#F79009' },
  Loan: { icon: 'receipt', colour: '#669F2A' },
  Overtime: { icon: 'schedule-send', colour: '#875BF7' },
  'Location & Device': location,
  'e-Presence': location,
  'Attendance Adjustment': adjustment,
  'Market Visit': { icon: 'business-center', colour: 'green' },
  'Location Assign': location,
});

// By themselves no screen uses the four `get…` of this file: each takes a whole look.
export const getIconByLabel = (label: Word) => tileLook(label)?.icon;
export const getBgColorByLabel = (label: Word) => tileLook(label)?.colour;

const onHrCore = lookUp(asGiven, {
  ...alikeOnBoth,
  Movement: { icon: 'directions-car', colour: '#0BA5EC' },
  'Market Visit': { icon: 'directions-walk', colour: '#669F2A' },
  'Att. Adjust': adjustment,
  'e-Presence': { icon: 'map', colour: '#299647' },
  'Location & Device': { icon: 'map', colour: '#15B79E' },
  IOU: { icon: 'request-page', colour: '#EAAA08' },
  Loan: { icon: 'receipt', colour: '#767873' },
  Expense: { icon: 'receipt-long', colour: '#0BA5EC' },
});

/** As `tileLook`; a label that only the HR-core tab knows would be an empty disc. */
export const applicationTileLook = (label: Word) => tileLook(label) ?? onHrCore(label) ?? {};

/** An application tile of the HR-core tab. A label that it does not know looks like leave. */
export const hrCoreTileLook = (label: Word) => onHrCore(label) ?? leave;
export const getIconByLabelOnHrCore = (label: Word) => hrCoreTileLook(label).icon;
export const getBgColorByLabelOnHrCore = (label: Word) => hrCoreTileLook(label).colour;
