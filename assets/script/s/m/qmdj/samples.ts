/*
 * Sample states that open each of the feature's windows directly, all but one with formations
 * already owned.
 */
import type { Samples } from '#m/ui/samples';
import { QMDJM } from './QMDJM';
import { DJZP } from './v/DJZP';
import { QMDJ } from './v/QMDJ';
import { QMDJGt } from './v/QMDJGt';
import { QMULck } from './v/QMULck';
import { QMZH } from './v/QMZH';
import { QmdjTp } from './v/QmdjTp';

const query = { veteran: 1, formations: 1 };

/**
 * The choice is written to the model before `open` runs, because the windows read it there.
 * `QMULck` also needs a position, here 6.
 */
const on = (currZFID: number, open: () => void, currZFPos = 0) => ({
  query,
  open() {
    QMDJM.I.currZFID = currZFID;
    QMDJM.I.currZFPos = currZFPos;
    open();
  },
});

export default {
  QMDJ: { query, open: () => QMDJ.Show() },
  QMDJNew: { query: { veteran: 1 }, open: () => QMDJ.Show() },
  DJZP: on(2, DJZP.Show),
  QMZH: on(2, QMZH.Show),
  QmdjTp: on(2, QmdjTp.Show),
  QMULck: on(0, QMULck.Show, 6),
  QMDJGt: on(3, () => QMDJGt.Show(3)),
} satisfies Samples;
