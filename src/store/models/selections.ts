import { flag, model, number, text } from './fields';

/** The business unit that the user works in; in fuel delivery, a fuel station. */
export const SelectedBusinessUnitModel = model('SelectedBusinessUnit', {
  businessUnitId: number,
  businessUnitName: text,
  sbuId: number,
});

export const PermisionInfoStore = model('PermisionInfoStore', {
  isSupervisorDashboard: flag,
  isLeaveApproval: flag,
  isMovementApproval: flag,
  isAttendanceApproval: flag,
  isManagement: flag,
});

export const DrawerMenuStore = model('DrawerMenuStore', { name: text });

export const DrawerSubMenuStore = model('DrawerSubMenuStore', { name: text });

/** `isLoad` asks the employee shells to load their menu again. */
export const MenuTabStore = model('MenuTabStore', { isLoad: flag });

/** `isRecord` is set while a meeting's discussion is being recorded. */
export const AudioRecordStore = model('AudioRecordStore', { isRecord: flag });

/** For each map that forms share, the form whose lines it holds at the moment. */
export const DraftOwnersStore = model('DraftOwnersStore', {
  empployee: text,
  productItem: text,
  supplier: text,
  gRNProductWithRef: text,
});
