import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { BOARD } from '#table/boards';
import { ITEM } from '#table/items';
import { BHTmN } from './BHTmN';
import { BHGet } from './v/BHGet';
import { BHRwd } from './v/BHRwd';
import { FnlRwd } from './v/FnlRwd';
import { FnRPrv } from './v/FnRPrv';

const query = { veteran: 1 };

export default {
  BHTM: { query, open: () => openActivity(BOARD.ruins) },
  FnlRwd: {
    query,
    open() {
      BHTmN.I.CSRuinsPData(BOARD.ruins);
      FnlRwd.Show();
    },
  },
  FnRPrv: { query, open: () => FnRPrv.Show(BOARD.ruins) },
  BHGet: { query, open: () => BHGet.SHow(ITEM.lotus, 1, BOARD.ruins) },
  BHRwd: { query, open: () => BHRwd.Show() },
} satisfies Samples;
