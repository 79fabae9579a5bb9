import type { Sample, Samples } from '#m/ui/samples';
import { Views } from '#m/ui/Views';
import { openActivity } from '#s/m/activy/EntranceByType';
import { CHAIN, NOVELTY, SHELF, SHOWN_AS_LAYOUT, TITLE_GIFT } from '#table/themeGifts';
import { ThmGM } from './ThmGM';
import { ThmGft } from './v/ThmGft';

const [treasures, bargains] = [8, 11].map((day) => ({ veteran: 1, day }));
const title = (giftId: number, query: Sample['query']): Sample => ({
  query,
  open: () => Views.ThmBtn.ShowThm(ThmGM.I.gInfo(giftId)),
});
const panel = (giftId: number): Sample => ({ query: treasures, open: () => ThmGft.Show(giftId) });

export default {
  PiXuGf: title(TITLE_GIFT.pixiu, treasures),
  ZhHuGf: title(TITLE_GIFT.amulet, treasures),
  RnkGft: title(TITLE_GIFT.luckyCat, bargains),
  TmLtGf: title(TITLE_GIFT.bargain, bargains),
  ThmGft: panel(CHAIN[0]),
  'ThmGft-new': panel(NOVELTY),
  LuckyStar: panel(SHOWN_AS_LAYOUT),
  TimShp: { query: treasures, open: () => openActivity(SHELF.timed) },
  MooBox: { query: treasures, open: () => openActivity(SHELF.moonlight) },
} satisfies Samples;
