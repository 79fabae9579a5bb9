/*
 * Lets the player spin for stage prizes, with the server deciding what is won. A tap goes through
 * beginRunSend, the answer comes back as an event to beginRun, and runEnd shows the prizes and
 * reports the end of the draw. Three seconds later groupEnd asks about the next group or announces
 * the end of all. The flag _beginState spans the time from request to display and keeps a second
 * draw, and the group question, from cutting in.
 */
import { act, type Label, type Node, type RichText, type Toggle } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { popIn } from '#m/ui/windowMotion';
import { String2Item } from '#m/uts/itemTexts';
import { randomNum } from '#m/uts/numbers';
import { existing } from '#m/uts/single';
import type { BgItem } from '#s/com/item/BgItem';
import { SkpAN } from '#s/com/SkpAN';
import type { Reward1, RewardEntry } from '#s/com/v/Reward1';
import { WheelClicks } from '#s/com/v/WheelClicks';
import { GKM } from '../GKM';
import { GKN } from '../GKN';

export const SLOTS = 10;
export const SLOT_DEGREES = 360 / SLOTS;
/** The wheel never stops this close to the line between two slots. */
const MARGIN_DEGREES = 2;
/**
 * Taken off the target angle, so that the wheel makes several full turns before it stops.
 */
const SIX_TURNS = 2160;
const SECONDS = { spin: 5, rest: 0.6, blink: 3 };
const BLINKS = 6;

/** The stage line's prize wheel. */
export class GKRun extends CmpBse {
  declare static readonly I: GKRun | null;

  static Show(): void {
    if (GKM.I.getStageDrawGroup() > 0) UIMgr.I.showPrefab('p/m/guanKa/GKRun', GmMgr.I.defaultUI);
    else MsgToast.ShowWithColor('抽奖已结束,敬请期待!');
  }

  panel!: Node;
  /** The wheel. Its children are the slots, clockwise from the top. */
  ListNode!: Node;
  cells: BgItem[] = [];
  /** The highlight of each slot. */
  selectNode: Node[] = [];
  RemainCount!: Label;
  TipsDrawTimes!: RichText;
  jumpAni!: Toggle;
  contCount!: Label;
  isCanTenDraw = false;

  /** A draw is asked for and not yet shown. */
  _beginState = false;
  /** The group in view is used up; all groups are. */
  _resetState = false;
  _overState = false;
  _remainCount = 0;
  /** How many prizes one spin would win. */
  _reConCount = 0;
  /** Kept from the filling: when a group's last prize is drawn, the model already has the next group. */
  private prizes: (RewardEntry & { Id: number })[] = [];
  private selectIndex: number[] = [];

  override onLoad(): void {
    this.addE(EId.On_RoleAttr_Change, this.uptBtnState);
    this.addE(EId.On_SKIP_Ani, this.skpChg);
    this.addE(EId.On_Int_GKRun, this.refresh);
    this.addE(EId.On_GK_Drawn, this.beginRun);
    this.initui();
    this.skpChg();
    popIn(this.panel);
  }

  /** The prizes stay upright while the wheel turns. */
  override lateUpdate(): void {
    for (const slot of this.ListNode.children) slot.angle = -this.ListNode.angle;
  }

  override onDestroy(): void {
    // Closing in the middle of a draw must still report its end; runEnd clears the flag before it
    // reports, so this does not send a second one.
    if (this._beginState) existing(GKN)?.C2SStageDrawEnd();
  }

  close(): void {
    UIMgr.I.closePrefab(this);
  }

  flipSkip(): void {
    SkpAN.I.C2SActXunBaoJump();
  }

  beginRunSend(): void {
    const refusal = this.refusal();
    if (refusal) {
      MsgToast.ShowWithColor(refusal);
      return;
    }
    this._beginState = true;
    GKN.I.C2SStageDraw();
  }

  beginRun(prizeIds: readonly number[]): void {
    this.showDrawsLeft();
    // An empty answer means that nothing was drawn: the wheel stays where it is and the next tap
    // may ask again.
    if (prizeIds.length === 0) {
      this._beginState = false;
      return;
    }
    // Slots come out in wheel order, not in the order of the answer: with Ids 100 to 109 in the
    // slots, 107, 103, 105 give 3, 5, 7, and the wheel stops on 3.
    this.selectIndex = this.prizes.flatMap(({ Id }, slot) => (prizeIds.includes(Id) ? slot : []));
    this.hideHighlights();
    const reach = SLOT_DEGREES / 2 - MARGIN_DEGREES;
    // When no drawn Id is on the wheel, it stops on a random slot and shows no prize.
    const slot = this.selectIndex[0] ?? randomNum(0, SLOTS - 1);
    // Slot 3 lies at 108 degrees; with a reach of 18 - 2 = 16 the target falls between -2068 and
    // -2036.
    const angle = slot * SLOT_DEGREES + randomNum(-reach, reach) - SIX_TURNS;
    const wheel = this.ListNode;
    WheelClicks.on(wheel, SLOTS);
    // Drops the whole turns of the last spin: from -2050 the next target would be less than a turn
    // away, from -250 it is about five.
    wheel.angle %= 360;
    if (GKM.I.jumpAniState) {
      wheel.angle = angle;
      this.runEnd();
      return;
    }
    const show = act.call(() => this.runEnd());
    wheel.runAction(act.sequence(act.rotateTo(SECONDS.spin, angle, 'circleOut'), act.wait(SECONDS.rest), show));
  }

