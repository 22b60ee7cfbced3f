/*
 * Shows core values with their positive and negative indicators, as a whole library or one value
 * by its id. Both screens use the same request and pass their lines through numbered and panels
 * into an Article. They differ in which indicators they let through, in the red of the negative
 * panel and in how missing texts are replaced.
 */
import { asList, type Id } from '@/network/answers';
import type { ScreenProps } from '@/patterns/screens';
import { orNA, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { getCoreValuesById, type Behaviour, type CoreValueDetails } from './operations';
import { Article, Library, OneOfLibrary } from './pages';

/** An indicator keeps its number, whichever of the others are shown. */
const numbered = (rows: unknown, isShown: (row: Behaviour) => boolean = () => true) =>
  asList<Behaviour>(rows).flatMap((row, at) =>
    isShown(row) ? [`${at + 1}. ${orText(row.demonstratedBehaviour)}`] : [],
  );

/**
 * The panels stay in place with their titles even when a list has no lines. The red is a parameter
 * because each screen brings its own.
 */
const panels = (positive: readonly string[], negative: readonly string[], red: string) => [
  {
    title: 'Positive Behavioral Indicators',
    colour: COLORS.primary,
    ground: '#F1FFF3',
    lines: positive,
  },
  { title: 'Negative Behavioral Indicators', colour: red, ground: '#fef2f3', lines: negative },
];

export const BehaviorLibrayIndex = () => (
  <Library
    title="Behavior Library"
    ask={getCoreValuesById}
    article={({ objHeader, objListRow, objListRowNeg }, at) => (
      <Article
        title={`${at + 1}. ${orText(objHeader?.coreValueName)}`}
        text={orText(objHeader?.coreValueDefinition)}
        statement={`Statement - ${orText(objHeader?.statement)}`}
        caption="Indicator"
        panels={panels(
          numbered(objListRow, ({ isPositive }) => isPositive === true),
          numbered(objListRowNeg, ({ isPositive }) => isPositive !== true),
          '#B42318',
        )}
      />
    )}
  />
);

/** Unlike the library it shows every indicator, in whichever list it came. */
export const CoreValuesDetails = ({ route }: ScreenProps<{ id: Id }>) => (
  <OneOfLibrary<CoreValueDetails>
    id={route.params.id}
    ask={getCoreValuesById}
    article={({ objHeader, objListRow, objListRowNeg } = {}) => (
      <Article
        title={orNA(objHeader?.coreValueName)}
        text={orNA(objHeader?.coreValueDefinition)}
        statement={`Statement - ${orNA(objHeader?.statement)}`}
        caption="Indicator"
        panels={panels(numbered(objListRow), numbered(objListRowNeg), COLORS.red)}
      />
    )}
  />
);
