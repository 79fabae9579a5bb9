import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import type { S2CBangDanJJRankInfo } from '#types/proto';
import { BossP } from '../v/BossP';
import { Period } from './ids';
import { RnkCptN } from './RnkCptN';
import { RkBSTp } from './v/RkBSTp';
import { RkBtDt } from './v/RkBtDt';
import { RkCpBS } from './v/RkCpBS';
import { RkCpRk } from './v/RkCpRk';

const query = { veteran: 1, extreme: 4, now: '2025-06-11T12:00' };
const except = [{ kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' }];

function showLeadersFight(): void {
  const opener = {};
  const open = ({ JJId, Type, List: rows }: S2CBangDanJJRankInfo) => {
    E.I.remAll(opener);
    RkBtDt.Show(JJId, Type, rows[0]);
  };
  E.I.addE(EId.On_S2CBangDanJJRankInfo, open, opener);
  RnkCptN.I.c_C2SBangDanJJRankInfo(1, Period.present);
}

export default {
  RnkCpt: { query, except, open: () => BossP.Show(4) },
  RnkCptAsleep: { query: { ...query, now: '2025-06-11T23:40' }, except, open: () => BossP.Show(4) },
  RkBSTp: { query, open: () => RkBSTp.Show(1) },
  RkCpBS: { query, open: () => RkCpBS.Show(1) },
  RkCpRk: { query, open: () => RkCpRk.Show(1) },
  RkBtDt: { query, except, open: showLeadersFight },
} satisfies Samples;
