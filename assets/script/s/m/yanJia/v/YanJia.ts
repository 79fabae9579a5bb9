import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { CEquipN } from '#s/com/equip/CEquipN';
import { EquipFuncId } from '#s/com/equip/kinds';
import { LockMark } from '#s/com/LockMark';
import { FuncType } from '#s/m/grade/FuncType';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { MechaFn, MechaPage } from '../ids';
import { showPage } from './shown';
import { YJPan } from './YJPan';

const PAGES = [
  { name: 'YanJMn', title: '偃甲', opensWith: FuncType.YanJa, badge: RId.YanJ_Btn },
  { name: 'YJSuit', title: '套装', opensWith: MechaFn.suits, badge: RId.YJSuit_Btn },
  { name: 'YJCore', title: '核心', opensWith: MechaFn.cores, badge: RId.YJCore_Btn },
];

/** The mecha window's first tab, with its three inner pages. */
export class YanJia extends CmpBse {
  declare static readonly I: YanJia | null;

  buttons!: Node;
  /** The holders, in the order of the buttons. */
  tabs: Node[] = [];
  curindex = -1;

  override onLoad(): void {
    this.buttons.children.forEach((button, page) => {
      UIMgr.I.clk(button, () => page !== this.curindex && this.showContent(page), this);
      RedDot.Add(PAGES[page].badge, button);
      LockMark.Add(PAGES[page].opensWith, button);
    });
    CEquipN.I.cEquipData(EquipFuncId.YJXT);
  }

  stData(inner = 0): void {
    this.showContent(inner in PAGES && OpenLmtM.isOpen(PAGES[inner].opensWith) ? inner : MechaPage.mecha);
  }

  showContent(page: number): void {
    if (!OpenLmtM.CalcLimit(PAGES[page].opensWith)) return;
    this.curindex = page;
    for (const [at, button] of this.buttons.children.entries()) button.need('on').active = at === page;
    if (this.node.activeInHierarchy) YJPan.I?.winframe.setTitle(PAGES[page].title);
    for (const [at, holder] of this.tabs.entries()) holder.active = at === page;
    showPage(this.tabs[page], `p/m/yanJia/yjv/${PAGES[page].name}`, (node) =>
      [Views.YanJMn, Views.YJSuit, Views.YJCore][page].of(node)?.stData(),
    );
  }
}
