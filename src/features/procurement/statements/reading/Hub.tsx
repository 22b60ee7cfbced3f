import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverText, serverTextOr } from '@/patterns/acting/words';
import { RecordList } from '@/patterns/lists/RecordList';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { about, useRecord, type Load } from '@/patterns/loading/useLoad';
import type { Bar } from '@/patterns/Page';
import { useOpen, type To } from '@/patterns/screens';
import { TextLink } from '@/ui/blocks';
import { useFloatingMenu } from '@/ui/frame/useFloatingMenu';
import { showToast } from '@/ui/toast';
import { getRequestForQuotationDetails, type RequestForQuotation } from '../../common/rfq';
import { judgeWorded } from '../judgeWorded';
import { rfqDeleteAPI } from '../operations';
import type { CsLanding } from '../records';
import { BidsCard, Intro, NoStatement } from './blocks';
import { LandingCard, type SiteLine } from './LandingCard';

type Props = {
  row: CsLanding;
  title: string;
  site: SiteLine;
  /** The RFQ is missing until it has come. */
  bar?: (rfq: RequestForQuotation | undefined) => Bar;
  leadsTo: {
    rfqDetails: (rfqDetails: RequestForQuotation | undefined) => To;
    suppliers: To;
    items: To;
    itemWiseCreate: To;
    supplierWiseCreate: To;
  };
  /** How the intro names the statement's type. Without it there is no intro, and no "Delete". */
  option: string | undefined;
  /** The statement's. It is `busy` while any of the screen's own questions is on its way. */
  load: Pick<Load, 'busy' | 'failed' | 'retry'>;
  /** What stands between the intro and the items. */
  head: ReactNode;
  items: ReactElement[];
  children?: ReactNode;
};

/** One RFQ with its statement, or with the ways of making one. Nothing reloads on a return to it. */
export function Hub({
  row,
  title,
  site,
  bar,
  leadsTo,
  option,
  load,
  head,
  items,
  children,
}: Props) {
  const open = useOpen();
  const { requestForQuotationId: id } = row;
  const rfq = useRecord<RequestForQuotation>(() => getRequestForQuotationDetails(id), {
    when: 'open',
    ...about(id),
  });
  const deletion = useDeletion(id);
  const creating = (name: 'itemWiseCreate' | 'supplierWiseCreate', text: string, icon: string) => ({
    name,
    text,
    icon,
    onPress: () => open(leadsTo[name]),
  });
  const create = useFloatingMenu(
    [
      creating('itemWiseCreate', 'Item Wise Create', 'inventory'),
      creating('supplierWiseCreate', 'Supplier Wise Create', 'business'),
    ],
    'pale',
  );
  // One may have been saved since.
  const isOutOfReach = useIsOutOfReach(row);
  const hasNone = !row.comparativeStatementType && !isOutOfReach;

  function askToDelete() {
    if (row.status === 'Approved') showToast('You can not delete Approved CS', 'warning');
    else deletion.run();
  }

  const rfqLink = (
    <View style={styles.link}>
      <TextLink
        text="View RFQ Details"
        iconBehind="chevron-right"
        onPress={() => open(leadsTo.rfqDetails(rfq.record))}
      />
    </View>
  );

  return (
    <StatementList
      title={title}
      bar={bar?.(rfq.record)}
      load={{ ...load, busy: load.busy || rfq.busy || deletion.busy }}
      add={hasNone ? create.open : undefined}
      items={items}
      head={
        <>
          <LandingCard row={row} site={site} below={rfqLink} />
          <BidsCard
            row={row}
            onSuppliers={() => open(leadsTo.suppliers)}
            onItems={() => open(leadsTo.items)}
          />
          {option !== undefined && <Intro option={option} onDelete={askToDelete} />}
          {head}
          {hasNone && <NoStatement />}
        </>
      }
    >
      {deletion.dialog}
      {create.menu}
      {children}
    </StatementList>
  );
}

function useDeletion(id: Id) {
  return useAction({
    decides: () => [{ requestForQuotationId: id }],
    ask: { text: 'Are you sure to Delete This CS?', word: 'Delete' },
    call: () => rfqDeleteAPI(id),
    as: judgeWorded,
    says: { done: serverText, otherwise: serverTextOr('The CS could not be deleted.') },
    back: 1,
  });
}

type ListProps = Pick<Props, 'title' | 'load' | 'items' | 'children'> & {
  bar?: Bar;
  head: ReactElement;
  add?: () => void;
};

/** A page that ends in a statement's items. They are tall: only those near the window are drawn. */
export const StatementList = ({ load, items, ...page }: ListProps) => (
  <RecordList
    {...page}
    list={{ ...load, rows: items, answered: true }}
    card={(item) => item}
    firstRows={4}
    wait="over"
    empty={{ from: 'never' }}
  />
);

const styles = StyleSheet.create({ link: { alignSelf: 'flex-start', marginTop: 10 } });
