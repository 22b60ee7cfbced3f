import { asRecord, asText, type Answer, type ServerReply } from '@/network/answers';
import { getLoginOTP, type LoginAnswer } from './operations';

/** The answer to a request for a code. The server has the app compare: its message is the code. */
export type CodeAnswer = Answer<ServerReply>;

export const codeAddressOf = ({ strOfficeMail, strPersonalMail }: LoginAnswer) =>
  asText(strOfficeMail) ?? asText(strPersonalMail) ?? '';

export const requestCode = (loginRes: LoginAnswer): Promise<CodeAnswer> =>
  getLoginOTP.as({ strUrl: loginRes.strUrl })(codeAddressOf(loginRes));

// `asRecord` leaves refusals out. Their message is no code: anybody could guess "Failed".
const codeIn = (answer: CodeAnswer) => asText(asRecord(answer)?.message)?.trim();

/** Whether a code was mailed: without one there is nothing to type. */
export const hasCode = (answer: CodeAnswer) => codeIn(answer) !== undefined;

/** The latest code counts, or the first when no later one came. A blank never matches. */
export function isRightCode(typed: string, first: CodeAnswer, latest?: CodeAnswer) {
  return typed.trim() === (codeIn(latest) ?? codeIn(first));
}
