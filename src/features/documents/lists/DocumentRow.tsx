/*
 * Draws one document of a list as a card, with a button that opens a menu of actions beneath it.
 * The row keeps no state of its own: the list says through isShow whether the menu is open,
 * openMenu asks the list to open it, and a reload closes it again. The role decides which date,
 * sender and status appear, and is passed on to the details screen as its title. The entries of
 * the menu come from useDocumentActions, so this code only lays them out and wraps their presses.
 */
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { useRootNavigation } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { date_formaterWithoutYear } from '@/ui/format/dates';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { raiseShields } from '@/ui/layers/PressShield';
import { approvalColours } from '@/ui/looks/status';
import { BARE_WORD, StatusChip } from '@/ui/StatusChip';
import { COLORS, fitted } from '@/ui/theme';
import type { DocumentInboxRow } from '../records';
import { useDocumentActions, type Role } from '../useDocumentActions';

type Props = {
  item: DocumentInboxRow;
  role: Role;
  /** Its menu is open. */
  isShow: boolean;
  openMenu: () => void;
  /**
   * Loads the whole list again. useDocuments forgets the open row at the start of a load, so this
   * also closes the menu.
   */
  reload: () => Promise<void>;
};

export function DocumentRow({ item, role, isShow, openMenu, reload }: Props) {
  const navigation = useRootNavigation();
  const isOwn = role === 'Application';
  // Called for closed rows too, because a hook has to run in every render; isShow only decides
  // whether the result is drawn.
  const actions = useDocumentActions(item, role, {
    popFrom: isOwn ? 1 : undefined,
    // There is no separate way to close: the reload does it. The promise is dropped, since
    // closeMenu returns nothing.
    closeMenu: () => void reload(),
    done: { reload },
    show: reload,
  });

  const title = trimmed(item.strDocumentTitle);
  // Left empty for the user's own documents, and the text below then stays empty too instead of
  // reading "Send by" with no name after it.
  const sender = isOwn ? '' : trimmed(item.strSenderName);
  // A plain recipient (View) sees no status, even if the row carries one.
  const status = isOwn || role === 'Approval' ? trimmed(item.strApprovalStatus) : '';
  // Both inbox roles pass this same value, View as well as Approval; only the title tells the two
  // apart.
  const from = isOwn ? undefined : 'inbox-approval';

  /** Rows move as a menu opens or closes, and its entries ask no question. */
  const shielded = (press: () => void) => () => {
    // Comes before the press, which may already change which row is open.
    raiseShields();
    press();
  };

  return (
    <Card style={[styles.card, isShow && styles.open]}>
      <View style={styles.line}>
        <Box
          onPress={() => navigation.navigate('DocDetails', { item, title: role, from })}
          style={styles.main}
        >
          <DateBadge date={isOwn ? item.insertDate : item.dteSharedDate} />
          <View style={styles.texts}>
            <CustomTextNew text={title} numberOfLines={3} txtStyle={styles.title} />
            <CustomTextNew text={trimmed(item.strDocCategoryName)} txtStyle={styles.small} />
            <CustomTextNew text={sender && `Send by ${sender}`} txtStyle={styles.small} />
          </View>
        </Box>
        <StatusChip
          text={status}
          colours={approvalColours(status) ?? BARE_WORD}
          style={styles.chip}
        />
        <IconButton name="more-vert" label={`Actions for ${title}`} onPress={shielded(openMenu)} />
      </View>
      {isShow && (
        <View role="toolbar" aria-label="Actions" style={styles.menu}>
          {actions.map(({ text, icon, onPress }) => (
            <Box key={text} aria-label={text} onPress={shielded(onPress)} style={styles.entry}>
              <Icon name={icon} size={22} color={COLORS.primary} />
              <CustomTextNew text={text} txtSize={fitted(12)} lineHight={16} txtAlign="center" />
            </Box>
          ))}
        </View>
      )}
    </Card>
  );
}

function DateBadge({ date }: { date: string | null | undefined }) {
  // The formatted date is cut at its spaces: "05 Mar" would give "05" above "Mar". Without a
  // space, month is undefined and only the upper text has content.
  const [day, month] = date_formaterWithoutYear(date ?? null).split(' ');
  return (
    <View style={styles.badge}>
      <CustomTextNew text={day} txtColor={COLORS.activeText} txtSize={17} txtWeight="700" />
      <CustomTextNew text={month} txtColor={COLORS.activeText} txtSize={12} txtWeight="500" />
    </View>
  );
}

/**
 * A closed card already has its border, only transparent, so opening the menu changes a colour and
 * does not shift the content by a pixel.
 */
const styles = StyleSheet.create({
  card: { padding: 0, borderWidth: 1, borderColor: COLORS.transparent },
  open: { borderColor: COLORS.primary },
  line: { flexDirection: 'row', alignItems: 'center' },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 48,
    minHeight: 48,
    borderRadius: 8,
    backgroundColor: COLORS.activeBackground,
  },
  texts: { flex: 1, gap: 1 },
  title: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  small: { color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  chip: { maxWidth: '30%' },
  menu: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: COLORS.iconGrayBackground },
  entry: { flex: 1, alignItems: 'center', gap: 4, paddingVertical: 10 },
});
