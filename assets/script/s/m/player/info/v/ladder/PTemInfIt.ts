import type { Label, Node, Sprite } from '#engine';
import type { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { RHead } from '#s/com/RHead';
import { PetM } from '#s/m/pet/PetM';
import type { TTBattleSet } from '#types/proto';
import { WarUnitType } from '../../ids';
import { KIND_MARKS, lookOfUnit } from './unitLooks';

function show(sprite: Sprite, path: string | false | undefined): void {
  sprite.node.active = Boolean(path);
  if (path) setSprite(sprite, path);
}

const emptyPicture = ({ UnitType, Pos }: TTBattleSet) =>
  `i/m/newAct/crosTTi/img_${UnitType}${UnitType === WarUnitType.FyBoy ? `_${Pos}` : ''}`;

const CARD_WIDTH = 57;

/** One cell of a ladder team: the player, a unit, or an empty slot. */
export class PTemInfIt extends CmpBse {
  player!: RHead;
  empty!: Sprite;
  border!: Sprite;
  ground!: Sprite;
  head!: Sprite;
  n_WCZ!: Node;
  kind!: Sprite;
  quality!: Sprite;
  petType!: Sprite;
  unitName!: Label;

  setData(slot?: TTBattleSet, role?: RoleM): void {
    const look = slot && lookOfUnit(slot);
    this.player.node.active = Boolean(role);
    if (role) this.player.HdOtherS(role.d.Show_Head, role.d.Show_HeadFrame);
    this.n_WCZ.active = Boolean(slot && !look);
    show(this.empty, slot && !look && emptyPicture(slot));
    show(this.kind, slot && `i/m/temPrt/img_${KIND_MARKS[slot.UnitType]}`);
    show(this.border, slot && (look?.border ?? 'i/com/kit/cell-0'));
    show(this.ground, look?.ground);
    show(this.head, look?.head);
    this.head.node.width = look?.isCard ? CARD_WIDTH : this.head.node.height;
    show(this.petType, look?.petType && `i/m/pet/${look.petType}`);
    show(this.quality, look?.badge);
    if (look?.rarity) {
      this.quality.node.active = true;
      PetM.I.XYS(look.rarity, this.quality);
    }
    showDarkRainBow(role?.d.Nick ?? look?.name ?? '', this.unitName, look?.quality);
  }
}
