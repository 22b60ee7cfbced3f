/*
 * Draws the supplier's start menu as a column of cards, with rows chosen by the business partner
 * class of the signed-in user. Pressing a card opens the target its row carries, while the bar
 * holds the notification counter and the way to the profile. Whenever the screen gains focus, the
 * secure flag is turned on and the chosen unit is emptied, so a return from a module starts
 * afresh.
 */
import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { Page } from '@/patterns/Page';
import { useOpen } from '@/patterns/screens';
import { enableSecureFlag } from '@/platform/secureFlag';
import { useUser } from '@/session/useUser';
import { clearUnit } from '@/session/workingUnit';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { NotificationCounter } from '../notifications/NotificationCounter';
import { supplierMenu } from './menus';

/**
 * Kept outside the component because useFocusEffect runs its callback again when it is given a new
 * function. One made during render would empty the unit at each render while the menu is in focus.
 */
function onShow() {
  enableSecureFlag();
  // Each screen that is opened from here begins with a choice of its own.
  clearUnit();
}

export function SupplierCoreModules() {
  const open = useOpen();
  const rows = supplierMenu(useUser().businessPartnerClass);
  useFocusEffect(onShow);
  return (
    <Page
      title="Supplier Portal"
      leaves="none"
      bar={{
        components: <NotificationCounter />,
        alterIcon: 'person',
        alterIconPress: () => open(['SupplierMoreInfo']),
      }}
      isScrollView={false}
      style={styles.page}
    >
      {rows.map(({ icon, title, subTitle, to }) => (
        <Card key={title} onPress={() => open(to)} style={styles.row}>
          <RoundBadge icon={icon} tint={COLORS.primary} size={44} iconSize={25} />
          <View style={styles.texts}>
            <CustomTextNew text={title} txtSize={16} lineHight={24} txtWeight="500" />
            <CustomTextNew text={subTitle} subTxt txtSize={13} lineHight={18} />
          </View>
          <Icon name="keyboard-arrow-right" color={COLORS.graySubText} />
        </Card>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 6 },
  // Six of them have to fit on a small phone: the menu does not scroll.
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1 },
});
