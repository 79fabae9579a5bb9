import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { GEAR_DRAW } from '#table/rechargeDraws';
import { RechargeAct } from './kinds';
import { SmlTRd } from './v/SmlTRd';

const query = { veteran: 1 };

export default {
  SmRgRu: { query, open: () => openActivity(RechargeAct.turntable) },
  DayRtn: { query, open: () => openActivity(RechargeAct.dailyReturns) },
  SmlTRd: { query, open: () => SmlTRd.Show() },
  RcgGearTurn: { query, open: () => openActivity(GEAR_DRAW) },
} satisfies Samples;
