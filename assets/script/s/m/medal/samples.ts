import type { Samples } from '#m/ui/samples';
import { MedalPage } from './ids';
import { HnTips } from './v/HnTips';
import { MedalP } from './v/MedalP';

const query = { veteran: 1 };

export default {
  MedalHonours: { query, open: () => MedalP.Show(MedalPage.honours) },
  MedalStars: { query, open: () => MedalP.Show(MedalPage.stars) },
  MedalTasks: { query, open: () => MedalP.Show(MedalPage.tasks) },
  HnTips: { query, open: () => HnTips.Show(7) },
} satisfies Samples;