  private refusal(): string {
    // The first reason that holds is the one shown; an empty text lets the draw go out.
    if (this._resetState) return '请等待本轮结束!';
    if (this._remainCount <= 0) return '请闯关增加抽奖次数!';
    if (this._beginState) return '请不要重复点击!';
    return this._overState ? '抽奖已结束,敬请期待!' : '';
  }

  private initui(): void {
    const prizes = GKM.I.getStagePriceData().slice(0, SLOTS);
    this.ListNode.angle = 0;
    this.hideHighlights();
    this.prizes = prizes.map(({ Id, Prize, getStatus }, slot) => {
      const { id, num } = String2Item(Prize);
      this.cells[slot].fill({ IId: id, N: num }, { needName: false });
      this.wonMark(slot).active = getStatus === 1;
      return { Id, Itemid: id, Itemnum: num };
    });
    this.showDrawsLeft();
    this.showMultiDraw();
  }

  private runEnd(): void {
    this._beginState = false;
    const won = this.selectIndex.map((slot) => this.prizes[slot]);
    if (won.length) Views.Reward1.Show(won, true, hideConfirm);
    for (const slot of this.selectIndex) {
      this.wonMark(slot).active = this.selectNode[slot].active = true;
      this.selectNode[slot].runAction(act.blink(SECONDS.blink, BLINKS));
    }
    // Waits for the blinking to end, so that the question does not cover it.
    this.scheduleOnce(this.groupEnd, SECONDS.blink);
    this.showMultiDraw();
    GKN.I.C2SStageDrawEnd();
  }

  private groupEnd(): void {
    // A draw begun during the wait has its own runEnd, which schedules this check again.
    if (this._beginState) return;
    const close = { func: () => this.close() };
    if (this._overState) {
      const options = { btnType: MsgBoxBtnType.Click_Confirm, btnConfirm: close };
      MsgBox.Show('<color=#8d5d2c>抽奖已结束,敬请期待!</c>', options);
    } else if (this._resetState) {
      this._resetState = false;
      const btnConfirm = { func: () => this.isValid && this.initui() };
      const options = { btnType: MsgBoxBtnType.Click_Cancel_Confirm, btnCancel: close, btnConfirm };
      MsgBox.Show('<color=#8d5d2c>本轮抽奖已完成，是否进入下一轮抽奖?</c>', options);
    }
  }

  /** Only a real change counts: the login after a lost line sends the group again. */
  private uptBtnState({ StageDrawGroup, StageDrawTimes, CurrStage }: Partial<RoleAttrs>): void {
    // Fields missing from the update did not change. Zero ends the wheel; any other group counts
    // as new when its first prize Id differs from the one in view.
    if (StageDrawGroup === 0) this._overState = true;
    else if (StageDrawGroup) this._resetState = GKM.I.getStagePriceData()[0]?.Id !== this.prizes[0]?.Id;
    else if (StageDrawTimes !== undefined || CurrStage) {
      this.showDrawsLeft();
      if (!this._beginState) this.showMultiDraw();
    }
  }

  private skpChg(): void {
    GKM.I.jumpAniState = Boolean(RoleM.I.d.XunBao_Jump);
    this.jumpAni.setSilently(GKM.I.jumpAniState);
  }

  private refresh(): void {
    // Stopping the actions also drops the pending runEnd. With the flag cleared, groupEnd gets
    // past its guard and asks at once what it would have asked later.
    this.ListNode.stopAllActions();
    this.unschedule(this.groupEnd);
    this._beginState = false;
    this.groupEnd();
    this.initui();
  }

  private showDrawsLeft(): void {
    const { times, count } = GKM.I.getStageDrawData();
    this.RemainCount.string = this._remainCount = times;
    this.TipsDrawTimes.string = `再通关<color=#00ff00>${count}关</c>即可获得抽奖机会`;
  }

  private showMultiDraw(): void {
    const left = this.prizes.filter((_, slot) => !this.wonMark(slot).active).length;
    // Seven prizes left and one draw give 1; no draws left give 0.
    this._reConCount = Math.min(left, this._remainCount);
    this.isCanTenDraw = GKM.I.isCanTenDraw(GKM.I.getCurrStage()?.SS ?? 0);
    this.contCount.string = `连抽${this._reConCount}次`;
    this.contCount.node.active = this.isCanTenDraw;
  }

  private hideHighlights(): void {
    for (const highlight of this.selectNode) {
      highlight.stopAllActions();
      // A blink stopped halfway can leave the highlight transparent.
      highlight.opacity = 255;
      highlight.active = false;
    }
  }

  private wonMark(slot: number): Node {
    return this.ListNode.children[slot].need('SpriteGain');
  }
}

function hideConfirm(popup: Reward1): void {
  popup.bConf.active = false;
}
