/*
 * Runs the player's own escort and fills the field on which everybody's goddesses walk. The
 * buttons only check conditions and send requests; the view changes when the server's messages
 * arrive. On_S2CWestExp redraws the own state, while the two protect-player messages rebuild the
 * field or add one walker to it. Both onEnable and the state message lead to showState, which also
 * opens the prize window when a prize has newly come.
 */
import { instantiate, Label, type Node, type Prefab, RichText, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { String2Item, String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { askToSpend } from '#s/com/askToSpend';
import type { TimeDw } from '#s/com/TimeDw';
import { ensure } from '#s/m/bag/costs';
import type { EscortRecord } from '#types/proto';
import { ESCORT_SECONDS } from '../../ids';
import { ShenVM } from '../../ShenVM';
import { ShenVN } from '../../ShenVN';
import { priceText } from '../pages';
import { showBlessing, showGoddess, showGoods } from './looks';
import { PrtRwd } from './PrtRwd';
import { RobRcd } from './RobRcd';
import { SNItm } from './SNItm';
import { SNPrey } from './SNPrey';

/** The escort page: the field with everybody's goddesses, and the own escort from the choice to the prize. */
export class ShenNv extends CmpBse {
  field!: Node;
  walker!: Prefab;
  escortsLeft!: Label;
  interceptionsLeft!: Label;
  double!: Node;
  cards: Node[] = [];
  prize!: Node;
  blessing!: Sprite;
  /** One of these three shows. */
  choosing!: Node;
  underWay!: Node;
  waiting!: Node;
  btnRefresh!: Node;
  btnBest!: Node;
  btnFinish!: Node;
  timeLeft!: TimeDw;

  /**
   * Whether a prize was already waiting when the state was last drawn on a visible page; it keeps
   * the prize window from opening again with each message.
   */
  private wasWaiting = false;

  override onLoad(): void {
    // The list is cut to the number of cards, so a longer config cannot run past the last card.
    for (const [index, { Id }] of ShenVM.I.gtHsInfo().slice(0, this.cards.length).entries()) {
      showGoddess(this.cards[index].need('figure'), Id);
      this.cards[index].need('name', RichText).string = ShenVM.I.coloredName(Id);
    }
    this.addE(EId.On_S2CWestExp, this.showState);
    this.addE(EId.On_S2CGetProtectPlayer, this.fillField);
    this.addE(EId.On_S2CNewProtectPlayer, this.addWalker);
  }

  /**
   * Asks for the field each time the page is shown, and meanwhile draws the state that is already
   * held.
   */
  override onEnable(): void {
    ShenVN.I.askField();
    this.showState();
  }

  /**
   * Free refreshes are used up first and need no question; after that each one has to be confirmed
   * as a payment.
   */
  refresh(): void {
    const send = () => ShenVN.I.refresh(false);
    const price = String2Item(ShenVM.I.gtCofig()?.RefreshCost);
    if (!this.canImprove()) return;
    if (ShenVM.I.Westdata?.FreeRefresh) send();
    else askToSpend({ key: 'ShenNv.refresh', price, deed: '刷新神女' }, send);
  }

  callBest(): void {
    if (this.canImprove())
      this.buy(ShenVM.I.gtCofig()?.BestCost ?? '', '召唤最高品质的神女', () => ShenVN.I.refresh(true));
  }

  begin(): void {
    if (this.hasEscortLeft()) ShenVN.I.start();
  }

  finish(): void {
    this.buy(ShenVM.I.gtCofig()?.QuickCost ?? '', '立即完成本次护送', () => ShenVN.I.finishAtOnce());
  }

  openPrize(): void {
    const result = ShenVM.I.Westdata?.Result;
    if (result) PrtRwd.Show(result);
  }

  openBlessings(): void {
    SNPrey.Show();
  }

  openRecords(): void {
    RobRcd.Show();
  }

  private hasEscortLeft(): boolean {
    const has = (ShenVM.I.Westdata?.Lt ?? 0) > 0;
    if (!has) MsgToast.ShowWithColor('今日护送次数已用完');
    return has;
  }

  /**
   * The last entry of gtHsInfo counts as the best goddess. Whoever has her is turned away before
   * the escorts left are looked at, so only one message appears.
   */
  private canImprove(): boolean {
    if (ShenVM.I.Westdata?.I !== ShenVM.I.gtHsInfo().at(-1)?.Id) return this.hasEscortLeft();
    MsgToast.ShowWithColor('已是最高品质的神女');
    return false;
  }

  /**
   * The cost is checked when the player confirms, not when the question opens, so what the player
   * owns at that moment decides.
   */
  private buy(cost: string, what: string, send: () => void): void {
    MsgBox.Ask(`是否消耗${priceText(cost)}${what}?`, () => ensure(cost, sayLacking) && send(), { cross: true });
  }

  private showState(): void {
    const model = ShenVM.I;
    const state = model.Westdata;
    const rules = model.gtCofig();
    if (!state || !rules) return;
    this.escortsLeft.string = `护送次数：${state.Lt}/${rules.DayTimes}`;
    this.interceptionsLeft.string = `拦截次数：${state.Rl}/${rules.RobTimes}`;
    this.double.active = state.IsDouble === 1;
    for (const [index, card] of this.cards.entries()) {
      const isChosen = model.gtHsInfo()[index]?.Id === state.I;
      card.need('chosen').active = isChosen;
      card.need('figure').opacity = isChosen ? 255 : 130;
    }
    const reward = String2Items(model.gtPrize(state.I, RoleM.I.getLevel())?.Prize ?? '');
    // The blessing's Prize is a part of WHOLE. If it is half of WHOLE, the factor is 1.5, or 3
    // with doubling: 7 items become 10.5, rounded down to 10, or 21.
    const times = (state.IsDouble ? 2 : 1) * (1 + (Config.I.Cfg_WestPray_Data[state.PrayId]?.Prize ?? 0) / WHOLE);
    showGoods(
      this.prize,
      reward.map(({ id, num }) => ({ id, num: Math.floor(num * times) })),
    );
    showBlessing(this.blessing, state.PrayId);

    this.waiting.active = state.IsHavePrize !== 0;
    this.underWay.active = state.St !== 0;
    // The choice is offered only with no escort under way and no prize uncollected.
    this.choosing.active = !state.St && !state.IsHavePrize;
    this.btnRefresh.need('sub', Label).string = state.FreeRefresh
      ? `免费${state.FreeRefresh}次`
      : priceText(rules.RefreshCost);
    this.btnBest.need('sub', Label).string = priceText(rules.BestCost);
    this.btnFinish.need('sub', Label).string = priceText(rules.QuickCost);
    if (state.St) this.timeLeft.stTime(Now(), state.Pt + ESCORT_SECONDS);

    // A hidden page is drawn but opens no window. As wasWaiting also stays untouched then, a prize
    // that came meanwhile opens when the page is shown next.
    if (!this.node.activeInHierarchy) return;
    if (this.waiting.active && !this.wasWaiting) this.openPrize();
    this.wasWaiting = this.waiting.active;
  }

  /**
   * Builds the field anew from the records in the model, so walkers left from an earlier list go
   * first.
   */
  private fillField(): void {
    this.field.clearChildren();
    for (const record of ShenVM.I.CyPIfMp.values()) this.addWalker(record);
  }

  /**
   * Serves both the whole list and a single new escort. The node's name carries the Uid, so a new
   * record of the same player replaces the former walker instead of adding a second. Escorts that
   * are already over get no node.
   */
  private addWalker(record: EscortRecord): void {
    if (record.Pt + ESCORT_SECONDS <= Now()) return;
    const name = `walker${record.Uid}`;
    const node = instantiate(this.walker);
    this.field.getChildByName(name)?.destroy();
    // The own one in front, or the player may look for her in vain.
    this.field.addChild(node, Number(record.Uid === RoleM.I.d.UserId), name);
    const walker = node.need('', SNItm);
    walker.setD(record);
    walker.walk();
  }
}
