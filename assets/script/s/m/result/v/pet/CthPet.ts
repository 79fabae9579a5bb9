/*
 * Shows whether a pet was caught and closes after five seconds. `S` creates the popup and passes
 * the result to `init`, which sets the picture, texts and model and starts the timer. When the
 * time is up, `onClose` runs the shared leaving steps for the report, if there is one, and removes
 * the popup. The static `isShow` tells other code whether the popup is up.
 */
import type { Label, Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { S2CCatchPet, S2CPrizeReport } from '#types/proto';
import { BatRtL } from '../../BatRtL';
import { ROUTE } from '../../kinds';
import { leaveResult } from '../leaveResult';

/** The result of a catch fight: the pet that was caught, or the failure. */
export class CthPet extends CmpBse {
  /**
   * Set in `init`, not in `S`, so it is still false while the popup is being created.
   */
  static isShow = false;

  /** `report` is the fight's prize, which is claimed when the popup goes. */
  static S(result: S2CCatchPet, report: S2CPrizeReport | null = null): void {
    const callFunc = (node: Node) => node.need('', CthPet).init(result, report);
    createUi({ prefabName: ROUTE.catch, parent: GmMgr.I.defaultUI, callFunc });
  }

  node_module!: Node;
  node_diPan!: Node;
  node_anim!: Node;
  sp_fail!: Node;
  node_resultTip!: Sprite;
  lbl_resultTip1!: Label;
  lbl_resultTip2!: Label;
  lblConfirm!: Label;
  timeNum = 5;

  private report: S2CPrizeReport | null = null;

  /**
   * Only a `Win` of exactly 1 counts as a catch. The report may be null; then there is no fight to
   * finish, and `leaveResult` does nothing on closing.
   */
  init({ MonsterId, Win }: S2CCatchPet, report: S2CPrizeReport | null = null): void {
    CthPet.isShow = true;
    this.report = report;
    if (report) BatRtL.I.finishWith(this.node, report);
    // Writes the 5 at once, since the first tick comes a second later. The ticks then show 4 to 1,
    // and the fifth closes.
    this.showTime();
    this.schedule(this.timeCnt, 1);

    const caught = Win === 1;
    // Undefined after a failure, but also when the monster has no row in the table. In that second
    // case the success picture and effect still appear, with an empty name and no model.
    const pet = caught ? Config.I.Cfg_Monster_Data[MonsterId] : undefined;
    setSprite(this.node_resultTip, `atlas/battleResult/${caught ? 'bm_bzcg' : 'bm_bzsb'}`);
    this.lbl_resultTip1.string = caught ? '恭喜获得' : '宠物捕捉失败';
    showDarkRainBow(pet?.Name ?? '', this.lbl_resultTip2, pet?.Quality);
    this.node_diPan.active = caught;
    this.sp_fail.active = !caught;
    if (pet) this.node_module.addChild(new AiaCom(pet.AnimId, ACTION_RES_TYPE.PET));
    if (caught)
      createUi({ prefabName: 'p/com/Gongxihuode', parent: this.node_anim, onloadCall: (node) => node.setScale(0.8) });
  }

  timeCnt(): void {
    // The count is lowered before the test, so 0 is never displayed.
    if (--this.timeNum > 0) this.showTime();
    else this.onClose();
  }

  onClose(): void {
    CthPet.isShow = false;
    leaveResult(this.report);
    this.colse();
  }

  override onDestroy(): void {
    // Covers a popup destroyed without `onClose`, which would otherwise leave the flag set.
    CthPet.isShow = false;
  }

  private showTime(): void {
    this.lblConfirm.string = `确定(${this.timeNum}s)`;
  }
}
