import type { Samples } from '#m/ui/samples';
import { inside } from '../shenYu/samples';
import { HallFloor } from './ids';
import { SYDTN } from './SYDTN';
import { SKRank } from './v/SKRank';
import { SYDTMain } from './v/SYDTMain';

const query = { veteran: 1 };

export default {
  SYDTMain: { look: ['SYDTMain'], query, open: () => inside(() => SYDTMain.Show()) },
  SYDTMobai: {
    look: ['SYDTMain'],
    query,
    open: () => inside(() => SYDTMain.ShowMobai()),
  },
  SYDTUI: {
    look: ['SYDTUI'],
    query: { ...query, map: HallFloor.first },
    open: () => {},
    except: [{ kind: 'leak', at: 'prefabUses', because: 'strolling visitors load a sheet for each new direction' }],
  },
  SKRank: { query, open: () => SKRank.Show(1) },
  KngBrn: { look: ['KngBrn'], query, open: () => SYDTN.I.c_C2SShenYuHallSeasonTop() },
} satisfies Samples;
