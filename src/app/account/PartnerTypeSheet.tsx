/*
 * Asks which type of partner wants to register and opens the matching route. The parent owns
 * whether the sheet is open; a choice closes it through `onClose` and then navigates.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useRootNavigation } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';

/**
 * Named because `choose` compares against it. Both places must agree, or employees would land in
 * the form for the other types.
 */
const EMPLOYEE = 3;

const PARTNER_TYPES = [
  { partnerTypeId: 1, partnerTypeName: 'Supplier' },
  { partnerTypeId: 2, partnerTypeName: 'Customer' },
  { partnerTypeId: EMPLOYEE, partnerTypeName: 'Employee' },
];

const QUESTION = 'What type of business partner are you want?';

/** The first step of a registration: each type of partner has its own way on. */
export function PartnerTypeSheet({ open, onClose }: { open: boolean; onClose: () => void }) {
  const navigation = useRootNavigation();

  // The sheet is closed first, so it is not still open when the user comes back. Id 3 goes to
  // "WebviewForEmpReg" without params, while id 1 goes to "CustomerRegDirection" with the whole
  // entry, name included.
  function choose(partnerType: (typeof PARTNER_TYPES)[number]) {
    onClose();
    if (partnerType.partnerTypeId === EMPLOYEE) navigation.navigate('WebviewForEmpReg');
    else navigation.navigate('CustomerRegDirection', { partnerType });
  }

  return (
    <Sheet open={open} onClose={onClose} share={2 / 3} title={QUESTION}>
      {PARTNER_TYPES.map((type) => (
        <Pressable
          key={type.partnerTypeId}
          role="button"
          onPress={() => choose(type)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Icon name="person" size={24} color={COLORS.primary} />
          <CustomTextNew text={type.partnerTypeName} txtSize={16} txtWeight="500" />
        </Pressable>
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginTop: 10,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: COLORS.iconGrayBackground,
  },
  pressed: { backgroundColor: COLORS.lightPrimary2 },
});
