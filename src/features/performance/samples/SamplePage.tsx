/*
 * Draws a page from plain data: a fixed task head, an optional PDF row, then a band, a heading and
 * the blocks of each section. `drawn` picks the layout of a block by the key it carries, and lets
 * ready-made elements through for whatever no shape covers. No state is kept, and a press on the
 * PDF row only shows a warning.
 */
import { Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { Band } from '@/ui/Band';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { Icon } from '@/ui/Icon';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { ChipLine, TaskHead, TraitLine } from '../routine/parts';

// How the papers behind an operational task are to look. Their content is a sample, the same for
// everybody: no call supplies the real one yet, and no screen leads here.

type Pair = readonly [string, string];

/** A paragraph, or lines of one sort. */
type Block =
  | string
  | ReactElement
  | { lead: string }
  /** Each behind its number, letter or dot. */
  | { marked: readonly Pair[] }
  | { terms: readonly Pair[] }
  | { facts: readonly Pair[] };

/**
 * Blocks are drawn in the order given. The heading also serves as the React key, so no two
 * sections of a page may share one.
 */
export type Section = { heading: string; blocks: readonly Block[] };

/**
 * Without `pdf` the row is left out; the text is just the label of that row.
 */
type Props = { title: string; pdf?: string; sections: readonly Section[] };

export const SamplePage = ({ title, pdf, sections }: Props) => (
  <Page title={title}>
    <View style={styles.section}>
      <TaskHead name="Reconcile the bank statements">
        <TraitLine difficulty="High Importance" frequency="Monthly Frequency" />
        <ChipLine>
          <StatusChip text="JR-101" colours={{}} />
          <StatusChip text="Do First" colours={{ background: COLORS.primary }} />
        </ChipLine>
      </TaskHead>
      {pdf !== undefined && (
        <Box
          onPress={() => showToast('This document has not been stored yet', 'warning')}
          style={styles.pdf}
        >
          <Icon name="picture-as-pdf" size={20} color={COLORS.red} />
          <CustomTextNew text={pdf} />
          <Icon name="arrow-forward" size={18} />
        </Box>
      )}
    </View>
    {sections.map(({ heading, blocks }) => (
      <Fragment key={heading}>
        <Band />
        <View style={styles.section}>
          <CustomTextNew text={heading} role="heading" txtStyle={styles.heading} />
          {blocks.map((block, at) => (
            <Fragment key={at}>{drawn(block)}</Fragment>
          ))}
        </View>
      </Fragment>
    ))}
  </Page>
);

/**
 * The order of the tests matters. Strings go first because `in` throws on a primitive, and
 * elements go next so that they are returned untouched before any key is looked for.
 */
function drawn(block: Block): ReactNode {
  if (typeof block === 'string') return <CustomTextNew text={block} lineHight={21} />;
  if (isValidElement(block)) return block;
  if ('lead' in block) return <CustomTextNew text={block.lead} txtWeight="600" lineHight={21} />;
  if ('facts' in block) {
    return (
      <Facts values="in a column" facts={block.facts.map(([label, value]) => ({ label, value }))} />
    );
  }
  // Term and meaning are nested in one text so that they wrap as a single paragraph: ['BRS', 'Bank
  // reconciliation statement'] reads "BRS: Bank reconciliation statement". The key is the place,
  // so a term may occur twice.
  if ('terms' in block) {
    return block.terms.map(([term, meaning], at) => (
      <Text key={at} style={styles.text}>
        <Text style={styles.term}>{`${term}: `}</Text>
        <Text style={styles.grey}>{meaning}</Text>
      </Text>
    ));
  }
  // Narrows the type for the lines below, and draws nothing for a block that carries none of the
  // known keys.
  if (!('marked' in block)) return null;
  // Mark and text are two columns, so a long text wraps beside its mark and not beneath it.
  return block.marked.map(([mark, text], at) => (
    <View key={at} style={styles.line}>
      <Text style={[styles.text, styles.term]}>{mark}</Text>
      <Text style={[styles.text, styles.wide]}>{text}</Text>
    </View>
  ));
}

const styles = StyleSheet.create({
  section: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  pdf: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 100,
  },
  heading: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  text: { color: COLORS.textNewColor, fontSize: 14, lineHeight: 21 },
  term: { fontWeight: '500' },
  grey: { color: COLORS.graySubText },
  line: { flexDirection: 'row', gap: 8 },
  wide: { flex: 1 },
});
