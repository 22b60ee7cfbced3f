import { Alert } from 'react-native';

/** Shown before the system's own dialog, to a user who has refused once. */
export type Rationale = {
  title: string;
  message: string;
  /** Only the last one goes on to the system's dialog. */
  buttons?: string[];
};

type Standing = { status: string; granted: boolean; canAskAgain: boolean };

type Permission<Answer> = {
  get: () => Promise<Answer>;
  request: () => Promise<Answer>;
  isHeld?: (answer: Answer) => boolean;
};

const BUTTONS = ['Ask Me Later', 'Cancel', 'OK'];

const agrees = ({ title, message, buttons = BUTTONS }: Rationale) =>
  new Promise<boolean>((answer) => {
    const last = buttons.at(-1);
    const choices = buttons.map((text) => ({ text, onPress: () => answer(text === last) }));
    Alert.alert(title, message, choices, { cancelable: true, onDismiss: () => answer(false) });
  });

/**
 * For the phone's doors: makes the function that answers whether a permission is held, and asks for
 * it if not. Those who call it while the dialog is up share its answer.
 */
export function asking<Answer extends Standing>(permission: Permission<Answer>) {
  const { get, request, isHeld = (answer) => answer.granted } = permission;
  let underWay: Promise<boolean> | undefined;

  async function ask(rationale?: Rationale) {
    const standing = await get();
    if (isHeld(standing)) return true;
    const wasRefused = standing.status === 'denied' && standing.canAskAgain;
    if (rationale && wasRefused && !(await agrees(rationale))) return false;
    return isHeld(await request());
  }

  return (rationale?: Rationale) =>
    (underWay ??= ask(rationale)
      .catch(() => false)
      .finally(() => (underWay = undefined)));
}
