import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { PARTS } from '#s/com/equip/kinds';
import { ShowSourceItemMultiByFromID } from '#s/com/item/sourceLinks';
import { MechaPage } from '../ids';
import type { YJPartEquip } from '../records';
import { YanJM } from '../YanJM';
import { YanJia } from './YanJia';
import { YJEpIt } from './YJEpIt';
import { YJEqLI } from './YJEqLI';

/** The choice of a piece for a slot of the mecha. */
export class YJEqSl extends WinSm<WinFS1> {
  static Show(slot: number): void {
    UIMgr.I.showWinFSmall1<YJEqSl>({ prefabName: 'p/m/yanJia/yjv/YJEqSl' }, slot);
  }

  nT_scrCont!: Node;
  list!: List;
  n_Source!: Node;
  part = 0;

  private candidates: YJPartEquip[] = [];

  override onShow([slot = 1]: [number?]): void {
    this.addE(EId.On_EquipWear, this.getNexSel);
    this.addE(EId.On_Bag_Item_Change, () => this.showTopList(this.part));
    this.n_Source.clearChildren();
    ShowSourceItemMultiByFromID(
      Config.I.Cfg_Config_YanJia.ItemSource,
      this.n_Source,
      (opened) => opened && this.colse(),
      0,
    );
    this.showTopList(slot - 1);
  }

  showTopList(part: number): void {
    this.part = part;
    YanJM.I.gOnEquip().forEach((piece, index) => {
      const cell = this.nT_scrCont.children[index];
      cell.need('', YJEpIt).setData({ piece, index, isChosen: index === part, isRed: YanJM.I.gPartRedS(index + 1) });
      setTap(cell, () => this.showTopList(index));
    });
    this.showPartEqAll(part);
  }

  showPartEqAll(part: number): void {
    this.candidates = YanJM.I.gPartAllEquip(part);
    this.list.numItems = this.candidates.length;
  }

  renderRow(row: Node, index: number): void {
    const candidate = this.candidates[index];
    row.name = `suit${candidate.Typ}`;
    row.need('', YJEqLI).setData(this.part + 1, candidate, () => this.toForge(candidate));
  }

  private toForge({ Typ }: YJPartEquip): void {
    YanJM.I.curSuit_sel = Typ;
    YanJM.I.curEquit_sel = this.part;
    YanJia.I?.showContent(MechaPage.suits);
    this.colse();
  }

  private getNexSel(): void {
    const empty = PARTS.filter((slot) => !YanJM.I.owner.worn(slot));
    const next = empty.find((slot) => YanJM.I.gPartRedS(slot)) ?? empty[0];
    this.showTopList(next ? next - 1 : this.part);
  }
}
