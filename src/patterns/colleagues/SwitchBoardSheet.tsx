/*
 * Lists links in a sheet and opens the one that is pressed. The rows come from the parent, which
 * passes an empty list while they load, so the sheet itself neither fetches nor waits.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { trimmed } from '@/network/answers';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import type { SwitchBoardRow } from './operations';
import { followLink } from './reach';

type Props = { open: boolean; onClose: () => void; rows: SwitchBoardRow[] };

/** The links that a colleague has put up for others. */
export function SwitchBoardSheet({ open, onClose, rows }: Props) {
  // A row whose link is empty after trimming would be a press that leads nowhere.
  const links = rows.filter((row) => trimmed(row.strSwitchBoardLink));

  // Closes first, so the sheet is not left standing open behind what the link opens.
  function follow(link: unknown) {
    onClose();
    followLink(link);
  }

  // A link without a name shows its own text instead.
  return (
    <Sheet open={open} onClose={onClose} share={1 / 1.8} title=" Switch Board ">
      <ScrollView>
        {links.map(({ strSwitchBoardName: name, strSwitchBoardLink: link }, at) => (
          <Box key={at} onPress={() => follow(link)} style={styles.row}>
            <Icon name="link" size={22} color={COLORS.blue} style={turnedLink} />
            <CustomTextNew text={trimmed(name) || link} txtStyle={styles.name} />
          </Box>
        ))}
      </ScrollView>
    </Sheet>
  );
}

/**
 * Shared with the strip, so that both draw the link icon at the same slant.
 */
export const turnedLink = { transform: [{ rotate: '135deg' }] };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 13 },
  name: {
    flex: 1,
    color: COLORS.blue,
    fontSize: 15,
    fontStyle: 'italic',
    textDecorationLine: 'underline',
  },
});
