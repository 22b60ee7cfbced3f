/*
 * Fills a world with a driver's trips and bills by playing the transport moves at past times.
 * Within each trip the order matters: a bill goes to the trip that the driver started last, so it
 * is entered before the next one starts.
 */
import { ago } from '../time';
import type { World } from '../world';
import { transportMoves } from './moves';

const {
  'start trip': start,
  'drive on': driveOn,
  'enter bill': enterBill,
  'approve bills': approve,
} = transportMoves;

export const transportChapters = {
  'an ordinary day'(world: World) {
    // ago hands back the trip's id, and the approval then happens at the present time.
    const isApproved = ago(world, { days: 3 }, () => {
      const trip = start(world, 'babul', { type: 'Personal' });
      enterBill(world, 'babul', { fuel: 1500, litres: 12, toll: 120 });
      driveOn(world, trip, { toTheEnd: true });
      return trip;
    });
    approve(world, 'nadia', isApproved);
    // Nobody decides these two bills, so they are left waiting.
    ago(world, { days: 1 }, () => {
      const trip = start(world, 'babul', { isRound: true });
      enterBill(world, 'babul', { fuel: 2000, fuelCredit: 500, litres: 16, food: 250.5 });
      enterBill(world, 'babul', { toll: 80, description: 'ফ্লাইওভার টোল, দুইবার' });
      driveOn(world, trip, { toTheEnd: true, distance: 87.5 });
    });
  },
  'long lists'(world: World) {
    // Runs from 73 down to 4, which makes 70 trips stored oldest first, with tolls from 173 to
    // 104.
    for (let days = 73; days > 3; days--)
      ago(world, { days }, () => {
        const trip = start(world, 'babul');
        enterBill(world, 'babul', { toll: 100 + days });
        driveOn(world, trip, { toTheEnd: true });
      });
  },
};
