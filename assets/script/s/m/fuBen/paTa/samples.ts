import type { Samples } from '#m/ui/samples';
import { DungeonFn } from '../ids';
import { FuBen } from '../v/FuBen';
import { ToweM } from './ToweM';
import { ToweN } from './ToweN';
import { TOWERTYPE } from './towers';
import { JHTDRw } from './v/JHTDRw';
import { TXTRk } from './v/TXTRk';
import { XnTTPR } from './v/XnTTPR';

const query = { veteran: 1, forest: 3, floor: 4 };

const page = (tower: TOWERTYPE) => ({
  query,
  open() {
    ToweM.I.wanted = tower;
    FuBen.Show(DungeonFn.tower);
  },
});

function ranking(): void {
  ToweM.I.TowerType = TOWERTYPE.TIANXIAN;
  TXTRk.Show('天仙塔排名', 1);
}

export default {
  BaoShiUI: page(TOWERTYPE.BAOSHI),
  TianXianUI: page(TOWERTYPE.TIANXIAN),
  ZhanShenUI: page(TOWERTYPE.ZHANSHENG),
  XianTongUI: page(TOWERTYPE.XIANTONG),
  JianHunUI: page(TOWERTYPE.JIANHUN),
  TXTRk: { query, open: ranking },
  JHTDRw: { query, open: JHTDRw.Show },
  XnTTPR: {
    query,
    open: () =>
      XnTTPR.show([
        { a: 7, b: 50 },
        { a: 3, b: 1000 },
      ]),
  },
  TowBat: {
    query: { veteran: 1 },
    open: () => ToweN.I.CSTowerEnter(TOWERTYPE.BAOSHI),
    look: ['TowBat'],
    except: [{ kind: 'outside', at: 'GK_nd', because: "the floor's banner slides in and out" }],
  },
} satisfies Samples;
