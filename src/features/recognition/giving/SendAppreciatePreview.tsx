/*
 * Shows the gift as a card and sends it when the thumb is swiped across. The gift comes complete
 * in the route params and is not changed here. One action makes the call, reports how it went and,
 * on success, goes back two screens, past the form. `title` holds the state of the swipe, and its
 * last value also marks the gift as sent, which locks the swipe and lets the user leave.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { lookUnder, serverText, serverTextOr } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useLeaveQuestion } from '@/patterns/leaving/useAsksToLeave';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { _todayDate } from '@/ui/format/dates';
import { Icon } from '@/ui/Icon';
import { SwipeToConfirm } from '@/ui/SwipeToConfirm';
import { COLORS, SIZES } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { createCultureTransaction, getPointSummary, type Gift } from '../operations';
import { AppreciationCard } from '../parts/AppreciationCard';
import { Confetti } from '../parts/Confetti';
import type { CulturePointSummary } from '../records';
import { ShareablePoints, TITLE } from './blocks';
import { PeerChips } from './PeerChips';

/**
 * Kept apart from `Preview` so that no hook stands behind the early return, and no summary is
 * asked for when the gift lacks peers or a purpose.
 */
export function SendAppreciatePreview({ route }: ScreenProps<Gift>) {
  const { isActiveUsers = [], selectPurpose, message, pointsPerUser = 0 } = route.params;
  if (isActiveUsers.length === 0 || !selectPurpose) return <NoRecord title={TITLE} />;
  return <Preview gift={{ isActiveUsers, selectPurpose, message, pointsPerUser }} />;
}

/**
 * Label and state in one. "TRY AGAIN" belongs to the swipe's own `onFail`; a send that fails
 * leaves "SWIPE STARTED" standing, and the message tells the user to try again.
 */
type SwipeTitle = 'SWIPE TO SEND' | 'SWIPE STARTED' | 'TRY AGAIN' | 'SWIPE SUCCESS';

function Preview({ gift }: { gift: Gift }) {
  const user = useUser();
  const summary = useRecord<CulturePointSummary>(() => getPointSummary(user), { when: 'open' });
  const [title, setTitle] = useState<SwipeTitle>('SWIPE TO SEND');
  // Outlasts `send.busy`, so no second swipe can send the gift again before the screen has gone.
  const isSent = title === 'SWIPE SUCCESS';

  // The reread is started but not awaited. It matters when the answer is lost: if 100 points
  // become 90 after a gift of 10, the gift has gone and should not be sent anew. `back: 2` applies
  // to success; after a failure the user stays here and can swipe again.
  const send = useAction({
    call: () => createCultureTransaction(user, gift),
    says: {
      done: serverText,
      refused: serverTextOr('Try again.'),
      otherwise: 'Try again.',
      none: lookUnder('Appreciation'),
    },
    // What is left tells whether the gift has gone all the same. Nobody has to wait for it.
    rereadAfterFailure: async () => void summary.reload(),
    after: () => setTitle('SWIPE SUCCESS'),
    back: 2,
  });
  // The form below still holds the gift: who went back to it during a slow send could give the points again.
  useLeaveQuestion(() => {
    // True holds the user here, false lets him go. A sent gift must pass, or the action's own way
    // back could be stopped while it still counts as busy. After a failure nothing is busy, and
    // leaving is free.
    if (!send.busy || isSent) return false;
    showToast('Still sending. Please wait.', 'warning');
    return true;
  });

  // While the summary loads, no points are handed on, so a figure from before the send does not
  // pass for the present one.
  const footer = (
    <View style={styles.footer}>
      <View style={styles.centred}>
        <ShareablePoints summary={summary.busy ? undefined : summary.record} />
      </View>
      <SwipeToConfirm
        title={title}
        label="Send the recognition"
        height={SIZES.height / 13.5}
        threshold={20}
        thumb={<Icon name="star" size={30} color="#EAAA08" />}
        railColour={isSent ? COLORS.primary : COLORS.lightPrimary2}
        titleColour={isSent ? COLORS.white : COLORS.statusBar}
        busy={send.busy || isSent}
        onStart={() => setTitle('SWIPE STARTED')}
        onFail={() => setTitle('TRY AGAIN')}
        onSuccess={send.run}
      />
    </View>
  );

  // The chips get no `onRemove`, as the peers can only be changed on the form. The date is for the
  // card alone: the action sends `gift`, which has none.
  return (
    <Page title={TITLE} footer={footer} contentContainerStyle={styles.page}>
      <PeerChips peers={gift.isActiveUsers} />
      <View style={styles.stage}>
        <AppreciationCard
          of={{
            acknowledgmentTypeId: gift.selectPurpose.acknowledgementTypeId,
            acknowledgmentType: gift.selectPurpose.label,
            transactionPoints: gift.pointsPerUser,
            message: gift.message,
            transactionDateTime: _todayDate(),
          }}
          signature={user.strDisplayName}
        />
      </View>
      <Confetti top={0} height={SIZES.height / 1.7} />
    </Page>
  );
}

/**
 * Both `flexGrow` are needed to centre a short card in the free height, while a long message can
 * still make the page scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  stage: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 16, paddingTop: 20 },
  footer: { gap: 14, padding: 16, paddingBottom: 28 },
  centred: { alignItems: 'center' },
});
