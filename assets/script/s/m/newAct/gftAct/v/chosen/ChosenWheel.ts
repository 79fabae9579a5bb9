import { escapeRichText, type Label, type Node, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { getRainBowStrQ } from '#m/uts/rainbow';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import type { RollLog } from '#s/com/v/RollLog';
import { byPasses, RunningLight } from '#s/com/v/RunningLight';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { OddsKind, type PrbPevData } from '#s/m/newAct/com/kinds';
import { prizesOf, withhold } from '#s/m/newAct/fndBao/drawn';
import type { FdXBtn } from '#s/m/newAct/fndBao/v/bar/FdXBtn';
import { XBActM } from '#s/m/newAct/fndBao/XBActM';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { BatRtL } from '#s/m/result/BatRtL';
import type { ChosenSlot, S2CActXunBaoDraw, S2CGetXunBaoLog, S2CZSRechXBInfo, XunBaoDrawn } from '#types/proto';
import type { ReachList } from '../reach/ReachList';
import { WheelSlot } from './WheelSlot';

/** By button. */
const DRAWS = [1, 10, 50];
const PAY_MODE = 1;
const STEP_TITLE = `<color=#8d4a2c>累计抽奖${inGreen('{0}')}次可领奖</c>`;

/** A wheel some of whose prizes the player chooses. Recharging earns its draws. */
export class ChosenWheel extends BaseActivity {
  rwdItemBox!: Node;
  rwdItem!: Node;
  skipAniMk!: Toggle;
  rollLog!: RollLog;
  moneyLab!: Label;
  leftTmsLab!: Label;
  money1!: Label;
  addTmsLab!: Label;
  btnCpt!: FdXBtn;
  listCpt!: ReachList;

  /** In the order of the ring. */
  private slots: ChosenSlot[] = [];
  private readonly light = new RunningLight(this);
  private leftTimes = 0;
  private isRunning = false;
  /** The server holds prizes that have not been shown to the end, or is about to. */
  private hadUnGetRwd = false;

  override start(): void {
    const { btnCpt, rollLog, actId } = this;
    this.addE(EId.On_S2CZSRechXBInfo, this.xbInfo);
    this.addE(EId.On_S2CActXunBaoDraw, this.drawEnd);
    this.addE(EId.On_S2CGetXunBaoLog, this.uptLog);
    this.addE(EId.On_Recharge_Callback, this.askState);
    this.money1.string = String(Config.I.Cfg_ActCfg.AddTimesRecharge2);
    this.skipAniMk.isChecked = XBActM.I.getSkip(actId);
    rollLog.init(rollLog.node.height);
    rollLog.setSpeed(0.5);
    // Without `init`: these draws have no price, and the bar's own counts would put out the badges.
    btnCpt.setBtnLabName(['转1次', '转10次', '']);
    btnCpt.hideBtnSale();
    btnCpt.view1();
    btnCpt.setClkTime(800);
    btnCpt.draw = (kind) => this.draw(kind);
    this.listCpt.show(actId, STEP_TITLE);
    XBActN.I.xb_c_info(actId);
    XBActN.I.xb_c_log(actId);
    this.askState();
  }

  override onDestroy(): void {
    this.takePrizes();
  }

  xbInfo(info: S2CZSRechXBInfo): void {
    if (info.ActId !== this.actId) return;
    const step = Config.I.Cfg_ActCfg.AddTimesRecharge2;
    this.leftTimes = info.FreeTimes;
    this.leftTmsLab.string = String(info.FreeTimes);
    this.moneyLab.string = `${info.Amount}元`;
    this.addTmsLab.string = step ? `再充${step - (info.Amount % step)}元+1次` : '';
    for (const [index, times] of DRAWS.entries()) this.btnCpt.setState(index + 1, info.FreeTimes < times ? 1 : 0);
    this.btnCpt.setRedDot(DRAWS.map((times) => info.FreeTimes >= times));
    this.listCpt.take(info);
    this.setXBItem(info.Items);
  }

  setXBItem(slots: readonly ChosenSlot[]): void {
    const box = this.rwdItemBox;
    this.slots = slots.toSorted((a, b) => a.ShowPos - b.ShowPos);
    showCopies(box, this.rwdItem, this.slots, (node, slot, index) =>
      node.need('', WheelSlot).setData(slot, (index * 360) / slots.length, () => this.sltRwd(slot)),
    );
    this.light.marks = this.slots.map((_, index) => box.children[index].need('', WheelSlot).light);
  }

  getPrb(): PrbPevData[] {
    const rows = (XBActM.I.getXBInfo(this.actId)?.XunBaoItem ?? []).toSorted((a, b) => a.Sort - b.Sort);
    return rows.flatMap(({ Id, ItemId, ItemCount, Odd, OddClient }) => {
      const prize = ItemId > 0 ? { ItemId, ItemNum: ItemCount } : this.slots.find((slot) => slot.Id === Id);
      const isShown = prize && prize.ItemId > 0 && OddClient && Number.parseFloat(OddClient) !== 0;
      return isShown ? { ItemId: prize.ItemId, count: prize.ItemNum, odd: Odd, OddClient } : [];
    });
  }

  showOdds(): void {
    Views.PrbPev.Show(this.actId, OddsKind.given, 0, this.getPrb());
  }

  onSkip(): void {
    XBActM.I.setSkip(this.actId, this.skipAniMk.isChecked);
  }

  draw(kind: number): void {
    if (this.isRunning) return;
    if (this.slots.some(({ ItemId }) => ItemId < 1)) MsgToast.Show('请先选择自选栏位后再进行后续操作');
    else if (this.leftTimes < DRAWS[kind - 1]) MsgToast.Show('抽奖次数不足');
    else if (XBActN.I.xb_c_draw(this.actId, kind, PAY_MODE, { refused: () => (this.isRunning = false) }))
      this.hadUnGetRwd = this.isRunning = true;
  }

  drawEnd({ Tag, ActId, DrawPrize }: S2CActXunBaoDraw): void {
    if (Tag || ActId !== this.actId) return;
    if (!DrawPrize.length) {
      this.isRunning = false;
      return;
    }
    this.hadUnGetRwd = true;
    this.askState();
    withhold(prizesOf(DrawPrize));
    const target = DrawPrize.length > 1 ? -1 : this.slots.findIndex(({ ShowPos }) => ShowPos === DrawPrize[0].Pos);
    if (XBActM.I.getSkip(ActId)) {
      this.light.stopAt(target);
      this.showRwd(DrawPrize);
    } else this.light.run(target, () => this.showRwd(DrawPrize), byPasses);
  }

  uptLog({ ActId, Log }: S2CGetXunBaoLog): void {
    if (ActId !== this.actId) return;
    const lines = Log.map(({ World, Nick, ItemId, ItemNum }) => {
      const { Name = '', Quality = 0 } = Config.I.Cfg_Item_Data[ItemId] ?? {};
      const who = `<color=#f3f049>${escapeRichText(WorldStrFormat(World) + Nick)}</c>`;
      const prize = getRainBowStrQ(ItemNum > 0 ? `${Name}x${ItemNum}` : Name, Quality);
      return `<outline width=1 color=#d0603b><color=#ffffff >天赐洪福[${who}]获得了</c></outline>${prize}`;
    });
    this.rollLog.setData(lines);
  }

  private sltRwd({ GroupId, ShowPos, ItemId, ItemNum }: ChosenSlot): void {
    if (this.isRunning) return;
    const func = (actId: number, pos: number, itemId: number) => XBActN.I.c_ZSRechXBChoose(actId, pos, itemId);
    Views.ActSelRw.Show(GroupId, 0, 0, ItemId, { GroupId, itemNum: ItemNum, ActId: this.actId, Pos: ShowPos, func });
  }

  private showRwd(drawn: readonly XunBaoDrawn[]): void {
    this.isRunning = false;
    Views.Reward1.Show(prizesOf(drawn), true, (popup) => {
      popup.clkCallBack = () => this.takePrizes();
    });
    E.I.onE(EId.On_ActXunBaoDrawLog);
  }

  private takePrizes(): void {
    if (this.hadUnGetRwd) BatRtL.I.sBattlePrice();
    this.hadUnGetRwd = false;
  }

  private askState(): void {
    XBActN.I.c_ZSRechXBInfo(this.actId);
  }
}
