import type { Samples } from '#m/ui/samples';
import { RankScope } from '#s/m/rank/ids';
import { MainRk } from './v/MainRk';

export default {
  MainRk: { query: { veteran: 1 }, open: () => MainRk.Show() },
  MainRkCross: { query: { veteran: 1 }, open: () => MainRk.Show(RankScope.cross) },
} satisfies Samples;
