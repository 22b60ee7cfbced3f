import { flag, identifier, model, number, text } from './fields';

/** A colleague chosen in a people picker, keyed by the employee id. */
export const EmpModel = model('CartItem', {
  id: identifier,
  EmployeeId: number,
  EmployeeName: text,
  EmployeeCode: text,
  DepartmentName: text,
  DesignationName: text,
  Phone: text,
  Email: text,
  intProfilePicFileUrlId: number,
  intBusinessUnitId: number,
  isClicked: flag,
  strBusinessUnit: text,
  isBookmarked: flag,
  presentAddress: text,
  strReferenceId: text,
  isActive: flag,
  createdBy: number,
  updatedBy: number,
  isResponsible: flag,
  attendeeAutoId: number,
});
