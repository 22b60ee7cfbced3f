/*
 * Shows the details read from a business card, asks which type of contact it is, and offers to
 * save it. It keeps no state: the card, the chosen kind, `busy` and the actions all come from
 * `useCardReading`. Much of the layout serves one rule, that a press on the panel or its texts
 * reaches the backdrop and closes the dialog, while the choices and the button keep theirs.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Choice } from '@/ui/Choice';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Held } from '@/ui/frame/Held';
import { Layer } from '@/ui/layers/Layer';
import { COLORS, SIZES } from '@/ui/theme';
import { asRead, CONTACT_KINDS } from './operations';
import type { CardReading } from './useCardReading';

/** What was read from a paper card. Any press but on a choice or on "Save" closes it. */
export function ReadCardDialog({ card, kind, setKind, isShown, busy, close, save }: CardReading) {
  // Each label is also the React key of its line, so labels must differ, and their order here is
  // the order on screen. The address is not listed, though it is saved with the rest.
  const lines = {
    'Name: ': card.name,
    'Email: ': card.email,
    'Company: ': card.company,
    'Designation: ': card.designation,
    'Contact: ': card.contact,
    'Other Contact: ': card.other_contact,
  };

  // `busy` holds the choices as well as the button, so the kind cannot change while a save is
  // under way; closing remains possible. `collapsable={false}` keeps Android from flattening the
  // two wrapping views away, without which they could not take a press.
  return (
    <Layer
      open={isShown}
      onClose={close}
      closesOutside
      label="Visiting Card"
      style={styles.backdrop}
    >
      <View style={styles.panel}>
        <View style={styles.texts}>
          <CustomTextNew text="Visiting Card" role="heading" txtStyle={styles.title} />
          {Object.entries(lines).map(([label, value]) => (
            <Text key={label} numberOfLines={2} style={styles.line}>
              {label}
              <Text style={styles.value}>{asRead(value)}</Text>
            </Text>
          ))}
          <CustomTextNew text="Select Type:" txtStyle={styles.question} />
        </View>
        {/* Each view takes the press that held choices and a disabled button would let through. */}
        <View collapsable={false} role="radiogroup">
          <Held isHeld={busy} style={styles.kinds}>
            {CONTACT_KINDS.map(({ label, value }) => (
              <Choice
                key={value}
                label={label}
                isChosen={value === kind}
                onPress={() => setKind(value)}
                style={styles.kind}
              />
            ))}
          </Held>
        </View>
        <View collapsable={false} style={styles.save}>
          <CustomButtonNew btnText="Save" disabled={busy} isLoading={busy} onBtnPress={save} />
        </View>
      </View>
    </Layer>
  );
}

/**
 * `box-none` lets presses through the panel itself but not through its children; `none` on the
 * texts takes the children out as well. Choices of half the width stand two in a row.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: COLORS.transparentDark },
  // Presses fall through to the backdrop, which closes the dialog.
  panel: {
    width: SIZES.width / 1.2,
    padding: 20,
    borderRadius: 16,
    backgroundColor: COLORS.white,
    pointerEvents: 'box-none',
  },
  texts: { gap: 6, pointerEvents: 'none' },
  title: {
    marginBottom: 4,
    color: COLORS.textNewBold,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '600',
  },
  line: { color: COLORS.graySubText, fontSize: 14, lineHeight: 20 },
  value: { color: COLORS.textNewBold, fontWeight: '500' },
  question: { marginTop: 10, color: COLORS.textNewBold, fontSize: 15, fontWeight: '600' },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4 },
  kind: { width: '50%' },
  save: { marginTop: 12 },
});
