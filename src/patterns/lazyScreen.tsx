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
type ParamsOf<Code> = Code extends Drawn<infer Params> ? Params : never;

/** What a navigator hands to any screen. */
type Given = { route: { params?: object }; navigation: unknown };

export type Screen<Params> = {
  component: (given: Given) => ReactNode;
  /** Fetches the code ahead of its use. */
  preload: () => void;
  animation?: 'slide_from_right';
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

/** As `screen`, for one of several that a file exports by name. */
export const screenIn = <File, Name extends keyof File>(load: () => Promise<File>, name: Name) =>
  lazily<ParamsOf<File[Name]>, Name>(
    load as () => Promise<Record<Name, Drawn<ParamsOf<File[Name]>>>>,
    name,
  );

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
