import { randomUUID } from 'node:crypto';
import { now, type Time } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';

/** Under the names by which the registration's server keeps them. */
type Facts = Record<string, unknown>;

export const ROW_LISTS = [
  'annualTurnOver',
  'majorCustomer',
  'mainBusinessArea',
  'ownership',
] as const;

type Lists = Record<(typeof ROW_LISTS)[number], Facts[]>;

/** A business partner who is registering. None of the `people`: there is no account yet. */
export type Applicant = {
  id: Id;
  type: keyof typeof PARTNER_TYPES;
  mail: string;
  mobile: string;
  password: string;
  /** 1 signed up, 2 identified, 3 waiting for approval. */
  stage: number;
  created: Time;
  facts: Facts;
  lists: Lists;
  tokens: string[];
};

export const PARTNER_TYPES = { 1: 'Supplier', 2: 'Customer' } as const;

const applicants = recordsOf<Applicant>();

const withLogin = (world: World, login: string) =>
  applicants(world).find(
    ({ mail, mobile }) => login !== '' && [mail, mobile].includes(login.toLowerCase()),
  );

type SignUp = { type: number; mail?: string; mobile?: string; password: string };

export function signUp(world: World, { type, mail = '', mobile = '', password }: SignUp) {
  if (type !== 1 && type !== 2) throw new Refusal('Choose the type of business partner');
  if (!(mail || mobile) || !password) throw new Refusal('A login and a password are needed');
  if (withLogin(world, mail)) throw new Refusal('This email is already registered');
  if (withLogin(world, mobile)) throw new Refusal('This mobile number is already registered');
  const applicant: Applicant = {
    id: nextId(world),
    type,
    mail: mail.toLowerCase(),
    mobile,
    password,
    stage: 1,
    created: now(world),
    facts: {},
    lists: { annualTurnOver: [], majorCustomer: [], mainBusinessArea: [], ownership: [] },
    tokens: [],
  };
  applicants(world).push(applicant);
  return applicant;
}

/** By mail address or by mobile number. */
export function findApplicant(world: World, login: string, password: string) {
  const applicant = withLogin(world, login);
  return applicant?.password === password ? applicant : undefined;
}

export function admit(applicant: Applicant) {
  const token = `partner-${randomUUID()}`;
  applicant.tokens.push(token);
  return { token, refreshToken: `partner-refresh-${randomUUID()}` };
}

/** Refuses every token that was given out so far. Answers whether the login is an applicant's. */
export function expireTokens(world: World, login: string) {
  const applicant = withLogin(world, login);
  if (applicant) applicant.tokens = [];
  return applicant !== undefined;
}

export const applicantOf = (world: World, token: string) =>
  applicants(world).find(({ tokens }) => tokens.includes(token));

type Step = { stage: number; facts: Facts; lists?: Partial<Lists> };

/** What a step leaves out stays as it was, a list without rows too. A stage never goes back. */
export function takeStep(world: World, applicant: Applicant, { stage, facts, lists }: Step) {
  applicant.stage = Math.max(applicant.stage, stage);
  Object.assign(applicant.facts, facts);
  for (const name of ROW_LISTS) {
    const rows = lists?.[name] ?? [];
    if (rows.length === 0) continue;
    applicant.lists[name] = rows.map((row) => ({ ...row, intRowId: nextId(world) }));
  }
}
