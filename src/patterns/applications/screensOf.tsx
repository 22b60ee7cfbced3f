import type { FieldValues } from 'react-hook-form';
import type { EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { NoRecord } from '../details/NoRecord';
import type { ScreenProps, To } from '../screens';
import { ApplicationDetails } from './ApplicationDetails';
import { ApplicationForm } from './ApplicationForm';
import { ApplicationList } from './ApplicationList';
import { settingOf, type ApplicationKind, type ApplicationProps } from './kind';

/**
 * `navigate` can hand an open screen another application. It then starts afresh: what was typed,
 * attached or asked about one must not be sent under the id of the other.
 */
const keyOf = (route: { params: object }) => JSON.stringify(route.params);

/**
 * The three screens of a kind, for the route table. `keys` names the route parameter of each: the
 * list takes the acting data, details and form take a row with the acting data added to it.
 */
export function screensOf<
  Row extends object,
  Values extends FieldValues,
  ListKey extends string,
  DetailsKey extends string,
  FormKey extends string,
>(kind: ApplicationKind<Row, Values>, keys: { list: ListKey; details: DetailsKey; form: FormKey }) {
  type Acting = Partial<Record<ListKey, EmployeeActingData>>;

  function useProps(handed: Acting | undefined): ApplicationProps<Row, Values> {
    const { [keys.list]: acting, ...row } = handed ?? ({} as Acting);
    return {
      kind,
      filing: { ...settingOf(kind.take, acting, useUser()), row: row as Row },
      to: (screen, next) =>
        [kind[screen].route, { [keys[screen]]: { ...next, [keys.list]: acting } }] as To,
    };
  }

  return {
    List: ({ route }: ScreenProps<Acting>) => <ApplicationList {...useProps(route.params)} />,
    Details: ({ route }: ScreenProps<Record<DetailsKey, Row & Acting>>) => {
      const handed = route.params[keys.details];
      const props = useProps(handed);
      if (!handed) return <NoRecord title={kind.details.title} leaves={kind.details.leaves} />;
      return <ApplicationDetails key={keyOf(route)} {...props} />;
    },
    Form: ({ route }: ScreenProps<Record<FormKey, Row & Acting>>) => (
      <ApplicationForm key={keyOf(route)} {...useProps(route.params[keys.form])} />
    ),
  };
}
