import { asRecord } from '@/network/answers';
import { judge } from '@/network/judge';
import { showToast } from '@/ui/toast';
import { isSent, readDraft, saveDraft, type Header, type PartnerRegistrationRecord } from './draft';
import { checkStatus, loginPartner, tokensOf, type Login } from './operations';

type Rules = {
  /** Hears of the token call only: the status check shows no wait. */
  setLoading?: (isLoading: boolean) => void;
  /** Asked before each step. Once it says no, nothing more is sent or kept. */
  isWanted?: () => boolean;
};

type Ending = { isFound: boolean; hasToken: boolean; message?: string };

const DROPPED: Ending = { isFound: false, hasToken: false };

/**
 * What every step of a registration ends with: check the status, get a token, keep the draft. A
 * registration that was found replaces the draft, with or without a token. Where the partner goes
 * from there is each screen's own.
 */
export async function signInPartner(login: Login, rules: Rules = {}): Promise<Ending> {
  const { setLoading, isWanted = () => true } = rules;
  if (!isWanted()) return DROPPED;
  const answer = await checkStatus(login);
  const record = asRecord<PartnerRegistrationRecord>(answer);
  if (!record?.header?.strPassword) return { ...DROPPED, message: judge(answer).text };
  if (!isWanted()) return DROPPED;

  setLoading?.(true);
  const tokens = tokensOf(await loginPartner(login));
  setLoading?.(false);
  if (!isWanted()) return DROPPED;
  saveDraft({ ...record, ...tokens });
  return { isFound: true, hasToken: tokens.token !== undefined };
}

type Sent = Pick<
  Header,
  'intRegistrationId' | 'strMobileNumber' | 'strPassword' | 'intCurrentStageId'
>;

/**
 * Reads a registration back after an update with this header. A slow answer must undo neither a
 * sign-out, nor another partner's sign-in, nor a request for approval that was made meanwhile.
 */
export function readBack(sent: Sent) {
  function isWanted() {
    const { header } = readDraft();
    return header.intRegistrationId === sent.intRegistrationId && (isSent(sent) || !isSent(header));
  }
  return signInPartner({ id: sent.strMobileNumber, password: sent.strPassword }, { isWanted });
}

export const sayNotFound = ({ message }: Ending) =>
  showToast(message ?? 'Something went worg!', 'warning');
