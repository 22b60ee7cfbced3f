/*
 * Shows competencies in two ways: all of them on one page, or a single one by its id. Both screens
 * use the same request and draw each record with Competency, so a change there is seen in both.
 */
import { asList, type Id } from '@/network/answers';
import type { ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { orNA } from '@/ui/format/fallbacks';
import { getCompetencydetailsById, type Behaviour, type CompetencyDetails } from './operations';
import { Article, Library, OneOfLibrary } from './pages';

/**
 * The default makes an undefined record drawable: title and definition then read N/A, and the
 * caption "Behaviors" stands above a panel without lines. Behaviours are numbered from 1 in the
 * order they came.
 */
const Competency = ({ of: { objCompetency, objDemo } = {} }: { of?: CompetencyDetails }) => (
  <Article
    title={orNA(objCompetency?.competencyName)}
    colour="#0086c9"
    text={orNA(objCompetency?.competencyDefinition)}
    caption="Behaviors"
    panels={[
      {
        lines: asList<Behaviour>(objDemo).map(
          ({ demonstratedBehaviour }, at) => `${at + 1}. ${orNA(demonstratedBehaviour)}`,
        ),
      },
    ]}
  />
);

export const CompetencyIndex = () => (
  <Library
    title="Competency"
    ask={getCompetencydetailsById}
    showsWait
    head={<Band />}
    article={(competency) => (
      <>
        <Competency of={competency} />
        <Band />
      </>
    )}
  />
);

/**
 * The id comes with the route, for instance from a row of the profile widget.
 */
export const CopetencyDetails = ({ route }: ScreenProps<{ id: Id }>) => (
  <OneOfLibrary
    id={route.params.id}
    ask={getCompetencydetailsById}
    showsWait
    article={(competency) => <Competency of={competency} />}
  />
);
