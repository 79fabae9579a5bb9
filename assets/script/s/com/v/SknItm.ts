import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg, gSkinR } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { RedDot } from '#s/m/redDot/RedDot';
import type { SInfo } from '#s/m/skin/SInfo';
import { itemIconPath } from '../item/itemIcon';

export interface SkinFace {
  id: number;
  /** Its tab, from 1. */
  field: number;
  icon: string;
  quality: number;
  name: string;
  star: number;
  owned: boolean;
  /** On the plate: that it is worn, or where it is to be had. */
  note: string;
  badge: boolean;
  /** A badge of the tree, which then stands in for `badge` on the cell. */
  badgeId?: number;
}

export const WORN = '幻化中';

export function faceOf(skin: SInfo, badge: boolean): SkinFace {
  const { id, FieldId: field, q: quality, n: name, s: star, act: owned } = skin;
  const worn = skin.isCur ? WORN : '';
  return { id, field, icon: itemIconPath(skin.i), quality, name, star, owned, note: owned ? worn : skin.src, badge };
}

/** The cell of a skin, a suit or a suit's part, on every skin page. */
export class SknItm extends CmpBse {
  SkXY!: Sprite;
  SkWK!: Sprite;
  Skion!: Sprite;
  note!: Node;
  Des!: Label;
  star!: Node;
  starc!: Label;
  skinName!: Label;
  Select!: Node;
  img_hongdian!: Node;

  selfData: SkinFace | null = null;
  onPick?: (id: number) => void;

  sedata(face: SkinFace, chosen = false): void {
    this.selfData = face;
    this.node.name = `skin${face.id}`;
    this.node.active = face.id !== 0;
    this.SkXY.node.active = face.quality > 0;
    setSprite(this.SkXY, gSkinR(face.quality));
    setSprite(this.SkWK, getBorderImg(face.quality));
    setSprite(this.Skion, face.icon);
    for (const sprite of [this.SkWK, this.Skion]) setState(sprite, !face.owned);
    this.Des.string = face.note;
    this.Des.node.color = face.owned ? '#ffe6a0' : '#48FF39';
    this.note.active = face.note !== '';
    this.starc.string = String(face.star);
    this.star.active = face.star > 0;
    this.skinName.string = face.name;
    this.Select.active = chosen;
    this.img_hongdian.active = face.badge && !face.badgeId;
    if (face.badgeId) RedDot.Add(face.badgeId, this.SkWK.node);
  }

  pick(): void {
    if (this.selfData) this.onPick?.(this.selfData.id);
  }
}
