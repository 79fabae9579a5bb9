import { type Animation, act, type Node, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { isPopup } from '#m/ui/Veiled';
import { setSprite } from '#m/uts/sprites';
import { FunOpnM } from './FunOpnM';
import { FunPos } from './FunPos';

const LOOP_AFTER_SECONDS = 0.4;
const HINT_AFTER_SECONDS = 0.6;
const FLIGHT_SECONDS = 1;

/** The show of a new function: its icon stands large on the screen, and on a tap flies to where its button is. */
export class FlyIcn extends CmpBse {
  static show(functionId: number): void {
    if (!functionId) return;
    AudEng.I.playEffectMusic(AudioEffectUri.effect50);
    const row = Config.I.Cfg_Client_Fn[functionId];
    if (!row) return;
    const describe = (node: Node) =>
      Object.assign(node.getOrAddComponent(FlyIcn), {
        iconId: row.PicId,
        targetPos: FunOpnM.I.isShowSLInSY(functionId) ? FunOpnM.SL_SY_POS : row.Pos,
      });
    UIMgr.I.createUi({ prefabName: 'p/m/funOpn/FlyIcn', parent: GmMgr.I.topUI, onloadCall: describe });
  }

  bgNode!: Node;
  aniNd!: Node;
  iconNd!: Node;
  iconSp!: Sprite;
  anim!: Animation;
  tTips!: Node;

  iconId = '';
  /** The lobby slot that the icon flies to; 0 for none. */
  targetPos = 0;
  private ground = 0;

  override start(): void {
    if (this.iconId) setSprite(this.iconSp, `i/m/funOpn/${this.iconId}`);
    this.ground = this.bgNode.opacity;
    AiaCfg.I.showEffect('e/funOpn/ui_6701', this.aniNd, 'loop');
    this.anim.play('qidong');
    this.scheduleOnce(() => this.anim.playAdditive('xunhuan'), LOOP_AFTER_SECONDS);
    this.scheduleOnce(this.showHint, HINT_AFTER_SECONDS);
    this.iconNd.setScale(0);
    this.iconNd.runAction(act.scaleTo(LOOP_AFTER_SECONDS, 1, 'backOut'));
  }

  /** It waits behind the picture of a new map. A fight stays to be seen, on a clear ground that takes the tap all the same. */
  override update(): void {
    if (!this.anim.node.active) return;
    const waits = GmMgr.I.specUI.children.some(isPopup);
    for (const part of [this.anim.node, this.aniNd, this.iconNd]) part.opacity = waits ? 0 : 255;
    this.bgNode.active = !waits;
    this.bgNode.opacity = BtlCfg.I.isFight ? 1 : this.ground;
  }

  /** Also when the show is swept away with the windows, or the next one would wait for ever. */
  override onDestroy(): void {
    E.I.onE(EId.On_FunIconFlyOver);
  }

  fly(): void {
    this.unscheduleAllCallbacks();
    this.anim.node.active = this.bgNode.active = this.aniNd.active = false;
    this.aniNd.clearChildren();
    const target = this.targetPos ? FunPos.getPos(this.targetPos) : null;
    if (!target) {
      this.colse();
      return;
    }
    this.iconNd.stopAllActions();
    this.iconNd.runAction(
      act.sequence(
        act.parallel(act.scaleTo(FLIGHT_SECONDS, 0.1), act.moveTo(FLIGHT_SECONDS, target.x, target.y, 'quintInOut')),
        act.call(() => {
          this.colse();
          E.I.onE(EId.On_MainCity_ShowEffect, this.targetPos);
        }),
      ),
    );
  }

  private showHint(): void {
    this.tTips.active = true;
  }
}
