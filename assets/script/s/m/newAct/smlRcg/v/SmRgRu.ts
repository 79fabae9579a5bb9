import type { Label, Node, ProgressBar, RichText } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { inGreen, metOrNot } from '#m/uts/tints';
import { BgItem } from '#s/com/item/BgItem';
import { LogKind, OddsKind } from '#s/m/newAct/com/kinds';
import type { S2CGetRechargeTurntabLog } from '#types/proto';
import { LogOf } from '../kinds';
import { SmlRcgM } from '../SmlRcgM';
import { SmlRcgN } from '../SmlRcgN';
import { RechargeDraw } from './RechargeDraw';
import { SmlTRd } from './SmlTRd';

const TEN = 10;
const ONE_DRAW = 1;
const TEN_DRAWS = 2;
/** The first and the seventh slot shine. */
const SHINES_EVERY = 6;
const SHINES = ['e/com/ui_8070', 'e/newAct/smlRcg/ui_6041'];

/** The recharge turntable: twelve prizes, and the wealth points that the same recharges bring. */
export class SmRgRu extends RechargeDraw {
  slots: Node[] = [];
  shines: Node[] = [];
  lbl_desc!: RichText;
  lbl_cDesc!: Label;
  lbl_count!: RichText;
  pro_gift!: ProgressBar;
  lbl_prog!: Label;
  redOne!: Node;
  redTen!: Node;
  redGift!: Node;

  override onLoad(): void {
    this.addE(EId.On_S2CGetActRechargeTurntabInfo, this.upUi);
    this.addE(EId.On_S2CActRechargeTurntabItem, this.onTurn);
    this.addE(EId.On_S2CGetRechargeTurntabLog, this.onLog);
  }

  override Show(actId: number): void {
    super.Show(actId);
    const { MoneyPoint = 0, MoneyCount = 0 } = Config.I.Cfg_ActReTurntab_Data[actId] ?? {};
    this.lbl_desc.string = `每充值${MoneyPoint}元获得1点财富值 财富值${inGreen('每日0点重置')}`;
    this.lbl_cDesc.string = `每充值${MoneyCount}元可免费抽奖一次`;
    for (const [at, holder] of this.slots.entries()) {
      const row = SmlRcgM.I.getActReTICfg(actId)?.[at + 1];
      if (!row) continue;
      BgItem.fillSlot(holder, { IId: row.ItemId, N: row.ItemNum }, { needName: false, needLevel: false });
      if (at % SHINES_EVERY) continue;
      this.shines[at].clearChildren();
      for (const path of SHINES) AiaCfg.I.showEffect(path, this.shines[at], 'loop');
    }
  }

  turnOnce(): void {
    this.turn(ONE_DRAW, 1);
  }

  turnTenTimes(): void {
    this.turn(TEN_DRAWS, TEN);
  }

  showOdds(): void {
    Views.PrbPev.Show(this.actId, OddsKind.rechargeDraw);
  }

  showOwnLog(): void {
    Views.FndLog.Show('我的记录', this.actId, LogKind.rechargeWheel);
  }

  showRewards(): void {
    SmlTRd.Show();
  }

  protected ask(): void {
    SmlRcgN.I.C2SGARTI(this.actId);
    SmlRcgN.I.C2SGRTL({ ActId: this.actId, Type: LogOf.all });
  }

  protected forget(): void {
    SmlRcgM.I.ActRecTurItem = null;
  }

  private turn(Type: number, times: number): void {
    const info = SmlRcgM.I.ActRecTurInfo;
    if (!info || this.isDrawing) return;
    if (info.Times < times) this.offerRecharge();
    else this.begin((refused) => SmlRcgN.I.C2SARTI({ ActId: this.actId, Type }, refused));
  }

  private upUi(): void {
    const info = SmlRcgM.I.ActRecTurInfo;
    if (!info) return;
    const { Times, MoneyPoint } = info;
    this.lbl_count.string = `剩余抽奖次数:${metOrNot(Times, Times > 0)}次`;
    const target = SmlRcgM.I.getMinRwdCfg()?.MoneyPoint ?? 0;
    this.pro_gift.progress = target ? Math.min(1, MoneyPoint / target) : 0;
    this.lbl_prog.string = `${ConvertNum(MoneyPoint)}/${ConvertNum(target)}`;
    this.redOne.active = Times > 0 && Times < TEN;
    this.redTen.active = Times >= TEN;
    this.redGift.active = SmlRcgM.I.getTurnRedState();
  }

  private onTurn(): void {
    const drawn = SmlRcgM.I.ActRecTurItem;
    if (!drawn || drawn.ActId !== this.actId || !this.isDrawing) return;
    const slot = SmlRcgM.I.getActReTICfg(this.actId)?.[drawn.Id];
    const prizes = drawn.Prize.length || !slot ? drawn.Prize : [slot];
    this.turnTo(
      drawn.Id - 1,
      prizes.map(({ ItemId, ItemNum }) => ({ Itemid: ItemId, Itemnum: ItemNum })),
    );
  }

  private onLog({ ActId, Type, Logs }: S2CGetRechargeTurntabLog): void {
    if (ActId === this.actId && Type === LogOf.all) this.tellLog(Logs);
  }
}
