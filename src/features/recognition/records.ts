import type { Answered } from '@/network/answers';

// A purpose spells "acknowledgement"; every other record leaves out the "e" after the "g".

/** A purpose. `value` and `label` are drawn, the other two are sent. */
export type AcknowledgementType = Answered<{
  value: number;
  label: string;
  acknowledgementTypeId: number;
  acknowledgementType: string;
}>;

type Colleague = {
  employeeId: number;
  employeeName: string;
  designation: string;
  employeeImageId: number;
};

type Purpose = { acknowledgmentTypeId: number; acknowledgmentType: string };

export type PurposeTally = Answered<
  Purpose & { totalSharedTimes: number; totalSharedPoints: number }
>;

export type Sharing = Answered<
  Colleague & { acknowledgmentType: string; sharedPoints: number; transactionDateTime: string }
>;

/** One month of an employee's points. */
export type CulturePointSummary = Answered<{
  totalRecognitionPoints: number;
  totalAvailablePoints: number;
  totalUsedPoints: number;
  expiryDaysLeft: number;
  expiryDate: string;
  acknowledgmentSummary: PurposeTally[];
  employeeList: Sharing[];
}>;

/** One appreciation, or all of those with one colleague. The colleague is the other party. */
export type AppreciationHistoryRow = Answered<
  Colleague &
    Purpose & {
      transactionPoints: number;
      message: string;
      transactionDateTime: string;
      senderSignature: string;
      /** These two only in a colleague's row. */
      lastSharedDateTime: string;
      totalSharedPoints: number;
    }
>;

/** What the two details screens are opened with. */
export type OpenedRow = {
  item: AppreciationHistoryRow;
  /** The user is the giver. */
  isAppreciate?: boolean;
};

export type MonthlyPoints = Answered<{ monthName: string; totalPoints: number }>;

export type CulturePointHistoryYear = Answered<{ year: number; monthlyPoints: MonthlyPoints[] }>;

/** All that one employee has given to another. */
export type PeerAppreciationSummary = Answered<{
  totalSentPoints: number;
  totalNumberOfTimes: number;
  allAcknowledgement: PurposeTally[];
  allAppreciations: AppreciationHistoryRow[];
}>;
