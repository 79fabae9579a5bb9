import type { Samples } from '#m/ui/samples';
import { CIRCLE_TAB } from '#s/m/grade/tabs';
import { Grade } from '#s/m/grade/v/window/Grade';
import { CirclM } from './CirclM';
import { CirFnd } from './v/CirFnd';
import { CirTFd } from './v/CirTFd';

const query = { veteran: 1 };

export default {
  Circle: {
    query,
    open: () => Grade.Show(CIRCLE_TAB),
    except: [{ kind: 'dead', at: 'circle4204', because: 'it is chosen already' }],
  },
  PartnerCircle: {
    query,
    open: () => Grade.Show(CIRCLE_TAB, CirclM.I.gIcon(9052)),
    except: [{ kind: 'dead', at: 'circle9052', because: 'it is chosen already' }],
  },
  CirFnd: { query, open: () => CirFnd.Show() },
  CirTFd: { query, open: () => CirTFd.Show(4201) },
} satisfies Samples;
