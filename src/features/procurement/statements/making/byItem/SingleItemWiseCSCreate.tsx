/*
 * Divides one local item's quantity among the bids it received and puts the result in the draft
 * that the item list saves from. The loaded bids give the starting shares, which reset the form.
 * Each edit passes through enter and back into the form, and the watched shares are then turned
 * into the split behind the title, the summary and Add. Bids, shares and starting shares are
 * matched by position, so all three must keep the same order.
 */
import { useLayoutEffect, useMemo, useState } from 'react';
import { useForm, useWatch, type Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { about, useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { FigureInput } from '@/ui/fields/FigureInput';
import type { Guard } from '@/ui/fields/figures';
import { figure, orText, plain } from '@/ui/format/fallbacks';
import { Joined } from '@/ui/Joined';
import { Rule } from '@/ui/Lines';
import { showToast } from '@/ui/toast';
import { currencyOf } from '../../../common/currency';
import { ItemFactsSheet, quantityFact, useLineSheet } from '../../../common/ItemFacts';
import { inCents } from '../../inCents';
import { getItemWiseStatementDetailsForCS } from '../../operations';
import { ShopHead } from '../../parts/BidderRow';
import { Aside, ItemSummary, TakenLine } from '../../parts/ItemSummary';
import { localTerms } from '../../parts/terms';
import { TermsChip } from '../../parts/TermsChip';
import type { ItemBid, ItemWiseStatement } from '../../records';
import { MakingPage } from '../MakingPage';
import { furtherScreen, madeSplit, useAddSplit } from './drafts';
import type { SplitParams, SplitProps } from './drafts';
import {
  enter,
  figuresOf,
  localFault,
  localSplit,
  madeShares,
  presetShares,
  quantityGuard,
  totalLine,
} from './localSplit';
import type { Entry, Share } from './localSplit';

/**
 * React Hook Form needs an object at the root, so the list sits under a key. Share n belongs to
 * bid n.
 */
type Values = { shares: Share[] };

/** From a million on, the app bar has no room for the cents. */
const inTitle = (amount = 0) => (amount < 1e6 ? inCents(amount) : figure(amount, 0));

/** Splits one local item among its bidders. At first the cheapest bid takes all. */
function LocalSplit({ title, draft, params: { itemLanding: item = {}, rfqId } }: SplitProps) {
  const list = useList(() => getItemWiseStatementDetailsForCS(rfqId, item.rowId), {
    when: 'open',
    ...about(rfqId, item.rowId),
  });
  const bids = list.rows;
  const { control, reset, getValues, setValue, formState } = useForm<Values>({
    defaultValues: { shares: [] },
  });
  // Read once, when the screen mounts. Add changes the draft, and a fresh read on a later render
  // would give a new start and so reset the form.
  const [made] = useState(() => madeSplit(draft, item));
  // Memoised because the effect below depends on its identity: a new array on every render would
  // reset the form each time and wipe what was typed.
  const start = useMemo(() => (made ? madeShares(bids, made) : presetShares(bids)), [bids, made]);
  // Resetting also makes these shares the form's defaults, so isDirty is measured against them and
  // not against the empty list. Until this has run, shares can be out of step with newly arrived
  // bids, which is why the rows are taken from shares and a card falls back to an empty bid.
  useLayoutEffect(() => reset({ shares: start }), [start, reset]);
  const shares = useWatch({ control, name: 'shares' });
  const split = localSplit(item, bids, shares);
  // formState is a proxy that tracks only what is read during render. Read solely inside the
  // callback below, isDirty would not be subscribed to.
  const { isDirty } = formState;
  useAsksToLeave(() => isDirty);
  const facts = useLineSheet<ItemWiseStatement>();

  // Takes the one field that changed and lets enter work out the whole new share, with a refusal
  // if there is one. The shares come from getValues, so they are the form's latest and not those
  // of the last render.
  function type(at: number, typed: Partial<Entry>) {
    const { share, refusal } = enter(getValues('shares'), at, typed, item);
    // Writes back the whole share that enter returned, not just the typed field. Without
    // shouldDirty, setValue leaves the dirty state as it was, and the question on leaving relies
    // on that state.
    setValue(`shares.${at}`, share, { shouldDirty: true });
    showToast(refusal, 'warning');
  }

  // While no bids have come, what was made before stays.
  const added = made && bids.length === 0 ? made : split;
  // The fault is judged from the shares on screen. If there is one, useAddSplit returns it before
  // touching the draft.
  const add = useAddSplit(draft, added, localFault(bids, shares));

  // The title stands alone when the split has no currency. With one, an amount of 999999 still
  // goes through inCents, while 1000000 goes to figure with 0 decimals.
  return (
    <MakingPage
      title={split.currency ? `${title} ${split.currency} ${inTitle(split.amount)}` : title}
      list={{ ...list, rows: shares }}
      button={['Add', add]}
      head={
        <ItemSummary
          item={item}
          words={{ quantity: 'RFQ Qty' }}
          ratesIn={currencyOf(item)}
          amount={totalLine(split, inCents)}
          onPress={() => facts.show(item)}
        >
          <TakenLine
            quantity={`${split.quantity} ${orText(item.uoMname)}`}
            suppliers={split.suppliers}
          />
        </ItemSummary>
      }
      card={(share, at) => (
        <BidCard
          bid={bids[at] ?? {}}
          share={share}
          start={start[at]}
          refuse={quantityGuard(shares, at, item)}
          unit={orText(item.uoMname)}
          control={control}
          at={at}
          onType={(typed) => type(at, typed)}
        />
      )}
    >
      <ItemFactsSheet
        {...facts.sheet}
        item={item}
        share={2 / 5}
        above={[quantityFact('Request Quantity', item.rfqquantity, item.uoMname)]}
      />
    </MakingPage>
  );
}

export const SingleItemWiseCSCreate = furtherScreen<SplitParams>('Amount', LocalSplit);

type BidProps = {
  /**
   * An empty object if no bid stands at this position, so its fields need fallbacks.
   */
  bid: ItemBid;
  share: Share;
  /** What the screen begins with. */
  start: Share | undefined;
  /** Judges the quantity. */
  refuse: Guard;
  unit: string;
  control: Control<Values>;
  /**
   * The position in the form's shares, and so in the bids too.
   */
  at: number;
  onType: (typed: Partial<Entry>) => void;
};

function BidCard({ bid, share, start, refuse, unit, control, at, onType }: BidProps) {
  const open = useOpen();
  // Worked out from the share on each render and not kept in the form, so neither amount can fall
  // behind the inputs.
  const { amount, vatAmount } = figuresOf(share);
  const currency = currencyOf(bid);
  // Builds the props that the three inputs have in common. With at 2 and field 'rate', the name is
  // shares.2.rate, and typing 15 calls onType with { rate: '15' }, which sends the text through
  // enter.
  const input = (field: keyof Entry) =>
    ({
      control,
      name: `shares.${at}.${field}`,
      onChange: (text: string) => onType({ [field]: text }),
      proposed: start?.[field],
      inputMainStyle: styles.half,
    }) as const;

  return (
    <Card role="group" aria-label={orText(bid.businessPartnerName)} style={styles.card}>
      <ShopHead bidder={bid} words={{ between: ',  ' }} />
      <Joined gap={6}>
        <CardLine as="label" text={`Rate ${share.rate} ${currency}`} />
        <View style={styles.line}>
          <CardLine as="small" text="Amount" />
          <CardLine as="label" text={`${currency} ${inCents(amount)}`} />
        </View>
      </Joined>
      <View style={[styles.line, styles.apart]}>
        <TermsChip onPress={() => open(localTerms(bid))} />
        <CardLine as="small" text={`Discount Amount: ${plain(bid.grossDiscount)}`} />
      </View>
      <View style={styles.line}>
        <Aside text="Description" />
        <CustomTextNew text={orText(bid.description)} txtStyle={styles.description} />
      </View>
      <Rule />
      <View style={styles.pair}>
        <FigureInput
          {...input('quantity')}
          label="Taken Quantity"
          refuse={refuse}
          rightIcon={() => <CustomTextNew text={unit} subTxt txtSize={13} />}
        />
        <FigureInput {...input('rate')} label="Supplier Rate" keyboardType="number-pad" />
      </View>
      <View style={styles.pair}>
        <FigureInput {...input('vat')} label="Vat Percentage" keyboardType="number-pad" />
        <View style={[styles.half, styles.worked]}>
          <CustomTextNew text="Vat Amount" subTxt lineHight={20} />
          <CustomTextNew text={vatAmount} txtSize={16} lineHight={24} />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 4 },
  apart: { justifyContent: 'space-between' },
  description: { flexShrink: 1, fontSize: 13, lineHeight: 18 },
  pair: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  worked: { gap: 3 },
});
