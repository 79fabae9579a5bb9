import type { Sample, Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { OPENING } from '#table/openingActs';

const page = (actId: number, query = {}): Sample => ({
  query: { veteran: 1, day: 2, ...query },
  open: () => openActivity(actId),
});

export default {
  DyToRg: page(OPENING.dailyRecharge),
  OneRcg: page(OPENING.oneRecharge),
  LgGift: page(OPENING.loginGift),
  BatMan: page(OPENING.fightPower),
  LvHpy: page(OPENING.levels),
} satisfies Samples;
