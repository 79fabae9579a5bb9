import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Attribute } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { canPay } from '#s/m/bag/costs';
import { WedSheet } from '../../ids';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { setOrZero } from '../../rules';
import { roomStep } from '../../steps';
import type { FeedPanel } from '../com/FeedPanel';
import { say, showTreasure } from '../com/helpers';
import { RAddPy } from '../com/RAddPy';

/** The couple's house, raised by levels and rebuilt by gears. */
export class MHouse extends CmpBse {
  ani!: Node;
  houseName!: Label;
  power!: ZhanLiNode;
  attrs!: AttrBlock;
  feed!: FeedPanel;
  gearPart!: Node;
  gearTop!: Node;
  nextName!: Label;
  gearCost!: CostRow;
  gearRed!: Node;

  override start(): void {
    const raise = (levels: number) =>
      this.feed.cost.ensure(1) && MarryN.I.CSWedRoomLevelUp(levels, { done: () => say('升级成功') });
    this.feed.onUp = () => raise(1);
    this.feed.onAuto = () => raise(roomStep().need);
    this.addEach([EId.On_Marry_Room, EId.On_Bag_Item_Change], this.upUi);
    this.upUi();
  }

  gearUp(): void {
    if (this.gearCost.ensure(1)) MarryN.I.CSWedRoomGearUp({ done: () => say('升阶成功') });
  }

  private upUi(): void {
    const model = MarryM.I;
    if (!model.M_Room_Info?.Gear) return;
    const { Gear, Level } = model.M_Room_Info;
    const { AniId, Name, FV, GetAttr, RoomAttr } = model.getRoomFV(Gear, Level);
    const step = roomStep();
    showTreasure(this.ani, AniId);
    this.houseName.string = `${Name}·${Gear}阶`;
    this.power.show(FV, () => RAddPy.Show(WedSheet.house, [GetAttr, RoomAttr]));
    this.attrs.show(
      Attribute.add1(GetAttr, RoomAttr),
      step.cost && Attribute.add1(GetAttr, setOrZero(model.getRoomLevInfo(Level + 1))),
    );
    this.feed.show(step);
    this.gearPart.active = Boolean(step.gearCost);
    this.gearTop.active = !step.gearCost;
    this.gearRed.active = canPay(step.gearCost);
    this.nextName.string = `扩建为【${model.getRoomGearInfo(Gear + 1)?.Name ?? ''}】`;
    if (step.gearCost) this.gearCost.setData(step.gearCost.id, step.gearCost.num);
  }
}
