/*
 * Loads one employee's applications of a kind and draws them as cards that lead to the details or
 * the form. Where the kind has `mayApplyFor`, the rows are things to apply about, and the form is
 * reached by the plus on a card instead of the list's own `add`.
 */
import type { FieldValues } from 'react-hook-form';
import { trimmed } from '@/network/answers';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { RecordList } from '../lists/RecordList';
import { useList } from '../loading/useLoad';
import { useOpen } from '../screens';
import { ApplicationCard } from './ApplicationCard';
import type { ApplicationProps } from './kind';
import { useInfo } from './useInfo';

/** One employee's applications of one kind. Its `filing` is the application not yet made. */
export function ApplicationList<Row extends object, Values extends FieldValues>({
  kind,
  filing,
  to,
}: ApplicationProps<Row, Values>) {
  const { title, load, bad, heading, card, mayApplyFor } = kind.list;
  const list = useList(() => load(filing), { bad, again: [filing.who.employeeId] });
  const info = useInfo(kind, filing);
  const open = useOpen();

  function draw(row: Row) {
    // Trimmed before it is tested, so that a status of blanks counts as none.
    const status = trimmed(kind.statusOf(row));
    // Without `mayApplyFor` a row opens even if its status is empty.
    const isApplication = Boolean(status) || !mayApplyFor;
    return (
      <ApplicationCard
        {...card(row)}
        status={status}
        onPress={isApplication ? () => open(to('details', row)) : undefined}
        onAdd={!isApplication && mayApplyFor(row) ? () => open(to('form', row)) : undefined}
      />
    );
  }

  // `heading` can count on at least one row.
  const head = heading && list.rows.length > 0 ? heading(list.rows) : undefined;
  return (
    <RecordList
      title={title}
      bar={info.bar}
      list={list}
      card={draw}
      head={<CustomTextNew text={head} role="heading" subTxt txtWeight="600" padTop={10} />}
      empty={{ from: 'start' }}
      add={mayApplyFor ? undefined : to('form', filing.row)}
    >
      {info.sheet}
    </RecordList>
  );
}
