import { Color, type Label, type Node, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import { clearSprite, setSprite } from '#m/uts/sprites';
import { GradeM } from '#s/m/grade/GradeM';
import { PetM } from '#s/m/pet/PetM';
import { TePtM } from '#s/m/temPrt/TePtM';
import type { ExploreEnlist } from '#types/proto';
import { ANYONE, type PartnerWish } from '../partnerWishes';
import { SYSearchM } from '../SYSearchM';

const EMPTY_FRAME = 'i/com/b/zbbg_bai';
const MET = '#12a710';
const UNMET = '#8D4A2C';
const SIDE = { pet: 95, other: 88 };

/** A condition of a boss's line-up, or one of its places. */
export class PlaceCell extends CmpBse {
  frame!: Sprite;
  icon!: Sprite;
  mark!: Sprite;
  caption!: Label;
  count!: Label;
  state!: Label;
  /** On an empty place; on a filled one. */
  add!: Node;
  minus!: Node;

  onPick: (() => void) | null = null;
  onEmpty: (() => void) | null = null;

  showWish([kind, id, count]: PartnerWish, placed: number): void {
    const type = SYSearchM.I.partnerTypeToFuncType(kind);
    this.showFace(type, id);
    this.showName(GradeM.I.getPartnerName(type, id, true), id === ANYONE ? 0 : GradeM.I.getPartnerQuality(type, id));
    this.count.string = `上阵（${placed}/${count}）`;
    this.count.node.color = Color.from(placed >= count ? MET : UNMET);
    this.state.string = '';
    this.add.active = this.minus.active = false;
  }

  showPlace(partner: ExploreEnlist | undefined): void {
    this.add.active = !partner;
    this.minus.active = this.icon.node.active = Boolean(partner);
    this.count.string = partner ? `战力 ${ConvertNum(partner.Power)}` : '';
    this.state.string = partner ? '挑战BOSS中...' : '待上阵';
    if (!partner) {
      setSprite(this.frame, EMPTY_FRAME);
      this.mark.node.active = false;
      this.showName('点击+上阵伙伴', 0);
      return;
    }
    const { PartnerType, PartnerId, PetId } = partner;
    const type = SYSearchM.I.partnerTypeToFuncType(PartnerType);
    const quality = (PetId && PetM.I.gPById(PetId)?.Q) || GradeM.I.getPartnerQuality(type, PartnerId);
    this.showFace(type, PartnerId, PetId);
    this.showName(GradeM.I.getPartnerName(type, PartnerId), quality);
    const side = PetId ? SIDE.pet : SIDE.other;
    this.icon.node.setContentSize(side, side);
  }

  private showFace(type: number, id: number, petId = ''): void {
    this.mark.node.active = id !== ANYONE;
    if (id === ANYONE) {
      setSprite(this.icon, GradeM.I.getPartnerTypeIconPath(type));
      setSprite(this.frame, EMPTY_FRAME);
      clearSprite(this.mark);
      return;
    }
    GradeM.I.setPartnerHead(type, id, petId, this.icon, this.frame);
    TePtM.I.getMaskSpr(type, this.mark);
  }

  private showName(name: string, quality: number): void {
    showDarkRainBow(name, this.caption, quality);
  }

  pick(): void {
    this.onPick?.();
  }

  empty(): void {
    this.onEmpty?.();
  }
}
