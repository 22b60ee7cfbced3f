/*
 * Turns a list of plain records into rows, each with an optional remove button, a title, grey
 * lines and an arrow. The remove button stands beside the pressable box, not in it, so removing an
 * entry does not also open it. Rows are keyed by position, so they should keep no state of their
 * own.
 */
import { StyleSheet, View } from 'react-native';
import { Box } from './Box';
import { CustomTextNew } from './CustomTextNew';
import { orText } from './format/fallbacks';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { Lines } from './Lines';
import { COLORS } from './theme';

export type Entry = {
  title: string | null | undefined;
  /** Under the title, in grey. Empty ones take no room. */
  lines: readonly (string | null | undefined)[];
  /** Each of them ends in an ellipsis where it would wrap. */
  isBrief?: boolean;
  /**
   * Does not govern the arrow: that follows `hasArrows`, for all the rows alike.
   */
  onPress?: () => void;
  /** Puts a remove icon before the title. */
  remove?: { onPress: () => void; disabled?: boolean };
};

/** A document's items or suppliers, with a thin line between them. */
export function Entries({ of, hasArrows = true }: { of: readonly Entry[]; hasArrows?: boolean }) {
  // Without entries nothing is drawn, not even the frame of `Lines`.
  if (of.length === 0) return null;
  return (
    <Lines>
      {of.map(({ title, lines, isBrief, onPress, remove }, at) => (
        <View key={at} style={styles.row}>
          {remove && <RemoveButton name={title} {...remove} />}
          <Box onPress={onPress} style={[styles.row, styles.main]}>
            <View style={styles.texts}>
              <CustomTextNew text={orText(title)} txtStyle={styles.title} />
              {lines.map((line, place) => (
                <CustomTextNew
                  key={place}
                  text={line}
                  subTxt
                  txtSize={13}
                  lineHight={19}
                  numberOfLines={isBrief ? 1 : undefined}
                />
              ))}
            </View>
            {hasArrows && <Icon name="chevron-right" color={COLORS.graySubText} />}
          </Box>
        </View>
      ))}
    </Lines>
  );
}

type RemoveProps = NonNullable<Entry['remove']> & { name: Entry['title'] };

/**
 * The spread brings `onPress` and `disabled`, and stands last, so it would override a setting
 * above it. The title serves only for the label, which tells the buttons of several rows apart; a
 * disabled button turns from red to grey.
 */
export const RemoveButton = ({ name, ...button }: RemoveProps) => (
  <IconButton
    removes
    name="highlight-off"
    size={22}
    label={`Remove ${orText(name)}`}
    color={button.disabled ? COLORS.graySubText : COLORS.red}
    style={styles.remove}
    {...button}
  />
);

/**
 * `row` serves both the outer line and the pressable box within it. The negative margin draws the
 * remove icon 12 points to the left.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  main: { flex: 1, gap: 8, paddingVertical: 10 },
  texts: { flex: 1, gap: 1 },
  title: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '500' },
  remove: { marginLeft: -12 },
});
