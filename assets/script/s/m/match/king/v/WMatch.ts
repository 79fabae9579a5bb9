import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { GKM } from '#s/m/stage/GKM';
import type { S2CKingMatch } from '#types/proto';
import { KingN } from '../KingN';
import type { WZPlay } from './WZPlay';

const FIGHT_AFTER_MS = 2000;

/** Shows the matched opponent, and counts down into the fight. */
export class WMatch extends CmpBse {
  static Show(reply: S2CKingMatch): void {
    const callFunc = (node: Node) => node.need('', WMatch).match(reply);
    UIMgr.I.createUi({ prefabName: 'p/m/arena/wzzb/WMatch', parent: GmMgr.I.node, callFunc });
  }

  players!: WZPlay;
  number!: Sprite;
  tipPlate!: Node;
  words!: Label;

  private left = 3;

  match(reply: S2CKingMatch): void {
    if (reply.Tag) return;
    GKM.I.holdFor(this);
    this.words.string = '点击空白处取消匹配';
    this.players.init(reply);
    this.schedule(this.tick, 1);
  }

  dismiss(): void {
    if (this.left <= 0) return;
    this.colse();
    E.I.onE(EId.On_JXSCCancelMatch);
  }

  private tick(): void {
    this.number.node.active = this.left > 0;
    if (this.left > 0) {
      setSprite(this.number, `i/m/arena/wzzb/font_zd_${this.left--}`);
      if (!this.left) this.tipPlate.active = false;
      return;
    }
    this.unschedule(this.tick);
    this.players.over();
    this.words.string = '匹配成功，即将进入战斗';
    this.tipPlate.active = true;
    this.after(FIGHT_AFTER_MS, () => {
      KingN.I.C2SKingFight();
      this.colse();
    });
  }
}
