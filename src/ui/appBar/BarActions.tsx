/*
 * Draws the app bar's optional buttons, photo, chip and spinner from one flat set of props, each
 * on its own condition. The order in the JSX is the order on the bar, whatever the order of the
 * props. Nothing is remembered here: presses go straight to the caller's callbacks, and only the
 * photo reads anything else, the user from the session.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useUser } from '@/session/useUser';
import { Box } from '../Box';
import { CustomImageNew } from '../CustomImageNew';
import { CustomTextNew } from '../CustomTextNew';
import { StatusChip } from '../StatusChip';
import { COLORS } from '../theme';
import { BarButton } from './BarButton';

type Press = () => void;

/**
 * With no props at all the bar's end is empty. Some buttons appear because their press is given,
 * others because a flag is set; a flag shows its button even when the press is missing.
 */
export type BarActionProps = {
  /** Shows the user's photo. */
  onRightMenuPress?: Press;
  foodBankIcon?: boolean;
  foodBankIconName?: string;
  foodBankPress?: Press;
  isSupport?: boolean;
  supportIconPress?: Press;
  infoIconPress?: Press;
  /** The delete button needs both a glyph and its press. */
  deleteIcon?: string;
  deleteIconPress?: Press;
  /** Shows the chip "Pending". */
  statusText?: boolean;
  /**
   * The caller's own elements, drawn as they are between the chip and the logout button.
   */
  components?: ReactNode;
  /** Shows the logout button. */
  personIconPress?: Press;
  /** The all-purpose button needs its press; the empty text hides it. */
  alterIcon?: string;
  alterIconPress?: Press;
  isRefreshIcon?: boolean;
  refreshIconPress?: Press;
  /**
   * Adds a spinner beside the buttons; it neither hides nor disables them.
   */
  isLoading?: boolean;
  isMoreIcon?: boolean;
  moreIconPress?: Press;
  savePress?: Press;
};

/**
 * What a screen reader says for a glyph. The stars are named for what a press does: the full one
 * removes the star, the outline adds it.
 */
const spokenNames: Record<string, string> = {
  search: 'Search',
  edit: 'Edit',
  delete: 'Delete',
  info: 'Information',
  'info-outline': 'Information',
  star: 'Remove star',
  'star-outline': 'Add star',
  today: 'Calendar',
  'calendar-month': 'Calendar',
  person: 'Profile',
  'contacts-outline': 'Contacts',
  widgets: 'Modules',
  questioncircleo: 'Support',
  food: 'Food',
  'qrcode-scan': 'Scan QR code',
};

/**
 * A glyph missing from the table is read by its own name without the hyphens: 'arrow-left' becomes
 * "arrow left".
 */
const spoken = (icon: string) => spokenNames[icon] ?? icon.replaceAll('-', ' ');

/** The right end of the app bar. */
export function BarActions(bar: BarActionProps) {
  // The defaults replace only undefined. An empty `alterIcon` therefore stays empty and hides its
  // button, while leaving it out gives 'info' as soon as there is a press.
  const { foodBankIconName: food = 'food', deleteIcon, alterIcon = 'info' } = bar;
  return (
    <>
      {bar.onRightMenuPress && <OwnPhoto onPress={bar.onRightMenuPress} />}
      {bar.foodBankIcon && (
        <BarButton name={food} label={spoken(food)} onPress={bar.foodBankPress} />
      )}
      {bar.isSupport && (
        <BarButton name="questioncircleo" label="Support" onPress={bar.supportIconPress} />
      )}
      {bar.infoIconPress && (
        <BarButton name="information" label="Information" size={26} onPress={bar.infoIconPress} />
      )}
      {deleteIcon && bar.deleteIconPress ? (
        <BarButton name={deleteIcon} label="Delete" onPress={bar.deleteIconPress} />
      ) : null}
      {bar.statusText && <StatusChip text="Pending" style={styles.spaced} />}
      {bar.components}
      {bar.personIconPress && (
        <BarButton name="logout" label="Log out" onPress={bar.personIconPress} />
      )}
      {alterIcon && bar.alterIconPress ? (
        <BarButton name={alterIcon} label={spoken(alterIcon)} onPress={bar.alterIconPress} />
      ) : null}
      {bar.isRefreshIcon && (
        <BarButton name="refresh" label="Refresh" onPress={bar.refreshIconPress} />
      )}
      {bar.isLoading && (
        <ActivityIndicator
          aria-label="Loading"
          size={20}
          color={COLORS.white}
          style={styles.spaced}
        />
      )}
      {bar.isMoreIcon && (
        <BarButton name="more-vert" label="More options" onPress={bar.moreIconPress} />
      )}
      {bar.savePress && (
        <Box onPress={bar.savePress} hitSlop={8} style={[styles.save, styles.spaced]}>
          <CustomTextNew text="SAVE" txtColor={COLORS.white} txtSize={13} txtWeight="600" />
        </Box>
      )}
    </>
  );
}

/**
 * A component of its own, so that the hook for the user runs only while the photo is shown.
 */
function OwnPhoto({ onPress }: { onPress: Press }) {
  return (
    <Box aria-label="Profile" onPress={onPress} style={styles.photoButton}>
      <CustomImageNew imageId={useUser().intProfileImageUrl} imgStyle={styles.photo} />
    </Box>
  );
}

/**
 * The photo's 30 points and a padding of 7 on each side make a press area of 44.
 */
const styles = StyleSheet.create({
  spaced: { marginHorizontal: 10 },
  photoButton: { padding: 7 },
  photo: { width: 30, height: 30, borderRadius: 15 },
  save: {
    paddingVertical: 7,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: COLORS.transparentWhite,
    borderRadius: 100,
    backgroundColor: COLORS.primary,
  },
});
