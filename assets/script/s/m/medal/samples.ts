import type { Samples } from '#m/ui/samples';
import { HdBook } from '#s/m/hdBook/v/HdBook';
import { MedalPage } from './ids';
import { HnTips } from './v/HnTips';

const query = { veteran: 1 };

export default {
  MedalHonours: { query, open: () => HdBook.ShowMedals(MedalPage.honours) },
  MedalStars: { query, open: () => HdBook.ShowMedals(MedalPage.stars) },
  MedalTasks: { query, open: () => HdBook.ShowMedals(MedalPage.tasks) },
  HnTips: { query, open: () => HnTips.Show(7) },
} satisfies Samples;
