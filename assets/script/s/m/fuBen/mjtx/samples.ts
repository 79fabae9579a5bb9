import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { Msg } from '#types/proto';
import { DungeonFn } from '../ids';
import { FuBen } from '../v/FuBen';
import { MJTXN } from './MJTXN';
import { MJMap } from './v/map/MJMap';
import { MJOver } from './v/map/MJOver';
import { MJTXSM } from './v/map/MJTXSM';

const query = { veteran: 1, forest: 3, floor: 4 };

function explore(): void {
  const listener = {};
  const open = () => {
    E.I.remAll(listener);
    MJMap.Show(1, 1);
  };
  E.I.addE(EId.On_YJFB_Enter, open, listener);
  MJTXN.I.cGetGuanQiaData(1, 1);
}

export default {
  MJTX: { query, open: () => FuBen.Show(DungeonFn.grid) },
  MJTXSM: { query, open: () => MJTXSM.Show(new Msg.YJFBGrid({ EventId: 1 })) },
  MJOver: { query, open: () => MJOver.Show('2:50|115100:2') },
  MJMap: { query: { veteran: 1, power: 120 }, open: explore, look: ['MJMap'] },
} satisfies Samples;
