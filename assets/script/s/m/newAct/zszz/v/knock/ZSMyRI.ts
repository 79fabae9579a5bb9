import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { setSprite } from '#m/uts/sprites';
import { CCType } from '#s/m/newCht/kinds';
import type { ZSReport } from '#types/proto';
import { ReportType, ZSZZ_SHOUT } from '../../ids';
import { roundName } from '../../rules';
import { ZszzM } from '../../ZszzM';
import type { ZSTopIt } from '../ZSTopIt';

const SHARE_BELOW = 110;

export interface OwnFight {
  report: ZSReport;
  /** Of the knock-out, where a match is one or more fights; 0 in the score race. */
  round: number;
}

/** One of the player's own fights, to be watched again or shared. */
export class ZSMyRI extends CmpBse {
  result!: Sprite;
  rival!: ZSTopIt;
  when!: Label;
  points!: Label;
  BtnPlay!: Node;
  BtnShare!: Node;

  private fight!: OwnFight;

  show(fight: OwnFight): void {
    const { report, round } = fight;
    const seat = report.UserIdA === RoleM.I.userID ? 0 : 1;
    this.fight = fight;
    setSprite(this.result, `i/m/newCht/${report.Win === seat ? 'img_sheng' : 'img_bai'}`);
    this.rival.show(seat ? report.UserIdA : report.UserIdB, seat ? report.ShowA : report.ShowB);
    this.when.string = round ? roundName(round) : dateFormat(report.Time, 'm-d H:i');
    this.points.string = round ? '' : `积分 +${report.Score}`;
  }

  play(): void {
    this.choose(this.BtnPlay, (type, key) => ZszzM.I.fights.PlayBack(type, key));
  }

  share(): void {
    this.choose(this.BtnShare, (type, ReportId) => this.chooseChannel(type, { ...this.fight.report, ReportId }));
  }

  private choose(button: Node, take: (type: ReportType, key: string) => void): void {
    const { report, round } = this.fight;
    const { finals, myRegionId } = ZszzM.I;
    if (!round) take(ReportType.race, report.ReportId);
    else finals.showFightIt(button, myRegionId, round, report.UserIdA, report.UserIdB, take);
  }

  private chooseChannel(type: ReportType, report: ZSReport): void {
    const { BtnShare } = this;
    const at = BtnShare.toNode(GmMgr.I.topUI, { x: 0, y: -BtnShare.height / 2 - SHARE_BELOW });
    const send = (channel: CCType) => ZszzM.I.fights.Shout(ZSZZ_SHOUT, channel, type, report);
    Views.PrbShw.choose({ at, send, title: '分享到', without: [CCType.CCT_MiYu] });
  }
}
