import { asList, type Answered } from '@/network/answers';
import { orText } from '@/ui/format/fallbacks';

/** One who travels, as it is sent and, inside a text, read back. */
export type CarRequisitionPassenger = {
  intEmployeeId: number;
  strEmployeeName: string;
  strEmployeeCode: string;
  strEmployeeDesignation: string;
  /** The portrait's file id; 0 is none. */
  intEmployeeImageId: number;
  strEmpPickupPoint: string;
};

type Passenger = Answered<CarRequisitionPassenger>;

/** The servers answer passengers as JSON in a text. Nobody, unless that holds a list. */
export function passengersIn(text: unknown): Passenger[] {
  try {
    return asList<Passenger>(JSON.parse(orText(text)));
  } catch {
    return [];
  }
}
