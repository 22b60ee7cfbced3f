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

type Code<Params> = { default: ComponentType<ScreenProps<Params>> };
type Loading<Params> = Promise<Code<Params>> & { _result?: Partial<Code<Params>> };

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
export function screen<Params = undefined>(load: () => Promise<Code<Params>>): Screen<Params> {
  let known: Code<Params>['default'] | undefined;

  function read() {
    const loading: Loading<Params> = load();
    known ??= loading._result?.default; // Expo leaves the code here when there is no need to wait
    return loading.then(
      (code) => (known = code.default),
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
