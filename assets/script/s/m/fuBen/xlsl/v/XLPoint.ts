import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { JungleCheckpoint } from '#types/proto';
import { showBoss } from '../../v/showBoss';
import { CpState, OfferState } from '../ids';
import { XLSLM } from '../XLSLM';
import { XLBxRd } from './XLBxRd';
import { XLElf } from './XLElf';
import { XLEvet } from './XLEvet';
import { XLGuKa } from './XLGuKa';

const SWING = 110;

/** A checkpoint on the forest's path, with its blessing, box and elf beside it. */
export class XLPoint extends CmpBse {
  guard!: Node;
  figure!: Node;
  title!: Label;
  passed!: Node;
  current!: Node;
  path!: Node;
  offers!: Node;
  blessing!: Node;
  box!: Node;
  elf!: Node;

  private point!: JungleCheckpoint;

  setDt(point: JungleCheckpoint, isLast: boolean): void {
    this.point = point;
    const place = XLSLM.I.placeOf(point.CpId);
    const side = place % 2 ? -1 : 1;
    this.node.name = `point${point.CpId}`;
    this.guard.x = side * SWING;
    this.path.scaleX = -side;
    this.path.active = !isLast;
    this.offers.x = side * (SWING + 150);
    this.title.string = `第${place}关`;
    this.passed.active = point.CpState === CpState.passed;
    this.current.active = point.CpState === CpState.current;
    showBoss(this.figure, this.passed.active ? 0 : point.AnimId);
    showOffer(this.blessing, point.BuffIds.length > 0, point.PickedBuffId ? OfferState.had : OfferState.open);
    showOffer(this.box, point.BoxItems !== '', point.BoxState);
    showOffer(this.elf, point.ElvesState !== OfferState.notYet, point.ElvesState);
  }

  challenge(): void {
    if (this.point.CpState === CpState.ahead) MsgToast.ShowWithColor('请先通过前面的关卡');
    else XLGuKa.Show(this.point.CpId, this.point.CpState);
  }

  openBuf(): void {
    XLElf.Show(this.point.BuffIds, this.point.PickedBuffId, this.point.CpId);
  }

  openBox(): void {
    XLBxRd.Show(this.point.BoxItems, this.point.BoxState, this.point.CpId);
  }

  openElf(): void {
    XLEvet.show(this.point.CpId, this.point.ElvesGoodsId, this.point.ElvesState);
  }
}

function showOffer(node: Node, isThere: boolean, state: OfferState): void {
  node.active = isThere;
  node.need('red').active = state === OfferState.open;
  node.need('had').active = state === OfferState.had;
}
