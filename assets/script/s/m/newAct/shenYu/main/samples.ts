import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { showSYXDD } from '../openers';
import { ShenYM } from '../ShenYM';
import { SyMapM } from '../SyMapM';
import { SYMini } from './v/SYMini';

const query = { veteran: 1 };

/** Enters the domain, and shows a window there. */
function inside(show: () => void = () => {}): void {
  const listener = {};
  const arrived = () => {
    E.I.remAll(listener);
    show();
  };
  E.I.addE(EId.On_SYMap_EnterCompleted, arrived, listener);
  ShenYM.I.enterShenYu();
}

export default {
  SYMap: { query, open: () => inside(), look: ['SYMap'] },
  SYXDD: { query, open: () => inside(showSYXDD), look: ['SYXDD'] },
  SYMini: { query, open: () => inside(() => SYMini.Show(SyMapM.I.getTlByIndex(SyMapM.I.getMyBlock()))) },
} satisfies Samples;
