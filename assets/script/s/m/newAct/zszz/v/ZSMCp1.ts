import type { Label, Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { toDateFormat } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';
import { Stage, ZSZZ_RULES, ZSZZ_SHOP } from '../ids';
import { ZszzM } from '../ZszzM';
import { ZszzN } from '../ZszzN';

const WAITING = '#46ff69';
const SETTLED = '#f3f049';

/** The sign-up page. */
export class ZSMCp1 extends CmpBse {
  BtnSigUp!: Node;
  spStage!: Sprite;
  spSigUp!: Node;
  spNoSigUp!: Node;
  labName!: Label;
  labTime!: Label;
  lbl_Help!: RichText;

  override onLoad(): void {
    this.addEach([EId.On_SignUp, EId.On_CheckSignUp, EId.On_StateInfo], this.updateUI);
  }

  override start(): void {
    ZszzN.I.sendSignUpInfo();
    this.updateUI();
  }

  override uptPerS(): void {
    this.updateTime();
  }

  signUp(): void {
    if (ZszzM.I.stage === Stage.Join) ZszzN.I.sendSignUp();
    else MsgToast.Show('报名已结束');
  }

  openPrizes(): void {
    ZszzM.I.openPrize();
  }

  openShop(): void {
    Views.ShopP.Show(ZSZZ_SHOP.window, ZSZZ_SHOP.type);
  }

  private updateUI(): void {
    const { isSignUp, stage } = ZszzM.I;
    const isJoining = stage === Stage.Join;
    setSprite(this.spStage, `i/m/newAct/zszz/${isJoining ? 'img_baomingjieduan' : 'img_baomingjs'}`);
    this.BtnSigUp.active = isJoining && !isSignUp;
    this.spSigUp.active = isSignUp;
    this.spNoSigUp.active = !isSignUp && !isJoining;
    this.lbl_Help.string = Config.I.getMsgC(ZSZZ_RULES.zones);
    this.updateTime();
  }

  private updateTime(): void {
    const info = ZszzM.I.getStateInfo();
    if (!info) return;
    const isWaiting = ZszzM.I.stage === Stage.Join && !ZszzM.I.isSignUp;
    this.labName.string = isWaiting ? '报名截止时间' : '战区积分赛即将开启';
    this.labTime.string = toDateFormat(isWaiting ? info.SignUpEnd : info.Pre1Start, 'd天H时i分s秒');
    this.labTime.node.color = isWaiting ? WAITING : SETTLED;
  }
}
