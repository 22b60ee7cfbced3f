import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonBar } from '@/ui/ButtonBar';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { NoData } from '@/ui/NoData';
import { COLORS } from '@/ui/theme';
import { LoadFailed } from '../loading/LoadFailed';
import type { Load } from '../loading/useLoad';
import { Page } from '../Page';
import type { Person } from './chosen';
import { PeopleList, PeopleSearch, type Choosing } from './PeopleList';
import { SEARCH_FROM, type Contacts } from './useContacts';

export type PickerTexts = { title: string; heading?: string; hint?: string; button: string };

type Props = Choosing & {
  texts: PickerTexts;
  /** The server's contacts, which can be searched, or a few given people. */
  from: Contacts | (Pick<Load, 'busy' | 'failed' | 'retry'> & { rows: readonly Person[] });
  onDone: () => void;
  /** While nobody is chosen, the button in a `bar` is grey, and a `floating` one is absent. */
  button?: 'bar' | 'floating';
  /** False leaves a list without rows blank. */
  saysEmpty?: boolean;
};

/** A whole screen on which colleagues are chosen. It shows no spinner, neither to load nor to save. */
export function PeoplePicker(props: Props) {
  const { texts, from, onDone, button = 'bar', saysEmpty = true, ...choosing } = props;
  const { into } = choosing;

  /** What was chosen when the picker opened. Its arrow returns to that. */
  const [before] = useState(into.lines);
  function putBack() {
    into.lines.forEach(into.remove);
    before.forEach(into.put);
  }

  const isReady = !choosing.busy && into.lines.length > 0;
  const floats = button === 'floating';
  const noRows = <NoRows isTooShort={'text' in from && from.isTooShort} />;

  return (
    <Page
      title={texts.title}
      onLeave={putBack}
      isScrollView={false}
      footer={
        !floats && <ButtonBar of={[{ text: texts.button, onPress: onDone }]} disabled={!isReady} />
      }
      isFloatBottomButton={floats && isReady}
      btnText={texts.button}
      singleFloatBtmBtnPress={onDone}
    >
      <View style={[styles.head, !texts.heading && styles.bare]}>
        <CustomTextNew text={texts.heading} role="heading" txtStyle={styles.heading} />
        <CustomTextNew text={texts.hint} subTxt />
        {'text' in from && <PeopleSearch text={from.text} setText={from.setText} />}
      </View>
      <PeopleList
        {...choosing}
        rows={from.rows}
        empty={from.failed ? <LoadFailed of={from} /> : saysEmpty && !from.busy ? noRows : null}
        isUnderButton={floats}
      />
    </Page>
  );
}

function NoRows({ isTooShort }: { isTooShort: boolean }) {
  if (!isTooShort) return <NoData text="No data found" />;
  const hint = `Type at least ${SEARCH_FROM} characters to search.`;
  return <CustomTextNew text={hint} subTxt txtAlign="center" padTop={24} />;
}

const styles = StyleSheet.create({
  head: { gap: 2, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  bare: { paddingTop: 4 },
  heading: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '600' },
});
