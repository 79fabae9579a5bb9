import { act, type Label, type Node, type ProgressBar, type RichText } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { inGreen } from '#m/uts/tints';
import { WheelClicks } from '#s/com/v/WheelClicks';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { ShopM } from '#s/m/shop/ShopM';
import { ProtoId, type S2CChargeReturnDraw, type S2CGetChargeReturnInfo } from '#types/proto';
import { RebateN } from './RebateN';
import { RebateTurnTableLog, timesOf } from './RebateTurnTableLog';
import { RebateTurnTableReward } from './RebateTurnTableReward';

const SPIN_SECONDS = 3;
const LAPS = 5;

/** The wheel that each step of recharging turns once, for a multiple of that step's jade. */
export class RebateTurnTable extends BaseActivity {
  face!: Node;
  multiples: Label[] = [];
  words!: RichText;
  bar!: ProgressBar;
  progress!: Label;
  btnText!: Label;
  red!: Node;

  private info: S2CGetChargeReturnInfo | null = null;
  private isSpinning = false;

  private get round() {
    return this.info?.Rounds.at(this.info.Spins);
  }

  private get isDue(): boolean {
    return Boolean(this.info && this.round && this.info.Recharge >= this.round.Recharge);
  }

  override onLoad(): void {
    E.I.hear(ProtoId.S2CGetChargeReturnInfo_ID, (info) => this.draw(info), this);
    E.I.hear(ProtoId.S2CChargeReturnDraw_ID, (reply) => this.turnTo(reply), this);
    this.addE(EId.On_Recharge_Callback, this.refresh);
    this.addE(EId.On_ChargeReturnPrize, this.onClaimed);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.refresh();
  }

  press(): void {
    if (this.isSpinning) MsgToast.Show('正在抽奖，请稍后...');
    else if (this.info?.Prize) RebateTurnTableReward.show({ ActId: this.actId, Prize: this.info.Prize });
    else if (this.isDue) RebateN.I.spin(this.actId);
    else if (this.round) ShopM.I.goToCharge();
    else if (this.info) MsgToast.Show('本期返利已全部领取');
  }

  showLog(): void {
    RebateTurnTableLog.show(this.actId);
  }

  private refresh(): void {
    if (!this.isSpinning) RebateN.I.askInfo(this.actId);
  }

  private draw(info: S2CGetChargeReturnInfo): void {
    if (info.Tag || info.ActId !== this.actId) return;
    this.info = info;
    const { round, isDue } = this;
    const { Multis, Rounds, Spins, Recharge, Prize } = info;
    for (const [slot, label] of this.multiples.entries()) label.string = slot in Multis ? timesOf(Multis[slot]) : '';
    this.words.string = round
      ? `第${Spins + 1}/${Rounds.length}轮：累充${inGreen(round.Recharge)}元，返${inGreen(round.Stake)}仙玉×转盘倍数`
      : '本期返利已全部转完';
    const target = (round ?? Rounds.at(-1))?.Recharge || 1;
    this.bar.progress = Math.min(1, Recharge / target);
    this.progress.string = `${Recharge}/${target}元`;
    const next = isDue ? '转动转盘' : '前往充值';
    this.btnText.string = Prize ? '领取返利' : round ? next : '已完成';
    this.red.active = isDue || Prize !== '';
  }

  private turnTo({ Tag, ActId, Slot, Prize }: S2CChargeReturnDraw): void {
    if (Tag || ActId !== this.actId) return;
    this.isSpinning = true;
    WheelClicks.on(this.face, this.multiples.length);
    this.face.angle %= 360;
    const angle = (Slot * 360) / this.multiples.length - LAPS * 360;
    this.face.runAction(act.rotateBy(SPIN_SECONDS, angle - this.face.angle, 'cubicOut'));
    this.after(SPIN_SECONDS * 1000 + 300, () => {
      this.isSpinning = false;
      this.refresh();
      RebateTurnTableReward.show({ ActId, Prize });
    });
  }

  private onClaimed(): void {
    RebateTurnTableReward.hide();
    this.refresh();
  }
}
