/*
 * Draws the bell with its unread badge, and on a press clears the count and opens the notification
 * list. The number lives in a shared store, so a reset made by one bell reaches the others through
 * the same hook.
 */
import { StyleSheet, View } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { setBadge } from '@/platform/notifications';
import { unread, useUnread } from '@/session/unread';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';

/** The bell of every shell's app bar. All bells show the one unread count. */
export function NotificationCounter() {
  const open = useOpen();
  const count = useUnread();

  // The count drops at the press itself, before the list has loaded anything. The phone's badge is
  // not awaited, so a slow call cannot hold up the navigation.
  function openList() {
    void setBadge(0);
    unread.zero();
    open(['NotificationIndex']); // the list empties the phone's tray
  }

  // The label speaks the full number, which is why the badge is hidden from screen readers: 250 is
  // read as 250 while the badge shows 99+.
  return (
    <View>
      <IconButton
        name={count > 0 ? 'notifications-active' : 'notifications'}
        label={count > 0 ? `Notifications, ${count} unread` : 'Notifications'}
        color={COLORS.white}
        onPress={openList}
      />
      {count > 0 && (
        <View style={styles.badge} aria-hidden>
          <CustomTextNew text={count > 100 ? '99+' : count} txtStyle={styles.count} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 2,
    right: 0,
    minWidth: 17,
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: COLORS.red,
    pointerEvents: 'none',
  },
  count: {
    color: COLORS.white,
    fontSize: 10,
    lineHeight: 17,
    fontWeight: '700',
    textAlign: 'center',
  },
});
