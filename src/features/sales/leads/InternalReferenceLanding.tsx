/*
 * Lists the companies an employee has referred, narrowed by a row of tabs. The chosen type is sent
 * to the CRM with the employee's number, and a change of type is what refreshes the list. Each
 * lead becomes a card with its facts on the left and its status on the right. The form for a new
 * referral can be reached from the list and also from the text shown when nothing has been
 * created.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { RecordList } from '@/patterns/lists/RecordList';
import { useShownWhole } from '@/patterns/lists/whole';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { asGiven, lookUp } from '@/ui/looks/lookUp';
import { StatusChip } from '@/ui/StatusChip';
import { Tabs } from '@/ui/Tabs';
import { cRMLeadLandingForQuillmoran, type CrmLead } from './operations';

/** As they are sent. Rewarded leads are asked for as "Reward". */
const TYPES = ['All', 'Processing', 'Reward', 'Dismissed'];

/**
 * `type` is shared by the request, the tabs and the empty state, so its starting value must be one
 * of `TYPES`. 'All' is also the word that marks the list as not narrowed; renaming it means
 * changing the list, the initial state, the reset and the `isNarrowed` test together.
 */
export function InternalReferenceLanding() {
  const { intEmployeeId } = useUser();
  const [type, setType] = useState('All');
  const list = useList(() => cRMLeadLandingForQuillmoran(type, intEmployeeId), {
    refresh: [type],
  });
  // Gives the list pattern a way back to the unnarrowed list; setting the type also changes
  // `refresh`, so no separate reload is needed here.
  useShownWhole(() => setType('All'));
  return (
    <RecordList
      title="Internal Reference"
      list={list}
      wait="nowhere"
      tabs={<Tabs look="pill" of={TYPES} value={type} onChange={setType} onAgain={list.reload} />}
      card={(lead) => <LeadCard lead={lead} />}
      empty={{ shows: <NoLeads />, isNarrowed: type !== 'All' }}
      add={['MakeCustomerIR']}
    />
  );
}

/**
 * Keyed by the status found on a lead, not by the tab's word: the tab sends 'Reward' but the rows
 * come back as 'Rewarded'. Using the tab's spelling here would lose the green chip.
 */
const colourOf = lookUp(asGiven, {
  Rewarded: '#039855',
  Processing: '#EAAA08',
  Dismissed: '#D92D20',
});

/**
 * The status column has a fixed width of 80, so the facts take the rest and chips line up from
 * card to card. The gift shows for the exact text 'Rewarded'; other statuses get the chip alone.
 */
function LeadCard({ lead }: { lead: CrmLead }) {
  return (
    <Card style={styles.card}>
      <View style={styles.facts}>
        <CardLine as="small" text={`Created at ${dateOr(lead.createdDate)}`} />
        <CustomTextNew text={orText(lead.leadName)} txtWeight="500" lineHight={20} />
        <CustomTextNew text={orText(lead.industryName)} txtWeight="500" lineHight={20} />
        <CustomTextNew text={orText(lead.address)} subTxt txtSize={12} lineHight={18} />
      </View>
      <View style={styles.status}>
        {lead.status === 'Rewarded' && (
          <Image source={IMAGES.GiftBox} aria-hidden style={styles.gift} />
        )}
        <StatusChip
          text={orText(lead.status)}
          colours={{ background: colourOf(lead.status) }}
          size={11}
          style={styles.chip}
        />
      </View>
    </Card>
  );
}

/**
 * Opens the same screen as the list's `add`, so the two routes must be changed together.
 */
function NoLeads() {
  const open = useOpen();
  return (
    <View style={styles.empty}>
      <CustomTextNew text="No internal reference has been created yet." subTxt txtAlign="center" />
      <CustomTextNew text="Click the Create button to create one now. " subTxt txtAlign="center" />
      <TextLink text="+ Create IR" onPress={() => open(['MakeCustomerIR'])} />
    </View>
  );
}

/**
 * The chip's 70 fits within the status column's 80; widening one calls for a look at the other.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  facts: { flex: 1, gap: 2 },
  status: { width: 80, alignItems: 'center', gap: 6 },
  chip: { width: 70, alignItems: 'center', paddingHorizontal: 2, borderRadius: 10 },
  gift: { width: 35, height: 35 },
  empty: { alignItems: 'center', gap: 8, paddingTop: 60 },
});
