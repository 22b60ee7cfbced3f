/*
 * Draws one expense claim as a card with its creation line, state, amount, code and period, and
 * leaves room for further content from the caller.
 */
import type { ReactNode } from 'react';
import { CardLine, DocumentCard, DottedLine } from '@/ui/DocumentCard';
import { dateOr, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { ExpenseLandingRow } from './claim';

/**
 * The keys serve as the chip's text and also define ClaimState, so a new state needs its colour
 * here.
 */
const CHIPS = { Draft: COLORS.graySubText, Pending: COLORS.yellow, Approved: COLORS.primary };

export type ClaimState = keyof typeof CHIPS;

type Props = {
  claim: ExpenseLandingRow;
  /** That of the list: a row does not tell its own. */
  state: ClaimState;
  onPress?: () => void;
  children?: ReactNode;
};

export function ClaimCard({ claim, state, onPress, children }: Props) {
  // Each end goes through dateOr separately, so one missing date does not affect how the other is
  // shown.
  const period = `${dateOr(claim.fromDate)} - ${dateOr(claim.toDate)}`;
  return (
    <DocumentCard
      head={<CardLine as="small" text={`Created ${dateOr(claim.lastActionDateTime)}`} />}
      status={{ text: state, colours: { background: CHIPS[state] } }}
      onPress={onPress}
    >
      <CardLine as="title" text={`BDT ${plain(claim.totalAmount)}`} />
      <DottedLine facts={[claim.expenseCode, period]} />
      {children}
    </DocumentCard>
  );
}
