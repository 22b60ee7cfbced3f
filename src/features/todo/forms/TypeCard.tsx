/*
 * Shows the current task type as a line that can be pressed, which opens a list of types. The card
 * itself holds only whether that list is open. The type belongs to the parent, which gets a pick
 * through onPick and has to pass the new type back before the line shows it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BlockHead } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { PickWindow } from '@/ui/layers/PickWindow';
import { COLORS } from '@/ui/theme';

export type TypeWords = {
  hint: string;
  icon: string;
  /** At the line's end; without it three dots stand there. */
  change?: string;
  /**
   * The list shows label, while value is what goes to onPick and is compared with type. A type
   * that equals none of the values leaves the list without a chosen entry.
   */
  types: readonly { value: string; label: string }[];
};

type Props = { words: TypeWords; type: string; onPick: (type: string) => void };

/** The head of both task forms: the task's type, and the list from which another is chosen. */
export function TypeCard({ words, type, onPick }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <Card>
      <BlockHead title="Empower Your Productivity" hint={words.hint} />
      <Box aria-label={`Task type: ${type}`} onPress={() => setOpen(true)} style={styles.line}>
        <Icon name={words.icon} size={22} color={COLORS.primary} />
        <CustomTextNew text={type} txtStyle={styles.type} />
        {words.change ? (
          <CustomTextNew text={words.change} txtColor={COLORS.primary} txtWeight="600" />
        ) : (
          <Icon name="more-horiz" color={COLORS.graySubText} />
        )}
      </Box>
      <PickWindow
        open={isOpen}
        onClose={() => setOpen(false)}
        title="Task Type"
        isShort
        options={words.types}
        isChosen={({ value }) => value === type}
        onPick={({ value }) => onPick(value)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    marginTop: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: COLORS.lightGray2,
  },
  type: { flex: 1, color: COLORS.textNewBold, fontSize: 15, fontWeight: '500' },
});
