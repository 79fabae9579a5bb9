/** From a species and a moment to a model. */
import { restingOnGround } from '../ground';
import type { Moment } from '../moments';
import { SEAT, seatBounce } from '../seat';
import type { Model } from '../solid/Model';
import { add, mul, step } from '../solid/vector';
import { type Bird, bird } from './bird';
import { type FlyingSword, flyingSword } from './flyingSword';
import { type Ghost, ghost } from './ghost';
import { type Golem, golem } from './golem';
import { type Animal, type Head, type Motion, motionOf } from './motion';
import { type Quadruped, quadruped } from './quadruped';
import { type Serpent, serpent } from './serpent';

export type Species = Quadruped | Bird | Serpent | Golem | Ghost | FlyingSword;

function animal(species: Species, motion: Motion): Animal {
  switch (species.kind) {
    case 'quadruped':
      return quadruped(species, motion);
    case 'bird':
      return bird(species, motion);
    case 'serpent':
      return serpent(species, motion);
    case 'golem':
      return golem(species, motion);
    case 'ghost':
      return ghost(species, motion);
    case 'flyingSword':
      return flyingSword(species, motion);
  }
}

export function beast(species: Species, moment: Moment): Model {
  const model = animal(species, motionOf(moment)).model.sized(species.size);
  return moment.act === 'fallen' ? restingOnGround(model, moment.facing) : model;
}

export function headOf(species: Species, moment: Moment): Head {
  const { at, radius } = animal(species, motionOf(moment)).head;
  return { at: mul(at, species.size), radius: radius * species.size };
}

/** The animal with its saddle on the seat. One that walks needs the size at which its feet then touch the ground. */
export function mount(species: Species, moment: Moment): Model {
  const { model, saddle } = animal(species, motionOf(moment));
  if (!saddle) throw new Error(`Nobody can ride a ${species.kind}`);
  return model.sized(species.size).placed({ at: step(add(SEAT, [0, seatBounce(moment), 0]), saddle, -species.size) });
}
