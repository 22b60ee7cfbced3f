/*
 * Draws one RFQ as a card with its code, title, site, bidding days and a coloured status chip. The
 * landing list passes `onPress` to make the card a way in, while the hub passes `below` to hang
 * its RFQ link under it.
 */
import type { ReactElement } from 'react';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { anyCase, lookUp } from '@/ui/looks/lookUp';
import { COLORS } from '@/ui/theme';
import { RfqCard } from '../../common/RfqView';
import type { CsLanding } from '../records';

/**
 * A status without an entry, such as 'Ready For CS', finds nothing here and takes the grey given
 * after `??` in the card.
 */
const colourOf = lookUp<string>(anyCase, {
  pending: COLORS.late,
  approved: '#039855',
  live: COLORS.absent,
});

/** Whether plant and warehouse stand behind their labels. */
export type SiteLine = 'labelled' | 'bare';

type Props = {
  row: CsLanding;
  site?: SiteLine;
  onPress?: () => void;
  below?: ReactElement;
};

/** An RFQ with the status of its statement: in the list, and at the head of its hub. */
export function LandingCard({ row, site = 'labelled', onPress, below }: Props) {
  const [plant, warehouse] = [orText(row.plantName), orText(row.warehouseName)];
  // Plant P1 and warehouse W2 read "Plant: P1, Warehouse: W2" when labelled, and "P1, W2" when
  // bare.
  const sites = {
    labelled: `Plant: ${plant}, Warehouse: ${warehouse}`,
    bare: `${plant}, ${warehouse}`,
  };
  const days = `Start ${dateOr(row.quotationEntryStart)} - End ${dateOr(row.validTillDate)}`;
  return (
    <RfqCard
      rfq={row}
      head={<CustomTextNew text={days} subTxt txtSize={12} lineHight={18} />}
      chipColour={colourOf(orText(row.status)) ?? '#767873'}
      onPress={onPress}
      below={below}
    >
      <CardLine as="label" text={row.requestForQuotationCode} />
      <CardLine as="title" text={row.rfqTitle} />
      <CardLine as="small" text={sites[site]} />
    </RfqCard>
  );
}
