import { useEffect } from 'react';
import { useEmptyCarts } from '@/patterns/carts';
import { useClearedUnit, useWorkingUnit } from '@/patterns/workingUnit/useWorkingUnit';
import { enableSecureFlag } from '@/platform/secureFlag';
import { Blocks, Landing, type FrameProps } from '../../cards/Landing';
import { ClientPage } from '../ClientPage';
import { blocks } from './blocks';

export function HomeMainIndex() {
  useEmptyCarts();
  // On purpose it stays on, for every screen that is opened from here.
  useEffect(() => enableSecureFlag(), []);

  return (
    <>
      <Landing Frame={HomePage}>
        <Blocks blocks={blocks} />
      </Landing>
      <OwnUnit />
    </>
  );
}

function HomePage(frame: FrameProps) {
  return <ClientPage contacts={['EmployeeDirectoryNew']} bar={{ elevation: false }} {...frame} />;
}

/** A component of its own, so that the units' answer redraws nothing. */
function OwnUnit() {
  useClearedUnit();
  useWorkingUnit();
  return null;
}
