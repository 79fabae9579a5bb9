/** The field of sites again, before the temple of the inner domain: golden woods in the last light. */
import { mapRecipe } from '../mapRecipe';
import type { Thing } from '../things/catalogue';
import type { MapPlan } from '../world/Plan';
import { TEMPLE } from './moods.list';
import sites from './sites.recipe';

const field = sites[0].params as MapPlan;
const REPLACED: Partial<Record<Thing['kind'], Partial<Thing>>> = {
  plum: { kind: 'gold' },
  crystal: { kind: 'violetCrystal' },
  hall: { shape: { tiles: 'violet' } },
  pavilion: { shape: { tiles: 'violet' } },
};

export default [
  mapRecipe(1012, {
    ...field,
    seed: 52,
    mood: TEMPLE,
    things: field.things?.map((each) => ({ ...each, ...REPLACED[each.kind] })),
    woods: field.woods?.map((wood) => ({ ...wood, trees: { gold: 2, maple: 1, violet: 1 } })),
  }),
];
