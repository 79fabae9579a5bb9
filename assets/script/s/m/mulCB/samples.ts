import type { Samples } from '#m/ui/samples';
import { Views } from '#m/ui/Views';
import { openActivity } from '#s/m/activy/EntranceByType';
import { FLOWER, GIFT_RANK } from '#table/giftRank';
import { MCBMain } from './v/board/MCBMain';

const query = { veteran: 1, now: '2025-06-11T12:00' };
const tab = (actId: number) => ({ query, open: () => openActivity(actId) });

export default {
  MCBMain: tab(GIFT_RANK.received),
  MCBMainSenders: tab(GIFT_RANK.given),
  MCBMainPrizes: { query, open: () => MCBMain.ShowPrizes(GIFT_RANK.received) },
  MCBRPv: tab(GIFT_RANK.preview),
  MCBSed: { query, open: () => Views.MCBSed.Show(null, FLOWER, GIFT_RANK.received) },
  SrhMCB: { query, open: () => Views.SrhMCB.Show() },
} satisfies Samples;
