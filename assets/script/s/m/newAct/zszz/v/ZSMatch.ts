import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { GKM } from '#s/m/stage/GKM';
import { ZszzN } from '../ZszzN';
import type { ZSPlay } from './ZSPlay';

const GIVE_UP_MS = 5000;
const TIP_MS = 1000;

/** Counts down to a match of the score race, shows the opponent, and gives way to the fight. */
export class ZSMatch extends CmpBse {
  /** There is one, whoever asks. */
  static match(): void {
    UIMgr.I.openPanel('p/m/newAct/zszz/ZSMatch', GmMgr.I.topUI, {
      shown: (node) => node.need('', ZSMatch).match(),
      once: true,
    });
  }

  static get isShown(): boolean {
    return Boolean(GmMgr.I.topUI.getChildByName('ZSMatch'));
  }

  players!: ZSPlay;
  leftT!: Sprite;
  labTip!: Label;
  tipPlate!: Node;

  private _leftT = 0;

  override onLoad(): void {
    this.addE(EId.On_ScoreRaceMatch, this.found);
    GKM.I.holdFor(this);
    this.addE(EId.On_FIGHT_STAR, this.colse);
  }

  match(): void {
    if (this._leftT) return;
    this._leftT = 3;
    this.players.init();
    this.countDown();
    this.schedule(this.countDown, 1);
  }

  private countDown(): void {
    this.leftT.node.active = this._leftT > 0;
    if (this._leftT > 0) {
      setSprite(this.leftT, `i/m/arena/wzzb/font_zd_${this._leftT--}`);
      if (this._leftT === 1) ZszzN.I.sendScoreRaceMatch();
      return;
    }
    this.unschedule(this.countDown);
    this.after(GIVE_UP_MS, this.colse);
  }

  private found(): void {
    this.players.updateMatch();
    this.after(TIP_MS, () => {
      this.labTip.string = '匹配成功，即将进入战斗';
      this.tipPlate.active = true;
    });
  }
}
