import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { PataAia } from './PataAia';

export enum PataBoxType {
  PLAYER,
  MONSTER,
}

/** A room of the guide game. */
export class PataBox extends CmpBse {
  /** Where its occupant stands. */
  ndPos!: Node;

  type = PataBoxType.MONSTER;
  /** Its place from the bottom, which falls as rooms are taken out; `level` is the one that it began with. */
  layer = 0;
  level = 0;
  monster: PataAia | null = null;

  setClickCallback(onTap: (box: PataBox) => void): void {
    this.node.on('touchstart', () => onTap(this), this);
  }

  getAvatarWorldPos() {
    return this.ndPos.toWorld({ x: 0, y: 0 });
  }
}
