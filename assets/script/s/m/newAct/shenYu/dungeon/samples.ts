import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Sample, Samples } from '#m/ui/samples';
import { ShenYM } from '../ShenYM';
import { inside } from '../samples';
import { SYFB_TYPE, SYStage } from '../stages';
import { SYFBM } from './SYFBM';
import { SYAchR } from './v/results/SYAchR';
import { SYAtSt } from './v/results/SYAtSt';
import { SYFBBossOvr } from './v/results/SYFBBossOvr';
import { SYHTRK } from './v/results/SYHTRK';
import { SYRkRd } from './v/results/SYRkRd';

const pass = { veteran: 1, now: '2025-06-13T20:12', dungeon: 'boss' };
const temple = { veteran: 1, now: '2025-06-20T20:12', dungeon: 'boss' };
const preparation = { veteran: 1, now: '2025-06-13T20:05' };
const over = { veteran: 1, now: '2025-06-14T12:00' };

/** Enters the domain and its open dungeon, and shows a window there. */
function fighting(show: () => void = () => {}): void {
  inside(() => {
    if (ShenYM.I.isSYFB) {
      show();
      return;
    }
    const listener = {};
    const arrived = () => {
      E.I.remAll(listener);
      show();
    };
    E.I.addE(EId.On_SYFB_INIT_MAP_DATA, arrived, listener);
    SYFBM.I.enterFB();
  });
}

const except: Sample['except'] = [{ kind: 'leak', at: 'prefabUses', because: 'players go on walking into view' }];

export default {
  SYFB: {
    look: ['SYFB'],
    query: pass,
    open: () => fighting(),
    except,
  },
  SYFB_TG: { look: ['SYFB'], query: temple, open: () => fighting(), except },
  SYFBReady: { look: ['SYFB'], query: preparation, open: () => fighting() },
  SYHTRK: { query: pass, open: () => fighting(() => SYHTRK.Show()) },
  SYRkRd: { query: over, open: () => inside(() => SYRkRd.Show(SYFB_TYPE.GQ)) },
  SYAchR: { query: over, open: () => inside(() => SYAchR.Show(SYFB_TYPE.GQ)) },
  SYFBBossOvr: {
    look: ['SYFBBossOvr'],
    query: over,
    open: () =>
      inside(() =>
        SYFBBossOvr.Show({ type: SYStage.WY, MyNum: 1_250_000, FirstTotalNum: 3_600_000, MyRank: 2, isOvr: true }),
      ),
  },
  SYAtSt: { look: ['SYAtSt'], query: over, open: () => inside(() => SYAtSt.Show(SYStage.WY)) },
} satisfies Samples;
