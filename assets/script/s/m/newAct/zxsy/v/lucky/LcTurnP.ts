import type { Label, Node, RichText } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { Reward1, type RewardEntry } from '#s/com/v/Reward1';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { OddsKind } from '#s/m/newAct/com/kinds';
import { withhold } from '#s/m/newAct/fndBao/drawn';
import { BatRtL } from '#s/m/result/BatRtL';
import { ShopM } from '#s/m/shop/ShopM';
import { LcTurnM } from '../../LcTurnM';
import { LcTurnN } from '../../LcTurnN';
import type { Turn } from '../turn/Turn';

const RADIUS = 225;

/** The lucky turntable: some slots the player fills himself, and each is won once. Recharging earns the turns. */
export class LcTurnP extends BaseActivity {
  wheel!: Turn;
  left!: Label;
  progress!: RichText;
  dot!: Node;

  override onLoad(): void {
    this.addE(EId.On_S2CZxlcInfo, this.draw);
    this.addE(EId.On_S2CZxlcDraw, this.onDrawn);
  }

  override Show(actId: number): void {
    super.Show(actId);
    LcTurnM.I.listenerActId(actId);
    LcTurnN.I.send_zxlc_info(actId);
  }

  /** A page that closes in mid-turn still takes the prize, and frees the next turn. */
  override onDestroy(): void {
    if (!LcTurnM.I.reqResult) return;
    this.end();
  }

  showOdds(): void {
    Views.PrbPev.Show(this.actId, OddsKind.given, 0, LcTurnM.I.getGL(LcTurnM.I.getRebateGTurnInfo()));
  }

  turn(): void {
    const items = LcTurnM.I.getRebateGTurnInfo();
    if (LcTurnM.I.reqResult) MsgToast.Show('正在抽奖，请稍后...');
    else if (this.wheel.chooseNext()) MsgToast.Show('请先选择全部的自选奖励后再进行后续操作');
    else if (this.turnsLeft > 0) {
      const refused = () => this.isValid && this.wheel.lcTurnBack({});
      if (LcTurnN.I.send_zxlc_turn(this.actId, refused)) this.wheel.startRun(false, true);
    } else if (items.every(({ IsGet }) => IsGet)) MsgToast.Show('轮盘奖励已全部抽完');
    else ShopM.I.goToCharge();
  }

  private get turnsLeft(): number {
    const { Gear = 0, Amount = 0 } = LcTurnM.I.getGearInfodata() ?? {};
    const gears = Array.from({ length: LcTurnM.I.getGearMax(this.actId) }, (_, at) => at + 1);
    return gears.filter((gear) => LcTurnM.I.getGearMoney(this.actId, gear) <= Amount).length - Gear;
  }

  private draw(): void {
    const model = LcTurnM.I;
    const left = this.turnsLeft;
    const { Gear = 0, Amount = 0 } = model.getGearInfodata() ?? {};
    const slots = model.getRebateGTurnInfo().map(({ ItemId, ItemNum, GroupId, ShowPos, IsGet }) => ({
      ItemId,
      ItemNum,
      GroupId,
      ShowPos,
      Pos: ShowPos,
      Jump: IsGet,
    }));
    this.wheel.setData(this.actId, slots, (won) => this.showWon(won), RADIUS);
    this.left.string = `剩余${left}次`;
    this.dot.active = left > 0;
    const next = model.getGearMoney(this.actId, Gear + left + 1);
    const missing = `再充值<color=#ffd877>${next - Amount}元</c>可得1次`;
    this.progress.string = `已充值<color=#ffd877>${Amount}元</c>，${next ? missing : '已得全部次数'}`;
  }

  private onDrawn(): void {
    const drawn = LcTurnM.I.getRGearDraw();
    if (drawn?.ActId !== this.actId) return;
    if (drawn.ItemNum) withhold([{ Itemid: drawn.ItemNum.ItemId, Itemnum: drawn.ItemNum.ItemNum }]);
    this.wheel.lcTurnBack(drawn);
  }

  private showWon(won: readonly RewardEntry[]): void {
    Reward1.Show(won);
    this.end();
    LcTurnN.I.send_zxlc_info(this.actId);
  }

  private end(): void {
    LcTurnM.I.reqResult = false;
    LcTurnM.I.clearRGearDraw();
    BatRtL.I.sBattlePrice();
  }
}
