import type { Label, Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { str2Array } from '#m/uts/itemTexts';
import type { BgItem } from '#s/com/item/BgItem';
import { ViewBlock } from '#s/uts/ViewBlock';
import { showBoss } from '../../v/showBoss';
import { ToweM } from '../ToweM';
import { TOWERTYPE } from '../towers';
import { enterTower, levelHint } from './enterTower';
import { FloorItem } from './FloorItem';
import { JHTDRw } from './JHTDRw';

/** The page of one tower: its floors from the top down, the next floor's prize, the next milestone and the way in. */
export class TowerPage extends CmpBse {
  tower = TOWERTYPE.BAOSHI;
  /** Floors in view above the current one. */
  floorsAbove = 2;

  list!: List;
  Ric_Des!: RichText;
  PrizND!: BgItem;
  Lb_ct!: Label;
  PS!: Node;
  Lb_Ft!: Label;
  challenge!: Node;
  Tipes!: Label;
  AnimNode: Node | null = null;

  private hasStarted = false;

  override start(): void {
    this.hasStarted = true;
    this.addE(RoleM.I.getAttrEId('Level'), () => this.Tipes.string && this.upUi());
    this.upUi();
  }

  override onEnable(): void {
    if (this.hasStarted) this.upUi();
  }

  upUi(): void {
    const floor = ToweM.I.currentFloor(this.tower);
    if (!floor) return;
    const [{ a: IId, b: N } = { a: 0, b: 0 }] = str2Array(floor.Sp_P);
    this.Ric_Des.string = `<color=#ffffff>通关</c><color=#f3f049>${floor.Sp_S}层</c><color=#ffffff>获得</c>`;
    this.PrizND.fill({ IId, N });
    this.Tipes.string = levelHint(this.tower);
    this.challenge.active = !this.Tipes.string;
    this.Lb_ct.string = `${floor.Id}层奖励`;
    this.Lb_Ft.string = String(floor.Re_Fv);
    ViewBlock.ShowItems(this.PS, floor.SP);
    if (this.AnimNode) showBoss(this.AnimNode, floor.B_Info?.AnimId);
    const { length } = ToweM.I.getTowerList(this.tower);
    this.list.numItems = length;
    this.list.scrollTo(Math.max(0, length - floor.Id - this.floorsAbove), 0);
  }

  renderFloor(item: Node, index: number): void {
    const floors = ToweM.I.getTowerList(this.tower);
    item.need('', FloorItem).updateItem(floors[floors.length - 1 - index], floors.length);
  }

  enterSce(): void {
    enterTower(this.tower);
  }

  openDailyPrize(): void {
    JHTDRw.Show();
  }
}
