import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { RHead } from '#s/com/RHead';
import { RedDot } from '#s/m/redDot/RedDot';
import type { ZSRegion } from '#types/proto';
import { Stage } from '../ids';
import { levelRange, zoneGroup, zoneNumber } from '../rules';
import { ZszzM } from '../ZszzM';

const PICTURES = 'i/m/newAct/zszz/';
/** By group. */
const NAMES = ['pojun', 'yaoguang', 'tanlang', 'kaiyang', 'wuqu', 'wenqu'];

/** A zone on the zone page. What a tap leads to follows from the stage. */
export class ZSZone extends CmpBse {
  emblem!: Sprite;
  SpName!: Sprite;
  LabNum!: Label;
  LabLv!: Label;
  /** Says that the zone was not opened. */
  Node2!: Node;
  /** The own portrait, in the own zone. */
  SpHead!: RHead;

  private region!: ZSRegion;

  show(region: ZSRegion): void {
    const { stage, myRegionId } = ZszzM.I;
    const { RegionId, Open } = region;
    const name = NAMES[zoneGroup(RegionId) - 1];
    this.region = region;
    this.node.active = Boolean(name);
    if (!name) return;
    const isPlayed = stage >= Stage.JifenPre1 && stage <= Stage.Taotai2;
    setSprite(this.emblem, `${PICTURES}zone_${name}`);
    setSprite(this.SpName, `${PICTURES}font_${name}zq`);
    this.LabNum.string = String(zoneNumber(RegionId));
    this.LabLv.string = stage === Stage.Allocate ? '战区分配中' : levelRange(region);
    this.LabLv.node.parent!.active = stage === Stage.Allocate || (isPlayed && Open > 0);
    this.Node2.active = isPlayed && Open <= 0;
    this.SpHead.node.active = isPlayed && Open > 0 && RegionId === myRegionId;
    if (this.SpHead.node.active) this.SpHead.HdOtherS(RoleM.I.d.Show_Head, RoleM.I.d.Show_HeadFrame);
    this.drawBadge();
  }

  drawBadge(): void {
    const { isBetweenSeasons } = ZszzM.I;
    const isLit = isBetweenSeasons && ZszzM.I.gZanRed() && ZszzM.I.getRegionRed().includes(this.region.RegionId);
    RedDot.add1(this.node, { x: 76, y: 70 }, isLit);
  }

  enter(): void {
    const { isOpen, stage, finals } = ZszzM.I;
    const { RegionId, Open } = this.region;
    if (stage > Stage.Allocate && stage <= Stage.Taotai2 && Open <= 0) MsgToast.Show('此战区未开放');
    else if (!isOpen || stage <= Stage.Allocate) Views.ZSCPRK.Show(RegionId);
    else if (stage < Stage.Taotai) Views.ZSJFRk.Show(RegionId);
    else Views.ZSDZXX.Show(finals.getTDJS(), RegionId);
  }
}
