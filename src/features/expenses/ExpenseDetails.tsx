/*
 * Shows one claim, loaded by its id, with its facts, approvers, total and expenses. The facts are
 * drawn before the register has arrived and fill in once it has, while the total and the lines
 * wait for it. A press on a line passes the whole row on to the next screen, and a press on its
 * link opens the receipt in the overlay at the end.
 */
import { asText, type Id } from '@/network/answers';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { useOpenFile } from '@/patterns/files/useOpenFile';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { sumOf } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { TotalBand } from '@/ui/TotalBand';
import type { ExpenseRow } from './claim';
import { ExpenseLine, ReceiptLink } from './ExpenseLines';
import { claimFacts } from './facts';
import { useRegister } from './operations';
import { Approvers, Claimant } from './people';

export function ExpenseDetails({ route }: ScreenProps<{ expenseId: Id }>) {
  const { intEmployeeId } = useUser();
  const open = useOpen();
  const { openFile, overlay } = useOpenFile();
  const { register, ...load } = useRegister(route.params.expenseId);
  const header = register?.objHeader;

  // Without a header this is false, so no claimant is shown before it is known whose claim it is,
  // and the type reads N/A. For user 7, a claim for employee 12 then gives "In Employee", and one
  // for 7 gives "My Expense".
  const isOthers = header !== undefined && header.expenseForEmployeeId !== intEmployeeId;
  const type = isOthers ? 'In Employee' : 'My Expense';
  // Of the rows, so it can differ from the header's own figure.
  const total = sumOf((register?.objRow ?? []).map(({ amount }) => amount)).toFixed(2);

  // Where there is no file the result is undefined, and `ExpenseLine` then leaves out both the
  // link and the room it keeps below the texts.
  function linkOf({ attachmentLink }: ExpenseRow) {
    const file = asText(attachmentLink);
    return file ? <ReceiptLink text="Attachement" onPress={() => openFile(file)} /> : undefined;
  }

  return (
    <RecordDetails
      title="Details"
      facts={[
        { icon: 'receipt-long', label: 'Expense Type', value: header ? type : 'N/A' },
        {
          icon: 'person',
          label: 'Employee',
          value: (
            <Claimant name={header?.expenseForName} designation={header?.expenseForDesignation} />
          ),
          when: isOthers,
        },
        ...claimFacts(header),
      ]}
    >
      {header && <Approvers header={header} namesRoles />}
      <LoadFailed of={load} text="This claim could not be loaded." />
      {register && <TotalBand texts={[`Total Amount BDT: ${total}`]} />}
      <Lines>
        {register?.objRow.map((item, at) => (
          <ExpenseLine
            key={at}
            row={item}
            link={linkOf(item)}
            onPress={() => open(['ExpenseBillDetails', { item }])}
          />
        ))}
      </Lines>
      {overlay}
    </RecordDetails>
  );
}
