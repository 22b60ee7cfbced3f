/*
 * Lets people add skills to their own profile and drop them again. Category and level have to be
 * among the fixed ones, and a name of nothing but spaces is refused.
 */
import type { Person } from './people';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from './world';

export const SKILL_CATEGORIES = [
  { id: 291, name: 'Finance' },
  { id: 292, name: 'Software' },
  { id: 293, name: 'Languages' },
  { id: 294, name: 'Engineering' },
  { id: 295, name: 'Leadership' },
] as const;

const LEVELS = ['Beginner', 'Intermediate', 'Expert'];

type Told = { name: string; category: Id; level: string; description: string };

type Skill = Told & { id: Id; employee: Id };

export const skills = recordsOf<Skill>();

export function addSkill(world: World, owner: Person, told: Told) {
  if (!told.name.trim()) throw new Refusal('A skill needs a name');
  if (!SKILL_CATEGORIES.some(({ id }) => id === told.category))
    throw new Refusal('No such category');
  if (!LEVELS.includes(told.level)) throw new Refusal('No such proficiency level');
  skills(world).push({ id: nextId(world), employee: owner.id, ...told });
}

export function dropSkill(world: World, owner: Person, id: Id) {
  // Both the id and the owner have to match, so somebody else's skill gets the same answer as one
  // that does not exist, and stays.
  const isMeant = (skill: Skill) => skill.id === id && skill.employee === owner.id;
  if (!skills(world).some(isMeant)) throw new Refusal('Skill not found');
  remove(skills(world), isMeant);
}
