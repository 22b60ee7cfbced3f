/*
 * Holds the fixed floors and meeting rooms, where a room points to its floor by id, and finds
 * either by id.
 */
import type { Id } from '../world';

type Floor = { id: Id; name: string; office: Id };
type Room = { id: Id; name: string; floor: Id };

/** Of the headquarters. The ground floor has no meeting room. */
export const FLOORS: Floor[] = [
  { id: 601, name: 'Ground Floor', office: 600 },
  { id: 602, name: 'Level 3', office: 600 },
  { id: 603, name: 'Level 7', office: 600 },
];

export const ROOMS: Room[] = [
  { id: 611, name: 'Padma', floor: 602 },
  { id: 612, name: 'Meghna', floor: 602 },
  { id: 613, name: 'Board Room', floor: 603 },
  { id: 614, name: 'কর্ণফুলী', floor: 603 },
];

/**
 * A meeting stores 0 for no floor or room. No entry has that id, so both lookups then give
 * undefined.
 */
export const findFloor = (id?: Id) => FLOORS.find((floor) => floor.id === id);
export const findRoom = (id?: Id) => ROOMS.find((room) => room.id === id);
