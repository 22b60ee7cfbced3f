import {
  Component,
  Fragment,
  useEffect,
  useState,
  type ComponentType,
  type ReactNode,
} from 'react';
import type { ScreenProps } from './screens';
import { ScreenFailed, ScreenOnItsWay } from './ScreenStandIns';

type Drawn<Params> = ComponentType<ScreenProps<Params>>;
type ParamsOf<Code> = Code extends () => unknown
  ? undefined
  : Code extends Drawn<infer Params>
    ? Params
    : never;

/** What a navigator hands to any screen. */
type Given = { route: { params?: object }; navigation: unknown };

type Options = { animation?: 'slide_from_right' };

export type Screen<Params> = Options & {
  component: (given: Given) => ReactNode;
  /** Fetches the code ahead of its use. */
  preload: () => void;
  /** Never set: it carries the type of the parameters. */
  params?: [Params];
};

const NO_PARAMS = {};

/**
 * A screen whose code is read when it is first opened: in the browser from a file of its own; on the
 * phone it lies in the app's bundle, and the screen is drawn at once. `React.lazy` would hold every
 * new screen back for up to 300 ms.
 */
export const screen = <Params = undefined,>(load: () => Promise<{ default: Drawn<Params> }>) =>
  lazily<Params, 'default'>(load, 'default');

/** The screens of a subject, whose entry exports each under the name of its route. */
export function screensIn<Entry, Name extends keyof Entry>(
  load: () => Promise<Entry>,
  routes: Record<Name, Options>,
) {
  const screens = Object.entries<Options>(routes).map(([name, options]) => [
    name,
    { ...lazily(load as () => Promise<Record<string, Drawn<unknown>>>, name), ...options },
  ]);
  return Object.fromEntries(screens) as { [One in Name]: Screen<ParamsOf<Entry[One]>> };
}

function lazily<Params, Name extends PropertyKey>(
  load: () => Promise<Record<Name, Drawn<Params>>>,
  name: Name,
): Screen<Params> {
  type Code = Record<Name, Drawn<Params>>;
  let known: Drawn<Params> | undefined;

  function read() {
    const loading: Promise<Code> & { _result?: Partial<Code> } = load();
    known ??= loading._result?.[name]; // Expo leaves the code here when there is no need to wait
    return loading.then(
      (code) => (known = code[name]),
      () => undefined,
    );
  }

  function Opened({ route, navigation, retry }: Given & { retry: () => void }) {
    const [{ Code, reading }, setState] = useState(() => {
      const reading = known ? undefined : read();
      return { Code: known, reading };
    });
    useEffect(() => {
      if (!Code) void reading?.then((code) => setState({ Code: code, reading: undefined }));
    }, [Code, reading]);

    if (!Code) return reading ? <ScreenOnItsWay /> : <ScreenFailed retry={retry} />;
    const props = { route: { ...route, params: route.params ?? NO_PARAMS }, navigation };
    return <Code {...(props as ScreenProps<Params>)} />;
  }

  const Guarded = (given: Given) => <Guard>{(retry) => <Opened {...given} retry={retry} />}</Guard>;
  return { component: Guarded, preload: () => void read() };
}

/** A screen that cannot be drawn takes nothing else down with it. */
class Guard extends Component<{ children: (retry: () => void) => ReactNode }> {
  state = { failed: false, attempt: 0 };
  retry = () => this.setState({ failed: false, attempt: this.state.attempt + 1 });

  static getDerivedStateFromError = () => ({ failed: true });

  render() {
    if (this.state.failed) return <ScreenFailed retry={this.retry} />;
    return <Fragment key={this.state.attempt}>{this.props.children(this.retry)}</Fragment>;
  }
}
