import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { BOARD } from '#table/boards';
import { DJYL } from './v/DJYL';
import { QMJL } from './v/QMJL';
import { XZSZ } from './v/XZSZ';

const query = { veteran: 1 };

export default {
  CBZD: { query, open: () => openActivity(BOARD.dice) },
  DJYL: { query, open: () => DJYL.Show(BOARD.dice) },
  QMJL: {
    query,
    open: () => QMJL.Show(BOARD.dice),
    except: [{ kind: 'stale', at: 'node/total', because: 'what all players have thrown is asked for at an opening' }],
  },
  XZSZ: { query, open: () => XZSZ.Show(BOARD.dice) },
} satisfies Samples;
