import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { latinDigits } from '@/ui/fields/figures';
import { COLORS } from '@/ui/theme';

export const CODE_LENGTH = 6;

const PLACES = Array.from({ length: CODE_LENGTH }, (_, place) => place);

type Props = { code: string; onChange: (code: string) => void; onSubmit: () => void };

/** One unseen field lies over the cells, so that pasting, erasing and screen readers just work. */
export function CodeCells({ code, onChange, onSubmit }: Props) {
  const [hasFocus, setHasFocus] = useState(false);
  const next = Math.min(code.length, CODE_LENGTH - 1);

  return (
    <View>
      <View style={styles.cells} aria-hidden>
        {PLACES.map((place) => (
          <View key={place} style={[styles.cell, hasFocus && place === next && styles.inFocus]}>
            <Text style={styles.character}>{code[place]}</Text>
          </View>
        ))}
      </View>
      <TextInput
        aria-label="One-time code"
        value={code}
        // Not `maxLength`: it would count the blanks around a code that is pasted from the mail.
        onChangeText={(text) =>
          onChange(latinDigits(text).replace(/\s/g, '').slice(0, CODE_LENGTH))
        }
        onSubmitEditing={onSubmit}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        autoFocus
        caretHidden
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: 8 },
  cell: {
    flex: 1,
    height: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: COLORS.offDay,
  },
  inFocus: { borderWidth: 2, borderColor: COLORS.primary },
  character: { fontSize: 28, fontWeight: '600', color: COLORS.primary },
  // Not quite 0: Android offers no "paste" on a field that cannot be seen at all.
  field: { position: 'absolute', inset: 0, opacity: 0.02, color: COLORS.white },
});
