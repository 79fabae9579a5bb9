import { Label, type Node, RichText } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { inGreen } from '#m/uts/tints';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { EquipInfoL } from '#s/com/equip/CEquipM';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RedDot } from '#s/m/redDot/RedDot';
import { ShengWM } from '../ShengWM';
import { ShengWN } from '../ShengWN';

const HEIGHT = 760;
const WITHOUT_NEXT = 600;

/** Awakens a holy mark by one level. */
export class SHAwak extends WinSm<WinFS1> {
  static Show(mark: EquipInfoL): void {
    UIMgr.I.showWinFSmall1<SHAwak>({ prefabName: 'p/m/shengW/SHAwak' }, mark);
  }

  power!: ZhanLiNode;
  node1!: Node;
  node2!: Node;
  nodeNo!: Node;
  strengthSum!: Label;
  material!: ItemNeed;
  spriteFull!: Node;
  btn!: Node;

  private markId = 0;

  override onShow([mark]: [EquipInfoL | undefined]): void {
    if (!mark) {
      this.colse();
      return;
    }
    this.markId = mark.ObjId;
    this.addEach([EId.On_EquipInfo, EId.On_Bag_Item_Change], this.draw);
    this.draw();
  }

  onAwake(): void {
    ShengWN.I.c_ShengHUp(this.markId);
  }

  private draw(): void {
    const model = ShengWM.I;
    const { markId } = this;
    const level = model.getData(markId)?.ShengHenLv ?? 0;
    const isFull = level >= model.ShengHMaxLv;
    const needs = model.getLevelNeeds(markId, level + 1);
    this.power.show(Math.floor(model.getShengHFv(markId).fightValue * model.getSuitFvTimes(markId)));
    this.drawLevel(this.node1, level);
    this.node2.active = this.nodeNo.active = this.btn.active = !isFull;
    this.spriteFull.active = isFull;
    this.WFS.setHeight(isFull ? WITHOUT_NEXT : HEIGHT);
    if (isFull || !needs) return;
    this.drawLevel(this.node2, level + 1);
    const sum = model.strengthSum(markId);
    this.strengthSum.string = `${sum}/${needs.LevelLimit}`;
    this.strengthSum.node.color = sum >= needs.LevelLimit ? '#12a710' : '#ff3e40';
    this.material.node.active = !!needs.item;
    if (needs.item) this.material.setData(needs.item.id, needs.item.num);
    RedDot.add1(this.btn, null, model.isCanLv(markId, level));
  }

  private drawLevel(block: Node, level: number): void {
    const set = AttrModel.GetAttribute(ShengWM.I.getShengHAttId(this.markId, level));
    const name = ShengWM.I.gInfo(this.markId)?.Name ?? '';
    block.need('RichName', RichText).string = `${name} ${inGreen(`Lv.${level}`)}`;
    block.need('attrs', Label).string = AttrModel.GetStr(set, 1, '\n');
  }
}
