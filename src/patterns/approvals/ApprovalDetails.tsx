/*
 * Shows one application and lets the user approve or reject it. The row handed over is kept as
 * state, `useCompleted` may add to it, and the completed row feeds the facts, the buttons and the
 * decision. A press goes to `decide`, which either refuses with a message or passes the row on to
 * `useDecision`. That hook also gets a way to look at the application again, by default through
 * the kind's list of waiting rows.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { cardLook } from '@/ui/Card';
import type { SheetHandle } from '@/ui/CustomBottomSheetNew';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { RecordDetails } from '../details/RecordDetails';
import { useOpen, type To } from '../screens';
import type { Verdict } from './decisions';
import { idAmong, type Applicant, type ApprovalKind, type Completed } from './kind';
import { getWaiting } from './operations';
import { useDecision } from './useDecision';

type Props<Row> = { kind: ApprovalKind<Row>; given: Row };

/**
 * Serves kinds that fetch nothing further: the row counts as complete at once.
 */
const asGiven = <Row,>(row: Row): Completed<Row> => ({ row, isWaiting: false });

/** One application with its two buttons. It serves one for life: another needs another `key`. */
export function ApprovalDetails<Row extends object>({ kind, given }: Props<Row>) {
  // `useCompleted` is called as a hook, so `kind` must stay the same while the screen is mounted;
  // another kind could change the order of hooks.
  const { details } = kind;
  const { Info, Below, asks, useCompleted = asGiven, isDecidable = () => true } = details;
  const user = useUser();
  const sheet = useRef<SheetHandle>(null);
  // Only the first render reads `given`, which is why another application needs another `key`.
  // Later changes come through `show` below.
  const [listed, setListed] = useState(given);
  const { row, isWaiting, fetchAgain, still } = useCompleted(listed);
  const fromList: typeof still = {
    shown: () => listed,
    read: () => getWaiting(kind, user),
    show(rows: Row[]) {
      // A fetch brings new objects, so rows are matched by id, and as numbers: 7 and "7" are the
      // same application.
      const id = idAmong(kind.idOf(listed));
      const now = rows.find((one) => idAmong(kind.idOf(one)) === id);
      // The application no longer waits. The row on view stays as it was, and false tells the
      // caller.
      if (!now) return false;
      setListed(now);
      return fetchAgain?.();
    },
  };
  // The kind's own `still` goes first; the list is asked only where there is none.
  const decision = useDecision(kind, { asks, back: 1, still: still ?? fromList });

  function decide(verdict: Verdict) {
    // A text from `lacks` stops the decision before anything is sent. The fetch that follows may
    // bring what was missing, so that a later press can succeed.
    const lack = details.lacks?.(row);
    if (!lack) return decision.run(verdict, [row]);
    showToast(lack, 'error');
    fetchAgain?.();
  }

  const applicant = details.applicant?.(row);
  // `isDecidable` is not asked while the row is still waiting for its completion, so it need not
  // cope with a half-filled one.
  const buttons = !isWaiting && isDecidable(row) && <Buttons onDecide={decide} />;

  // The buttons have one of three places: the footer, inside `Below`, or straight after the facts
  // where the kind has no `Below`.
  const isAtFoot = details.buttons !== 'below';

  return (
    <RecordDetails
      title={details.title}
      leaves="cross"
      bar={{
        statusText: details.saysPending?.(row),
        infoIconPress: Info && (() => sheet.current?.open()),
      }}
      above={applicant && <ApplicantCard {...applicant} profile={details.profileOf?.(given)} />}
      facts={details.facts?.(row, editionOf(user)) ?? []}
      footer={isAtFoot && buttons}
    >
      {Below ? <Below row={row} buttons={!isAtFoot && buttons} /> : !isAtFoot && buttons}
      {Info && <Info row={row} handle={sheet} />}
      {decision.dialog}
    </RecordDetails>
  );
}

function ApplicantCard({ lines, profile, ...person }: Applicant & { profile?: object }) {
  const open = useOpen();
  // The parameter is called `leaveDetails` for every kind, and is undefined where the kind has no
  // `profileOf`. The cast below keeps the compiler from checking these names.
  const params = { leaveDetails: profile, isFromApproval: true };
  return (
    <PersonRow
      {...person}
      photoStyle={styles.portrait}
      lines={lines.map((line) => orText(line))}
      right={<Icon name="arrow-forward" color={COLORS.graySubText} />}
      onPress={() => open(['AllEmployeeDetails', params] as To)}
      style={[cardLook, styles.applicant]}
    />
  );
}

/** They show no wait: a press while a decision is under way does nothing. */
function Buttons({ onDecide }: { onDecide: (verdict: Verdict) => void }) {
  return (
    <View style={styles.buttons}>
      <CustomButtonNew
        btnText="Reject"
        bgColor={COLORS.newGray}
        onBtnPress={() => onDecide('reject')}
        btnstyle={[styles.button, styles.reject]}
        btnTextStyle={styles.rejectText}
      />
      <CustomButtonNew
        btnText="Approve"
        onBtnPress={() => onDecide('approve')}
        btnstyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  applicant: { marginBottom: 8 },
  portrait: { width: 66, height: 66, borderRadius: 33, backgroundColor: COLORS.newGray },
  buttons: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: COLORS.iconGrayBackground,
  },
  button: { flex: 1, paddingVertical: 12 },
  reject: { borderWidth: 1, borderColor: COLORS.offDay },
  rejectText: { color: COLORS.textNewColor },
});
