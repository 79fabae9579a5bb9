import type { Label, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { ZszzM } from '#s/m/newAct/zszz/ZszzM';
import { QieCuoM } from '#s/m/qiecuo/QieCuoM';
import type { S2CReportCommonShout as Shout } from '#types/proto';

const isTournament = (shout: Shout) => ZszzM.I.fights.isZszzShout(shout);
const mark = (hasWon: boolean) => `i/m/newCht/${hasWon ? 'img_sheng' : 'img_bai'}`;

/** A shared spar or tournament fight in a chat line. A tap replays it. */
export class FightCard extends CmpBse {
  static tells(shout: Shout): boolean {
    return shout.NoticeId === QieCuoM.I.ShoutID || isTournament(shout);
  }

  userNick1Label!: Label;
  userNick2Label!: Label;
  userWin1Sprite!: Sprite;
  userWin2Sprite!: Sprite;
  qiecuoLink!: Label;

  private shout!: Shout;

  setQieCuoShout(shout: Shout): void {
    this.shout = shout;
    const [id1, nick1 = '', win] = shout.Param1.split('|');
    const [id2, nick2 = ''] = shout.Param2.split('|');
    const isMine = shout.SenderId === RoleM.I.userID;
    const amSecond = isMine && Number(id2) === shout.SenderId && id1 !== id2;
    // A tournament counts the winner's seat from 0.
    const firstWon = Number(win) > 0 !== isTournament(shout);
    this.userNick1Label.string = WorldStrFormat(shout.World) + (isMine && !amSecond ? '我' : nick1);
    this.userNick2Label.string = amSecond ? '我' : nick2;
    setSprite(this.userWin1Sprite, mark(firstWon));
    setSprite(this.userWin2Sprite, mark(!firstWon));
    this.qiecuoLink.string = isTournament(shout) ? '点击查看诸神之战战报' : '点击查看切磋战报';
  }

  replay(): void {
    const { Param1, Param2, ReportId } = this.shout;
    const [id1, , , time] = Param1.split('|').map(Number);
    const id2 = Number(Param2.split('|')[0]);
    const [reportId, type] = ReportId.split('|');
    if (ReportId && isTournament(this.shout)) ZszzM.I.fights.PlayBack(Number(type) || 1, reportId);
    else if (id1 && id2 && time) QieCuoM.I.PlayBack(id1, id2, time);
    else MsgToast.ShowWithColor('查看切磋战报失败');
  }
}
