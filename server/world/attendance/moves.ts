import { drawPortrait } from '../drawing/portrait';
import { storeFile } from '../files';
import { approved, type Phone } from '../hr/applications';
import { person } from '../people';
import type { World } from '../world';
import { addOffice, assign, offices, register } from './places';
import { punch, setupOf, setups, type Setup } from './punches';
import { addressAt, HEADQUARTERS, type Point } from './town';

type Sketch = { point?: Point; company?: string; hasPhoto?: boolean };

/** Those that file something answer the id that `approve` and `reject` take. */
export const attendanceMoves = {
  /** What the punches of this person's business unit need from now on. */
  demandOfPunches(world: World, login: string, needs: Partial<Omit<Setup, 'unit'>>) {
    const { unit } = person(world, login);
    setups(world).push({ unit, needsPhoto: false, needsPhone: false, ...needs });
  },

  /** From a registered phone, if there is one. With a company it is a market visit. */
  punch(world: World, login: string, { point = HEADQUARTERS, company, hasPhoto }: Sketch = {}) {
    const one = person(world, login);
    const selfie = { name: 'selfie.png', type: 'image/png', bytes: () => drawPortrait(one) };
    const withPhoto = hasPhoto ?? setupOf(world, one.unit)?.needsPhoto;
    return punch(world, one, company ? 'market visit' : 'remote attendance', {
      employee: one.id,
      point,
      address: addressAt(point),
      company,
      photo: withPhoto ? storeFile(world, selfie).id : undefined,
      phone: approved(world, 'registration', one.id).find(({ facts }) => facts.phone)?.facts.phone
        ?.id,
    }).id;
  },

  registerPhone(world: World, login: string, phone: Phone) {
    const one = person(world, login);
    return register(world, one, one.id, { phone, point: HEADQUARTERS, address: '' }).id;
  },

  registerPlace(world: World, login: string, point = HEADQUARTERS) {
    const one = person(world, login);
    return register(world, one, one.id, { point, address: addressAt(point) }).id;
  },

  /** Farida assigns this person an office. */
  assignOffice(world: World, login: string, name: string) {
    const wanted = offices(world).filter(({ facts }) => facts.name === name);
    const ids = new Map(wanted.map(({ id }) => [id, true]));
    assign(world, person(world, 'farida'), person(world, login).id, ids);
  },

  /** Farida adds it in this person's name, so that it waits for their supervisor. */
  addOffice(world: World, login: string, name: string, point = HEADQUARTERS) {
    const facts = { name, point, address: addressAt(point) };
    return addOffice(world, person(world, 'farida'), person(world, login).id, facts).id;
  },
};
