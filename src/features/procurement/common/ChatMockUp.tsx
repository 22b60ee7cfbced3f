/*
 * Draws a chat page out of constants: each entry of `senders` becomes one message, and a row with
 * a text field stands in the page's footer. The sender alone decides a message's side, icon and
 * colours, while the words and the time are the same for both. What is typed stays in the field,
 * as no state or handler is tied to it, and the icons beside it have no press handler.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { browserOnly } from '@/platform/browserOnly';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

/**
 * Shown as the name over the message too, so another spelling here changes the screen.
 */
type Sender = 'Purchaser' | 'Supplier';

type Props = {
  /** One message from each. */
  senders: readonly Sender[];
  /** Above the messages. */
  children?: ReactNode;
};

/** A mock-up of a chat about one item's price. Its content is fixed, and it sends nothing. */
export const ChatMockUp = ({ senders, children }: Props) => (
  <Page title="Chat" contentContainerStyle={styles.page} footer={<InputRow />}>
    {children}
    {senders.map((from, at) => (
      <Message key={at} from={from} />
    ))}
  </Page>
);

function Message({ from }: { from: Sender }) {
  // The chat is seen from the purchaser's side: that message stands on the right in the primary
  // colour, the supplier's on the left in grey.
  const isOwn = from === 'Purchaser';
  // Used twice below: on the whole message it places the head and the bubble, and on the inner
  // view it lines the name up with the time.
  const side = isOwn ? styles.right : styles.left;
  return (
    <View style={[styles.message, side]}>
      <View style={[styles.sender, isOwn && styles.mirrored]}>
        <View style={styles.face}>
          <Icon name={isOwn ? 'person' : 'label'} size={20} color={COLORS.graySubText} />
        </View>
        <View style={side}>
          <CardLine as="label" text={from} />
          <CardLine as="small" text="25 Sep 2022, Sun 12:30 PM" />
        </View>
      </View>
      <View style={[styles.bubble, isOwn && styles.own]}>
        <CustomTextNew
          text="The price is too much. My negotiate price is 50,500৳"
          txtColor={isOwn ? COLORS.white : COLORS.textNewBold}
          lineHight={20}
        />
      </View>
    </View>
  );
}

/**
 * Doubles as the accessible label, so the field keeps its name once typed text hides the
 * placeholder.
 */
const PLACEHOLDER = 'Write a item description';

const InputRow = () => (
  <View style={styles.inputRow}>
    <View style={styles.box}>
      <TextInput
        multiline
        aria-label={PLACEHOLDER}
        placeholder={PLACEHOLDER}
        placeholderTextColor={COLORS.graySubText}
        style={styles.input}
      />
      <Icon name="attach-file" size={22} color={COLORS.graySubText} />
    </View>
    <View style={styles.send}>
      <Icon name="send" size={22} color={COLORS.white} />
    </View>
  </View>
);

/**
 * The input's `maxHeight` is four lines of 20 plus 12 of padding above and below: 4 × 20 + 24 =
 * 104. The send button is 22 + 2 × 12 = 46 wide, so a radius of 23 makes it a circle. In a
 * browser, `fieldSizing` lets the field grow with its text.
 */
const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  message: { gap: 6 },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  sender: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mirrored: { flexDirection: 'row-reverse' },
  face: { padding: 8, borderRadius: 18, backgroundColor: COLORS.newGray },
  bubble: { maxWidth: '80%', padding: 12, borderRadius: 12, backgroundColor: COLORS.newGray },
  own: { backgroundColor: COLORS.primary },
  inputRow: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 12 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 12,
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 23,
  },
  input: {
    flex: 1,
    maxHeight: 104,
    paddingVertical: 12,
    color: COLORS.textNewColor,
    fontSize: 14,
    lineHeight: 20,
    ...browserOnly({ fieldSizing: 'content', outlineStyle: 'none' }),
  },
  send: { padding: 12, borderRadius: 23, backgroundColor: COLORS.primary },
});
