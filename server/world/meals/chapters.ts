/*
 * Fills a world with booked and eaten meals, for stories that start from some history. Past meals
 * are made by booking and taking them through the ordinary functions while the clock is set back.
 */
import { person } from '../people';
import { quietly } from '../tell';
import { addDays, ago, today } from '../time';
import type { World } from '../world';
import { bookMeals, PLACES, takeMeals } from './meals';

/** Today, at the first meal place of the person's unit. */
function book(world: World, login: string, { days = 0, count = 1 } = {}) {
  const employee = person(world, login);
  // Throws if the person's unit has no meal place.
  const place = PLACES.find(({ unit }) => unit === employee.unit)!.id;
  bookMeals(world, employee, { day: addDays(today(world), days), count, place });
}

export const mealMoves = { 'book meals': book };

function eat(world: World, login: string, days: number, count = 1) {
  // Inside the move, today is the past day, so `book` needs no day of its own.
  ago(world, { days }, () => {
    book(world, login, { count });
    takeMeals(world, person(world, login).id, count);
  });
}

function anOrdinaryDay(world: World) {
  for (const login of ['rahim', 'rafiq', 'farida', 'salma']) {
    for (const days of [9, 6, 2, 1]) eat(world, login, days, days === 6 ? 2 : 1);
    book(world, login, { count: login === 'rafiq' ? 3 : 1 });
    book(world, login, { days: 1 });
  }
}

function aThousandMeals(world: World) {
  // Counts down, so that the oldest meal is booked first.
  for (let days = 1000; days > 0; days--) eat(world, 'rafiq', days);
}

export const mealChapters = {
  'an ordinary day': quietly(anOrdinaryDay),
  'a thousand meals': quietly(aThousandMeals),
};
