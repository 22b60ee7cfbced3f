/*
 * Runs dictation, and the choice of its language, for one input. `start` opens a session whose
 * phrases go to the caller's function, and `callOff` holds the way to cancel it while it lasts.
 * The session's own end, a stop or the loss of focus clears both that and `isListening`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { dictate } from '@/platform/speech';
import type { Language } from '@/platform/speech/types';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Sheet } from '@/ui/Sheet';

const LANGUAGES: { label: string; tag: Language }[] = [
  { label: 'English', tag: 'en-US' },
  { label: 'Bangla', tag: 'bn' },
];

/** Listens for one phrase at a time, and never behind another screen. Draw `sheet`. */
export function useVoiceTyping() {
  const [language, setLanguage] = useState<Language>('en-US');
  const [isChoosing, setChoosing] = useState(false);
  const [isListening, setListening] = useState(false);
  const callOff = useRef<() => void>(undefined);

  const onEnd = useCallback(() => {
    callOff.current = undefined;
    setListening(false);
  }, []);
  const stop = useCallback(() => {
    callOff.current?.();
    onEnd();
  }, [onEnd]);
  // `stop` is the effect's cleanup, so it runs on blur and on unmount. It must stay the same
  // function between renders, or a redraw would cut the phrase off.
  useFocusEffect(useCallback(() => stop, [stop]));

  function start(onPhrase: (text: string) => void) {
    // While a session runs, another tap opens none, and the newly passed `onPhrase` is ignored in
    // favour of the first.
    callOff.current ??= dictate(language, { onPhrase, onEnd });
    setListening(true);
  }

  function choose(tag: Language) {
    // A running session keeps the language it was started with, so a change ends it; picking the
    // same one again lets it go on.
    if (tag !== language) stop();
    setLanguage(tag);
    setChoosing(false);
  }

  const sheet = (
    <Sheet
      open={isChoosing}
      onClose={() => setChoosing(false)}
      title="Select language"
      share={2 / 5}
    >
      <CustomTextNew text="Convert speech into text with voice typing" subTxt padBottom={12} />
      {LANGUAGES.map(({ label, tag }) => (
        <Choice
          key={tag}
          label={label}
          mark="tick"
          isChosen={tag === language}
          onPress={() => choose(tag)}
          style={styles.language}
        />
      ))}
    </Sheet>
  );

  return { isListening, start, stop, chooseLanguage: () => setChoosing(true), sheet };
}

export type VoiceTyping = ReturnType<typeof useVoiceTyping>;

const styles = StyleSheet.create({ language: { minHeight: 52, gap: 12 } });
