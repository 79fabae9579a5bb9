import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Sample, Samples, Unopened } from '#m/ui/samples';
import { showSYXDD } from '../openers';
import { ShenYM } from '../ShenYM';
import { SyMapM } from '../SyMapM';
import { GridType } from './mapTiles';
import type { SYMap } from './v/SYMap';
import { SYMini } from './v/SYMini';

const query = { veteran: 1 };
const inner = { veteran: 1, now: '2025-06-16T12:00' };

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

/** In the inner domain. */
function lookAt(place: 'beast' | 'temple'): void {
  const beast = SyMapM.I.beast.getCampBossGridInfo()?.index;
  const block = place === 'beast' ? beast : SyMapM.I.getBuildIndex(GridType.GentingTemple);
  if (block) setTimeout(() => E.I.onE(EId.On_SYMap_MoveToGridPos, block), 500);
}

/** The menu of the first cell above the own one that can be taken. */
function openMenu(): void {
  const map = SyMapM.SYMap as SYMap;
  const { x, y } = SyMapM.I.getTlByIndex(SyMapM.I.getMyBlock());
  setTimeout(() => {
    for (let step = 1; step < 12; step++) {
      const grid = map.getGridInfo(SyMapM.I.getIndexByTl({ x: x - step, y: y + step }));
      if (grid && !grid.disable && !SyMapM.I.isOurSide(grid.index)) {
        map.moveMapToFindCenterGrid(grid.tl);
        map.on_grid_clicked(grid.index);
        return;
      }
    }
  }, 1500);
}

const ON_THE_MAP: Sample['except'] = [
  { kind: 'small', at: 'nickBox', because: 'people on the map are drawn smaller, with their names' },
  { kind: 'overlap', at: 'nickBox', because: 'people stand in front of buildings' },
  { kind: 'outside', at: '', because: 'the map goes on beyond the screen' },
];

export const unopened: Unopened = {
  'p/m/newAct/shenYu/SYLoad': 'it comes and goes by itself on the way into the domain and back',
};

export default {
  SYMap: { query, open: () => inside(), look: ['SYMap', 'SYMain'], except: ON_THE_MAP },
  SYBeast: { query: inner, open: () => inside(() => lookAt('beast')), look: ['SYMap'], except: ON_THE_MAP },
  SYTemple: { query: inner, open: () => inside(() => lookAt('temple')), look: ['SYMap'], except: ON_THE_MAP },
  SYXDD: { query, open: () => inside(showSYXDD), look: ['SYXDD'] },
  SyOper: { query, open: () => inside(openMenu), look: ['SyOper'] },
  SYMini: {
    query,
    open: () => inside(() => SYMini.Show(SyMapM.I.getTlByIndex(SyMapM.I.getMyBlock()))),
    except: [{ kind: 'stale', at: '/1036', because: 'what others do meanwhile is asked for at an opening' }],
  },
} satisfies Samples;
