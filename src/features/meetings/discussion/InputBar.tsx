import { useRef, type ReactNode } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { browserOnly } from '@/platform/browserOnly';
import { Box } from '@/ui/Box';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { useToastsAbove } from '@/ui/toast';
import { handleText, without, type Typed } from './dictation';
import type { VoiceTyping } from './useVoiceTyping';

type Post = (text: string) => Promise<unknown>;

/**
 * The message that is being written. It outlasts a look at another tab, and so does its sending: else it
 * could go out again from there. `sent` counts those that have gone, or may have.
 */
export function useMessage() {
  const { control, getValues, setValue } = useForm<{ typed: Typed; sent: number }>({
    defaultValues: { typed: { text: '' }, sent: 0 },
  });
  const setTyped = (change: (now: Typed) => Typed) => setValue('typed', change(getValues('typed')));

  const sendDisMsg = useAction({
    call: (text: string, post: Post) => post(text),
    says: { done: 'Sent successful' },
    // Also after a lost answer, but not waited for: the next message can follow at once.
    async reload() {
      setValue('sent', getValues('sent') + 1);
    },
    after: (sent) => setTyped((now) => without(now, sent)),
  });
  return { control, setTyped, send: sendDisMsg.run };
}

export type Message = ReturnType<typeof useMessage>;

type Props = {
  message: Message;
  voice: VoiceTyping;
  post: Post;
  /** Stands in the send button's place while the input is empty. */
  children: ReactNode;
};

const HEIGHT = 61;

/** Follows what is typed by itself, so that a letter redraws none of the entries. */
export function InputBar({ message, voice, post, children }: Props) {
  const { control, setTyped } = message;
  const typed = useWatch({ control, name: 'typed' });
  const input = useRef<TextInput>(null);
  useToastsAbove(HEIGHT);

  function send() {
    voice.stop();
    message.send(typed.text, post);
  }

  function listen() {
    if (!Keyboard.isVisible()) input.current?.focus();
    voice.start((phrase) => setTyped((now) => handleText(now, phrase)));
  }

  return (
    <View style={styles.bar}>
      <TextInput
        ref={input}
        aria-label="Write something"
        placeholder="Write something"
        placeholderTextColor={COLORS.graySubText}
        multiline
        value={typed.text}
        onChangeText={(text) => setTyped((now) => ({ ...now, text }))}
        onSelectionChange={({ nativeEvent: { selection } }) =>
          setTyped((now) => ({ ...now, cursor: selection.start }))
        }
        style={styles.input}
      />
      <Box
        aria-label="Voice typing"
        aria-busy={voice.isListening}
        onPress={listen}
        onLongPress={voice.chooseLanguage}
        style={[styles.voice, voice.isListening && styles.listening]}
      >
        <Icon name="keyboard-voice" color={voice.isListening ? COLORS.red : COLORS.graySubText} />
      </Box>
      {typed.text === '' ? children : <BarAction name="send" label="Send" onPress={send} />}
    </View>
  );
}

export const BarAction = (props: { name: string; label: string; onPress: () => void }) => (
  <IconButton {...props} size={22} color={COLORS.white} style={styles.action} />
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: COLORS.iconGrayBackground,
    backgroundColor: COLORS.white,
  },
  input: {
    flex: 1,
    minHeight: 44,
    maxHeight: 120,
    paddingVertical: 11,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: COLORS.newGray,
    color: COLORS.textNewBold,
    fontSize: 15,
    lineHeight: 22,
    ...browserOnly({ fieldSizing: 'content', outlineStyle: 'none' }),
  },
  voice: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  listening: { backgroundColor: '#FFE3E3' },
  action: { backgroundColor: COLORS.primary },
});
