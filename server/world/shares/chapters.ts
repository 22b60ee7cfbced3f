/*
 * Plays out trading in shares as scripted stories, by logins and company units where the exchange
 * itself wants persons and share ids. Each move looks these up and calls the exchange, so its
 * rules hold for the stories too. The steps depend on their order: shares are given out before
 * they are offered, and asked for before they are sold.
 */
import { person } from '../people';
import { quietly } from '../tell';
import type { Id, World } from '../world';
import { advertise, giveOut, requestToBuy, sell, SHARES } from './shares';

const shareIn = (unit: Id) => SHARES.find((share) => share.unit === unit)!.id;

/** Shares are named by their company's unit. */
export const shareMoves = {
  'give out shares': (world: World, login: string, unit: Id, quantity: number) =>
    giveOut(world, person(world, login), shareIn(unit), quantity),
  'advertise shares': (world: World, login: string, unit: Id, quantity: number) =>
    advertise(world, person(world, login), shareIn(unit), quantity).id,
  'ask for shares': (world: World, login: string, advert: Id) =>
    requestToBuy(world, person(world, login), advert),
  'sell shares': (world: World, login: string, advert: Id, buyer: string) =>
    sell(world, person(world, login), advert, person(world, buyer).id),
};

function anOrdinaryDay(world: World) {
  const {
    'give out shares': giveOutTo,
    'advertise shares': offer,
    'ask for shares': ask,
    'sell shares': sellTo,
  } = shareMoves;
  // The quantities stand in the order of SHARES, so rahim gets 40 of unit 4, 15 of unit 52, none
  // of 184, 3 of 191 and 150 of 192. A 0 is skipped and leaves no transfer.
  for (const [login, ...quantities] of [
    ['rahim', 40, 15, 0, 3, 150],
    ['nadia', 120, 60, 25, 0, 0],
    ['imran', 20, 0, 80, 0, 0],
    ['staff6', 0, 500, 0, 0, 0],
  ] as const)
    SHARES.forEach(
      ({ unit }, at) => quantities[at]! > 0 && giveOutTo(world, login, unit, quantities[at]!),
    );

  ask(world, 'nadia', offer(world, 'rahim', 4, 10));
  ask(world, 'imran', offer(world, 'rahim', 192, 50));
  offer(world, 'rahim', 52, 2);
  const sold = offer(world, 'rahim', 52, 3);
  ask(world, 'nadia', sold);
  sellTo(world, 'rahim', sold, 'nadia');
  offer(world, 'nadia', 52, 20);
  offer(world, 'staff6', 52, 125);
  ask(world, 'rahim', offer(world, 'imran', 184, 30));
  // Both ask before the sale, because a sold advert takes no more requests. Nadia's 120 shares of
  // unit 4 come down to 107, while rahim gains 5 and imran 8.
  for (const [quantity, buyer] of [
    [5, 'rahim'],
    [8, 'imran'],
  ] as const) {
    const advert = offer(world, 'nadia', 4, quantity);
    ask(world, 'rahim', advert);
    ask(world, 'imran', advert);
    sellTo(world, 'nadia', advert, buyer);
  }
}

function aThousandAdverts(world: World) {
  // Each advert below ties up one share, so the thousand must be given out first or advertise
  // would refuse.
  shareMoves['give out shares'](world, 'nadia', 52, 1000);
  for (let n = 0; n < 1000; n++) shareMoves['advertise shares'](world, 'nadia', 52, 1);
}

export const shareChapters = {
  'an ordinary day': quietly(anOrdinaryDay),
  'a thousand adverts': quietly(aThousandAdverts),
};
