/*
 * Draws the controls for a selection: an "All" box or a cross with a count at the left, Reject and
 * Approve at the right. It keeps no state of its own: the list hands in what to show and learns of
 * presses through the callbacks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { BarButton } from '@/ui/appBar/BarButton';
import { BarFrame } from '@/ui/appBar/BarFrame';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import type { Verdict } from './decisions';

type Props = {
  /**
   * Chooses which props matter: 'all box' uses `isAll` and `onAll`, 'count' uses `count` and
   * `onCross`. The other pair is passed but not used.
   */
  choose: 'all box' | 'count';
  count: number;
  /**
   * The list works this out over the rows that the search has left, not over all that wait.
   */
  isAll: boolean;
  onAll: () => void;
  onCross: () => void;
  onDecide: (verdict: Verdict) => void;
};

/** Stands in place of the app bar while rows are selected. */
export function SelectionBar({ choose, count, isAll, onAll, onCross, onDecide }: Props) {
  // A plain function, not a component: a component defined in here would be a new type at each
  // render, and its button would be mounted afresh.
  const button = (text: string, verdict: Verdict) => (
    <CustomButtonNew
      btnText={text}
      bgColor={COLORS.statusBar}
      onBtnPress={() => onDecide(verdict)}
      btnstyle={styles.button}
    />
  );
  return (
    <BarFrame style={styles.bar}>
      <View style={styles.left}>
        {choose === 'all box' ? (
          <Box
            role="checkbox"
            aria-label="All"
            aria-checked={isAll}
            onPress={onAll}
            style={styles.all}
          >
            <Icon name={isAll ? 'check-box' : 'check-box-outline-blank'} color={COLORS.white} />
            <Text style={styles.word}>All</Text>
          </Box>
        ) : (
          <>
            <BarButton name="close" label="Clear selection" onPress={onCross} />
            <Text style={[styles.word, styles.count]}>{count}</Text>
          </>
        )}
      </View>
      {button('Reject', 'reject')}
      {button('Approve', 'approve')}
    </BarFrame>
  );
}

/**
 * `left` takes the free width, which keeps the two buttons at the right edge.
 */
const styles = StyleSheet.create({
  bar: { gap: 8, paddingLeft: 6, paddingRight: 16 },
  left: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  all: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  word: { color: COLORS.white, fontSize: 16, fontWeight: '600' },
  count: { marginLeft: 6, fontSize: 20 },
  button: { paddingVertical: 7, paddingHorizontal: 4 },
});
