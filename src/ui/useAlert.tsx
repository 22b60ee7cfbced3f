import { useCallback, useState } from 'react';
import { Dialog, type DialogButton } from './layers/Dialog';
import { showOverScreens } from './layers/overScreens';

export type Alert = {
  title?: string;
  text: string;
  /** By default one "OK", which only closes it. */
  buttons?: readonly DialogButton[];
};

const OK = [{ text: 'OK' }];

/** Says something that has to be acknowledged: the screen has to draw `dialog`. */
export function useAlert() {
  // The alert outlives `open`, so that the dialog keeps its words while it fades.
  const [{ alert, open }, setState] = useState<{ alert?: Alert; open: boolean }>({ open: false });
  const show = useCallback((alert: Alert) => setState({ alert, open: true }), []);
  // A button may have shown the next alert, which has to stay.
  const close = () => setState((now) => (now.alert === alert ? { alert, open: false } : now));

  const dialog = alert && (
    <Dialog {...alert} buttons={alert.buttons ?? OK} open={open} onClose={close} />
  );
  return { show, dialog };
}

/** An alert that belongs to no screen: the end of work that may have outlived its own. */
export const announce = (alert: Alert) =>
  showOverScreens((close) => (
    <Dialog {...alert} buttons={alert.buttons ?? OK} open onClose={close} />
  ));
