import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg, gSkinR } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { PetM } from '#s/m/pet/PetM';
import type { XZXSPartner } from '#types/proto';
import { PartnerKind } from '../../ids';
import type { PtrHead } from '../PtrHead';
import { headOf } from '../pools';

const FOLDERS: Record<number, string | undefined> = {
  [PartnerKind.pet]: 'i/m/pHdIcn/',
  [PartnerKind.fairy]: 'i/m/fayIcn/',
};
const MARK_X = 28;

/** A partner's head in its frame, with its rarity and name. */
export class HeadBox extends CmpBse {
  frame!: Sprite;
  picture!: Sprite;
  mark!: Sprite;
  title!: Label;

  uptDt(record: XZXSPartner, hideName = false): void {
    this.uptDt1(headOf(record), hideName);
  }

  uptDt1(head: PtrHead | null | undefined, hideName = false): void {
    if (!head) return;
    const { sysType, AnimId, AnimStr, Name, Quality, Rarity } = head;
    const isPet = sysType === PartnerKind.pet;
    setSprite(this.picture, AnimId > 0 ? `${FOLDERS[sysType] ?? 'i/m/bag/itIcon/'}${AnimId}` : AnimStr);
    setSprite(this.frame, isPet ? `i/com/b/${PetM.I.qlBySK(Quality, 0)}` : getBorderImg(Quality));
    this.mark.node.x = isPet ? MARK_X : -MARK_X;
    if (isPet) PetM.I.XYS(Rarity, this.mark);
    else setSprite(this.mark, gSkinR(Quality));
    if (!hideName) showDarkRainBow(Name, this.title, Quality);
  }
}
