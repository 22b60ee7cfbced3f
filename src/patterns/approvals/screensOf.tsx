import type { ReactElement } from 'react';
import { NoRecord } from '../details/NoRecord';
import type { ScreenProps, To } from '../screens';
import { ApprovalDetails } from './ApprovalDetails';
import { ApprovalList } from './ApprovalList';
import { idAmong, type ApprovalKind } from './kind';

/** The list and the details of a kind. `param` names the route parameter that carries the row. */
export function screensOf<Row extends object, Param extends string>(
  kind: ApprovalKind<Row>,
  param: Param,
) {
  const { route: details, title } = kind.details;

  const List: (props: ScreenProps) => ReactElement = () => (
    <ApprovalList kind={kind} detailsOf={(row) => [details, { [param]: row }] as To} />
  );

  function Details({ route }: ScreenProps<Record<Param, Row>>) {
    const given = route.params[param];
    if (!given || idAmong(kind.idOf(given)) === undefined) {
      return <NoRecord title={title} leaves="cross" />;
    }
    // A second push hands this very screen another application. By the key nothing of the first one
    // lives on: not what was fetched, not an open question, not the closing after a slow answer.
    return <ApprovalDetails key={JSON.stringify(given)} kind={kind} given={given} />;
  }

  return [List, Details] as const;
}
