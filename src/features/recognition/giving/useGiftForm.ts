import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useList, useRecord } from '@/patterns/loading/useLoad';
import { useChosenPeople, type Person } from '@/patterns/people/chosen';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { getAllAcknowledgementType, getPointSummary } from '../operations';
import { DEFAULT_PURPOSE } from '../purposes';
import type { AcknowledgementType, CulturePointSummary } from '../records';

/** The points stay a text while they are typed: "7." is on its way to 7.5. */
type Typed = { givePoint?: string; message?: string };

/** All that the two forms hold and load. With `only`, that colleague is the one peer. */
export function useGiftForm(only?: Person) {
  const user = useUser();
  const open = useOpen();
  const peers = useChosenPeople(`recognition of ${only?.EmployeeId}`, ['AppreciateToEmp'], {
    stored: only && [only],
  });

  const purposes = useList<AcknowledgementType>(getAllAcknowledgementType).rows;
  const summary = useRecord<CulturePointSummary>(() => getPointSummary(user)).record;

  const [purpose, setPurpose] = useState(DEFAULT_PURPOSE);
  const { control, getValues } = useForm<Typed>();
  const points = Number(useWatch({ control, name: 'givePoint' }) ?? '');
  const arePointsValid = points >= 5 && points <= 20;
  const isValid = arePointsValid && peers.lines.length > 0;

  // Whether the points left suffice is for the server to say.
  function preview() {
    if (!isValid) return;
    open([
      'SendAppreciatePreview',
      {
        isActiveUsers: peers.lines,
        selectPurpose: purpose,
        message: getValues('message'),
        pointsPerUser: points,
      },
    ]);
  }

  return {
    peers,
    purposes,
    purpose,
    setPurpose,
    summary,
    control,
    points,
    arePointsValid,
    isValid,
    preview,
  };
}

export type GiftForm = ReturnType<typeof useGiftForm>;
