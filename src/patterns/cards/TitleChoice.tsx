import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { PickWindow } from '@/ui/layers/PickWindow';
import { COLORS } from '@/ui/theme';

type Props = {
  /** What is chosen here: the title of the list. */
  label: string;
  options: readonly { value: number; label: string }[];
  value: number;
  /** Also runs when what was chosen is picked again. */
  onPick: (value: number) => void;
};

/** A pick list without frame or form, for the title line of a panel. */
export function TitleChoice({ label, options, value, onPick }: Props) {
  const [open, setOpen] = useState(false);
  const chosen = options.find((option) => option.value === value);
  return (
    <>
      <Box
        aria-label={`${label}: ${chosen?.label}`}
        aria-expanded={open}
        onPress={() => setOpen(true)}
        style={styles.choice}
      >
        <CustomTextNew text={chosen?.label} txtColor={COLORS.primary} txtWeight="600" />
        <Icon name="caretdown" color={COLORS.primary} />
      </Box>
      <PickWindow
        open={open}
        onClose={() => setOpen(false)}
        title={label}
        options={options}
        isChosen={(option) => option === chosen}
        onPick={(option) => onPick(option.value)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginVertical: -10,
    marginRight: -6,
    paddingLeft: 10,
  },
});
