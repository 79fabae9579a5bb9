import type { Label, Layout, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Report, ReportEnum } from '#m/net/Report';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { FstPM } from '#s/m/fstPay/FstPM';
import { PetM } from '#s/m/pet/PetM';
import { SetM } from '#s/m/set/SetM';
import type { S2CPrizeReport } from '#types/proto';
import { BatM } from '../BatM';
import { BatRst } from '../BatRst';
import { BatRtN } from '../BatRtN';
import { DREAM_LAND_FIGHTS } from '../kinds';
import { leaveResult } from './leaveResult';

const FUNCTION = { forging: 11034, rebirth: 11062, bosses: 11050, zoo: 11009, pets: 11, firstRecharge: 405 };
const HOSTING_SECONDS = 5;

/** What the failure panel and the sect boss's damage panel share: the ways to grow stronger, and the ways out. */
export abstract class SetbackPanel extends CmpBse {
  static override readonly sealedAgainstLinks = true;

  panel!: Node;
  /** The sheet of paper, which hugs the blocks that are shown. */
  bgLayout!: Layout;
  /** The advice, and the shortcuts. */
  node_1!: Node;
  node_2!: Node;
  /** The first-recharge offer, and the holder of its shimmer. */
  frNode!: Node;
  goAniNode!: Node;
  btnBox!: Node;
  nextGKBtn!: Node;
  exitTmBtn!: Node;
  /** The main button's text. */
  btnLbl!: Label;
  /** How to close the panel. */
  TimeLabeTips!: Label;
  /** Why the fight was lost: on the paper, and without it. */
  failTip1!: Label;
  failTip2!: Label;

  timeNum = 3;
  btnStr = '退出比赛';
  FBType = 0;
  dataInfo: S2CPrizeReport | null = null;

  /** A tap beside the panel. */
  close(): void {
    if (DREAM_LAND_FIGHTS.includes(this.FBType)) E.I.onE(EId.On_FgtRst_Submit, this.FBType, true);
    this.closeUI();
  }

  closeUI(): void {
    if (!this.isValid) return;
    this.unscheduleAllCallbacks();
    Report.I.SendDelay(ReportEnum.BatResult_close);
    leaveResult(this.dataInfo);
    this.colse();
  }

  toForging(): void {
    this.leaveFor(FUNCTION.forging);
  }

  toRebirth(): void {
    this.leaveFor(FUNCTION.rebirth);
  }

  toEquipment(): void {
    this.leaveFor(FUNCTION.bosses);
  }

  toPets(): void {
    this.leaveFor(FUNCTION.pets, PetM.I.petLis.length ? openPets : offerZoo);
  }

  toFirstRecharge(): void {
    if (Game.I.paymentsAreOff) {
      this.closeUI();
      MsgToast.Show('暂不支持');
    } else {
      this.leaveFor(FUNCTION.firstRecharge, () =>
        UIMgr.I.createUi({ prefabName: UI_PH.FstPay, parent: GmMgr.I.topUI }),
      );
    }
  }

  goOn(): void {
    if (this.FBType) E.I.onE(EId.On_FgtRst_Submit, this.FBType, false);
    this.closeUI();
  }

  leaveParty(): void {
    E.I.onE(EId.On_HJ_GiveUpTeam);
    this.closeUI();
  }

  /** One second of the main button's countdown. */
  timeCnt(): void {
    if (this.timeNum > 0) this.btnLbl.string = `${this.btnStr}(${this.timeNum--}s)`;
    else this.timeIsOver();
  }

  /** One second of the countdown that keeps hosting from standing still. */
  timeSubCont(): void {
    if (this.timeNum > 0) this.TimeLabeTips.string = `${this.timeNum--}秒后自动关闭`;
    else this.timeIsOver();
  }

  protected begin(battleType: number, offersRecharge: boolean): void {
    this.FBType = battleType || BatRst.I.FBType;
    this.frNode.active = offersRecharge && FstPM.I.canShow() && !FstPM.I.hadBuy();
    if (this.frNode.active) AiaCfg.I.showEffect('e/batRst/ui_8037', this.goAniNode, 'loop');
    popIn(this.panel);
  }

  protected startCountdown(step: () => void = this.timeCnt): void {
    this.unscheduleAllCallbacks();
    this.schedule(step, 1);
    step.call(this);
  }

  protected showHints(overRound: number): void {
    if (SetM.I.AutoHelperState) {
      this.btnLbl.string = this.btnStr;
      this.timeNum = HOSTING_SECONDS;
      this.startCountdown(this.timeSubCont);
    } else this.TimeLabeTips.string = '点击任意区域关闭';

    const place = this.bgLayout.node.active ? this.failTip1 : this.failTip2;
    place.string = BatM.I.getFalDesc(overRound);
    place.node.active = place.string !== '';
  }

  private timeIsOver(): void {
    this.closeUI();
    E.I.onE(EId.On_FgtRst_LeftTimeOver, this.FBType, false);
  }

  /** The shortcut is noted last, because a jump clears the note. */
  private leaveFor(functionId: number, go: () => unknown = () => Link.I.To(functionId)): void {
    this.closeUI();
    go();
    BatRtN.I.CurFunkLinkiD = functionId;
  }
}

function openPets(): void {
  UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.Pet }, 0);
}

function offerZoo(): void {
  MsgBox.Ask('<color=#8d5d2c>你未拥有宠物，是否前往灵兽园捕捉宠物？</c>', () => Link.I.To(FUNCTION.zoo), {
    cross: true,
  });
}
