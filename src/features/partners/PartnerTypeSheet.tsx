/*
 * Asks which type of partner someone wants to be and passes the answer on. A press closes the
 * sheet first, then either hands the type to the parent or, for an employee, opens the recruiting
 * page and leaves the parent's onChoose uncalled.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useRootNavigation } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';

export type PartnerType = { partnerTypeId: number; partnerTypeName: string };

const EMPLOYEE = 3;

/**
 * Listed in the order in which the rows appear. The id 2 is also the one that company/Business.tsx
 * compares with intPartnerTypeId to offer a business unit, so the two must stay equal.
 */
const PARTNER_TYPES: PartnerType[] = [
  { partnerTypeId: 1, partnerTypeName: 'Supplier' },
  { partnerTypeId: 2, partnerTypeName: 'Customer' },
  { partnerTypeId: EMPLOYEE, partnerTypeName: 'Employee' },
];

const QUESTION = 'What type of business partner are you want?';

type Props = {
  open: boolean;
  /**
   * Called on every choice too, before onChoose, so it must not discard anything that onChoose
   * still needs.
   */
  onClose: () => void;
  /** Stands before each name. */
  mark: ReactNode;
  /** Never gets "Employee": who wants to become one is sent to the recruiting page. */
  onChoose: (partnerType: PartnerType) => void;
};

/** The first step of a registration. */
export function PartnerTypeSheet({ open, onClose, mark, onChoose }: Props) {
  const navigation = useRootNavigation();

  // Pressing "Customer" runs onClose and then onChoose with id 2; pressing "Employee" runs onClose
  // and then navigates.
  function choose(partnerType: PartnerType) {
    onClose();
    if (partnerType.partnerTypeId === EMPLOYEE) navigation.navigate('WebviewForEmpReg');
    else onChoose(partnerType);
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
          {mark}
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
