import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { HUNT } from '#table/hunts';
import { ITEM } from '#table/items';
import { ZSRSRwd } from './v/ZSRSRwd';

const query = { veteran: 1 };
const open = () => openActivity(HUNT.sword);

export default {
  ZSRSPan: { query, open },
  ZSRSPan_thieves: { query: { ...query, now: '2025-06-11T20:30' }, open },
  ZSRSRwd: {
    query,
    open: () => ZSRSRwd.show(ITEM.jade, 100, 20, 'i/m/newAct/zscs/loot', () => {}),
    except: [{ kind: 'empty', at: 'ZSRSRwd', because: 'it flies past within a second' }],
  },
} satisfies Samples;
