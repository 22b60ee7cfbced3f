import { useEffect } from 'react';
import { useEmptyCarts } from '@/patterns/carts';
import { useClearedUnit, useWorkingUnit } from '@/patterns/workingUnit/useWorkingUnit';
import { enableSecureFlag } from '@/platform/secureFlag';
import { Blocks, Landing, type FrameProps } from '../../cards/Landing';
import { useMealScanner, WithMealCounter } from '../../cards/mealCounter';
import { ClientPage } from '../ClientPage';
import { blocks } from './blocks';

export function HomeMainIndex() {
  useEmptyCarts();
  // On purpose it stays on, for every screen that is opened from here.
  useEffect(() => enableSecureFlag(), []);

  return (
    <WithMealCounter>
      <Landing Frame={HomePage}>
        <Blocks blocks={blocks} />
      </Landing>
      <OwnUnit />
    </WithMealCounter>
  );
}

function HomePage(frame: FrameProps) {
  const scanner = useMealScanner();
  return (
    <ClientPage
      contacts={['EmployeeDirectoryNew']}
      bar={{ elevation: false }}
      cover={scanner}
      {...frame}
    />
  );
}

/** A component of its own, so that the units' answer redraws nothing. */
function OwnUnit() {
  useClearedUnit();
  useWorkingUnit();
  return null;
}
