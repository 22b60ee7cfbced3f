import { COLORS } from '@/ui/theme';
import type { AcknowledgementType } from './records';

type Id = number | null | undefined;

export type PurposeLook = { glyph: string; colour: string };

type Purpose = PurposeLook & {
  /** Only the six that every organisation has carry a name here: the lists filter by those. */
  name?: string;
  /** Of its card. */
  ground?: string;
  /** Its colour in the month's summary, where that differs. */
  inSummary?: string;
};

/** The ground of a card that has none of its own, and the colour of an unknown purpose. */
export const PALE = '#ECF9FF';

/** A purpose's id is its place in this list, counted from 1. */
// oxfmt-ignore
const PURPOSES: readonly Purpose[] = [
  { name: 'Thank You',   glyph: 'thumb-up-alt',       colour: '#0EA5E9', ground: PALE,      inSummary: COLORS.blue },
  { name: 'Good Job',    glyph: 'offline-bolt',       colour: '#C026D3', ground: '#FCE8FF', inSummary: COLORS.maroon },
  { name: 'Leadership',  glyph: 'local-police',       colour: '#7C3AED', ground: '#EEE4FF' },
  { name: 'Exceptional', glyph: 'whatshot',           colour: '#DC2626', ground: '#FFEDED', inSummary: COLORS.red },
  { name: 'Impressive',  glyph: 'volunteer-activism', colour: '#DB2777', ground: '#FFEDED', inSummary: COLORS.red },
  { name: 'Dedication',  glyph: 'track-changes',      colour: '#15B79E', ground: '#E9FFFC' },
  { glyph: 'brightness-7',           colour: '#299647' },
  { glyph: 'tour',                   colour: '#EF6820' },
  { glyph: 'sports-kabaddi',         colour: '#06AED4' },
  { glyph: 'supervised-user-circle', colour: '#15B79E' },
  { glyph: 'sports-mma',             colour: '#6172F3' },
  { glyph: 'eco',                    colour: '#F63D68' },
  { glyph: 'lightbulb',              colour: '#EAAA08' },
  { glyph: 'stacked-line-chart',     colour: '#12B76A' },
  { glyph: 'sports-volleyball',      colour: '#2E90FA' },
  { glyph: 'insights',               colour: '#EAAA08' },
];

const UNKNOWN: PurposeLook = { glyph: 'thumb-up-alt', colour: PALE };

const known = (id: Id) => PURPOSES[Number(id) - 1];
const common = (id: Id) => (known(id)?.name ? known(id) : undefined);

export const PURPOSE_FILTERS = PURPOSES.flatMap(({ name }, at) =>
  name ? { label: name, value: at + 1 } : [],
);

/** Chosen when a form opens, and good for sending even if the server's list never comes. */
export const DEFAULT_PURPOSE: AcknowledgementType = {
  value: 1,
  label: 'Thank You',
  acknowledgementTypeId: 1,
  acknowledgementType: 'Thank You',
};

export const purposeLook = (id: Id): PurposeLook => known(id) ?? UNKNOWN;

/** For the screens that tell only the common six apart. */
export const commonLook = (id: Id): PurposeLook => common(id) ?? UNKNOWN;

export const summaryLook = (id: Id): PurposeLook => ({
  glyph: commonLook(id).glyph,
  colour: common(id)?.inSummary ?? common(id)?.colour ?? COLORS.blue,
});

/** Its `colour` can be read on its `ground`, whatever the id. */
export const cardLook = (id: Id) => ({
  glyph: purposeLook(id).glyph,
  colour: known(id)?.colour ?? COLORS.textNewColor,
  ground: known(id)?.ground ?? PALE,
  /** The strong tone of the ground, for ornaments. */
  halo: (common(id) ?? purposeLook(1)).colour,
});
