/*
 * Shows the holdings handed over in the route's params; it asks for nothing itself, so they are as
 * fresh as the screen that opened it.
 */
import { asList } from '@/network/answers';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { HoldingsTable } from './HoldingsTable';
import type { ShareHolding } from './records';

export const AllShareExchangeData = ({ route }: ScreenProps<{ data: ShareHolding[] }>) => (
  <Page title="All Share Information" contentContainerStyle={{ padding: 16 }}>
    <HoldingsTable rows={asList(route.params.data)} />
  </Page>
);
