import type { Label, Node } from '#engine';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { GetStr } from '#s/com/attr/attrTexts';
import { MarryM } from '../../MarryM';
import { ringValues } from '../../rules';
import { openDialog, showTreasure } from '../com/helpers';

/** The base attributes of the ring or of the house. */
export class MRFV extends WinSm<WinFS1> {
  static Show(isRing: boolean): void {
    openDialog('MRFV', `${isRing ? '缘戒' : '房屋'}基础属性`, isRing);
  }

  ani!: Node;
  thingName!: Label;
  heading!: Label;
  base!: Label;
  ringPart!: Node;
  gm!: Label;

  override onShow([isRing]: [boolean]): void {
    this.upUi(isRing);
  }

  upUi(isRing: boolean): void {
    const model = MarryM.I;
    const ring = ringValues(model.getMRingInfo() ?? { Gear: 0, Level: 0, GmLevel: 0 });
    const room = model.getRoomFV(model.getRoomGear(), 0);
    const { Name, GetAttr } = isRing ? ring : room;
    const animId = isRing ? ring.GerInfo?.AnimId : room.AniId;
    if (animId) showTreasure(this.ani, animId);
    this.thingName.string = Name;
    this.heading.string = `${isRing ? '缘戒' : '房屋'}基础属性`;
    this.base.string = GetStr(GetAttr, 1, '　');
    this.ringPart.active = isRing;
    this.gm.string = GetStr(ring.GMAttr, 1, '　');
  }
}
