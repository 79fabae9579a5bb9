/*
 * Shows one player's goddess on the field, keeps her walking and starts an interception if no rule
 * forbids it. The event handlers, the tick and the interception all read curD, so setD has to
 * follow the creation of the node at once. She leaves the field on a server message or when her
 * time is up, whichever comes first.
 */
import { act, type Label, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { randomNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import type { TimeDw } from '#s/com/TimeDw';
import type { EscortRecord } from '#types/proto';
import { ESCORT_SECONDS, Interception } from '../../ids';
import { ShenVM } from '../../ShenVM';
import { fullName, PICTURES, showBlessing, showGoddess } from './looks';
import { RobSN } from './RobSN';

const LEFT = -440;
const LENGTH = 900;

/** A goddess who crosses the escort field, again and again until her escort ends. */
export class SNItm extends CmpBse {
  Anim!: Node;
  Qifu!: Sprite;
  AnimNm!: Sprite;
  /** The name and the countdown, which only the own escort shows. */
  ownBlock!: Node;
  PlyNm!: Label;
  time!: TimeDw;

  curD!: EscortRecord;

  private get isOwn(): boolean {
    return this.curD.Uid === RoleM.I.d.UserId;
  }

  /**
   * Two of these messages can concern anybody on the field, so each walker compares the id with
   * its own. The quick finish is taken to mean the player's own escort.
   */
  override onLoad(): void {
    this.addE(EId.On_S2CQuickFinishWestExp, () => this.isOwn && this.colse());
    this.addE(EId.On_S2CEndProtectPlayer, ({ Uid }) => Uid === this.curD.Uid && this.colse());
    this.addE(EId.On_S2CWestPlayerPray, ({ Id, PrayId }) => Id === this.curD.Uid && showBlessing(this.Qifu, PrayId));
  }

  setD(record: EscortRecord): void {
    this.curD = record;
    this.ownBlock.active = this.isOwn;
    this.PlyNm.string = fullName(record);
    showGoddess(this.Anim, record.I);
    showBlessing(this.Qifu, record.PrayId);
    const row = Config.I.Cfg_WestBoss_Data[record.I];
    if (row) setSprite(this.AnimNm, PICTURES + row.NameImg);
    this.time.stTime(Now(), record.Pt + ESCORT_SECONDS);
  }

  /**
   * Removes her by the clock, without waiting for a message from the server.
   */
  override uptPerS(): void {
    if (this.curD.Pt + ESCORT_SECONDS <= Now()) this.colse();
  }

  /**
   * Each crossing starts at the left end at a new random height and calls walk again when it is
   * over, so pace and height change every time. x runs from -440 to 460. The zIndex is the negated
   * height: y = -190 gives 190 and y = 160 gives -160.
   */
  walk(): void {
    const y = randomNum(-190, 160);
    this.node.setPosition(LEFT, y);
    this.node.zIndex = -y;
    const cross = act.moveTo(randomNum(10, 25), LEFT + LENGTH, y);
    this.node.runAction(
      act.sequence(
        cross,
        act.call(() => this.walk()),
      ),
    );
  }

  intercept(): void {
    const refusal = this.whyNot();
    if (refusal) MsgToast.ShowWithColor(refusal);
    else RobSN.Show(this.curD);
  }

  /**
   * Returns the text of the refusal, or an empty string if the interception may go on. The first
   * rule that applies decides the message, and missing state counts as no interceptions left.
   */
  private whyNot(): string {
    if (this.isOwn) return '您不可以拦截自己';
    if ((ShenVM.I.Westdata?.Rl ?? 0) <= 0) return '今日拦截次数已用完';
    if (this.curD.C === Interception.done) return '已拦截过该玩家';
    return this.curD.C === Interception.robbedEmpty ? '已经被别人抢光了' : '';
  }
}
