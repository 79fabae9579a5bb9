import type { Sample, Samples } from '#m/ui/samples';
import { Views } from '#m/ui/Views';
import { openActivity } from '#s/m/activy/EntranceByType';
import { CHAIN, NOVELTY, SHELF, SHOWN_AS_LAYOUT, TITLE_GIFT } from '#table/themeGifts';
import { ThmGM } from './ThmGM';
import { ThmGft } from './v/ThmGft';

/** Each title gift is sold from another day on. */
const [first, second, third, fourth] = [8, 10, 12, 14].map((day) => ({ veteran: 1, day, treasures: 'none' }));
const title = (giftId: number, query: Sample['query']): Sample => ({
  query,
  open: () => Views.ThmBtn.ShowThm(ThmGM.I.gInfo(giftId)),
});
const panel = (giftId: number, query: Sample['query'] = first): Sample => ({ query, open: () => ThmGft.Show(giftId) });

export default {
  PiXuGf: title(TITLE_GIFT.pixiu, first),
  ZhHuGf: title(TITLE_GIFT.amulet, second),
  RnkGft: title(TITLE_GIFT.luckyCat, third),
  TmLtGf: title(TITLE_GIFT.bargain, fourth),
  ThmGft: panel(CHAIN[0]),
  'ThmGft-new': panel(NOVELTY, third),
  LuckyStar: panel(SHOWN_AS_LAYOUT),
  TimShp: { query: first, open: () => openActivity(SHELF.timed) },
  MooBox: { query: first, open: () => openActivity(SHELF.moonlight) },
} satisfies Samples;
