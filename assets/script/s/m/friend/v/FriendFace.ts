/*
 * Fills in the part of an entry that the rows of the window and the deletion question share.
 * `show` may be called again with another entry on the same nodes, so it sets the texts and the
 * badge anew each time.
 */
import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { HeadIcon } from '#m/com/HeadIcon';
import { CmpBse } from '#m/ui/CmpBse';
import { createFairyOrderNode } from '#m/uts/badges';
import { ConvertNum } from '#m/uts/numbers';
import { getL } from '#m/uts/packedNumbers';
import { Now } from '#m/uts/serverClock';
import { HOUR } from '#m/uts/timeUnits';
import type { FriendEntry } from '#types/proto';

function presence(leftAt: number): string {
  const hours = Math.floor((Now() - leftAt) / HOUR);
  // Has to come before the hour checks: 0 means online, and counted as a time it would look like a
  // very long absence.
  if (!leftAt) return '在线';
  // Whole days, rounded down: 50 hours read as 2 days. Below one hour the text says that the
  // player has just left.
  if (hours >= 24) return `${Math.floor(hours / 24)}天前在线`;
  return hours > 0 ? `${hours}小时前在线` : '刚刚离线';
}

/** Head, name, level, score and presence of an entry of the friend lists. */
export class FriendFace extends CmpBse {
  touxiang!: Sprite;
  txt_name!: Label;
  txt_leve!: Label;
  txt_gang!: Label;
  txt_online!: Label;
  /** Holds the badge of the fairy order. */
  Gl!: Node;

  show({ N, L, A, S, O, Gl }: FriendEntry): void {
    const head = Config.I.Cfg_JobMap_Data[A]?.HeadImg;
    if (head) HeadIcon.setSprite(head, this.touxiang);
    this.txt_name.string = N;
    this.txt_leve.string = `${getL(L)}级`;
    this.txt_gang.string = `战力 ${ConvertNum(S)}`;
    this.txt_online.string = presence(O);
    this.txt_online.node.color = O ? '#a87a4c' : this.color_g;
    // A reused row may still hold the previous entry's badge, and adding another would stack them.
    this.Gl.clearChildren();
    this.Gl.active = Gl > 0;
    if (Gl > 0) createFairyOrderNode({ lv: Gl, aimParent: this.Gl, pos: { x: 0, y: 0 } });
  }
}
