import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';
import { setSprite } from '#m/uts/sprites';
import type { RHead } from '#s/com/RHead';
import { isKeptFrom } from '#s/m/newAct/zszz/Fights';
import type { TTFightRecord } from '#types/proto';
import { croTTiN } from '../croTTiN';
import { lookAt, nameOf } from './ladderPlayers';

const UNCHANGED = '#8d4a2c';

/** One challenge: against whom, when, how it went, and its replay. */
export class TTiRecItm extends CmpBse {
  outcome!: Sprite;
  head!: RHead;
  nick!: Label;
  time!: Label;
  change!: Label;

  private record!: TTFightRecord;

  setData(record: TTFightRecord): void {
    this.record = record;
    const { IsWin, Rival, Time, NowRank, RankTop } = record;
    setSprite(this.outcome, `i/m/newAct/crosTTi/${IsWin ? 'won' : 'lost'}`);
    this.head.HdOtherS(Rival?.Head ?? 0, Rival?.HeadFrame ?? 0);
    this.nick.string = Rival ? nameOf(Rival) : '';
    this.time.string = dateFormat(Time, 'm月d日 H:i');
    const move = RankTop > 0 ? '升' : '降';
    this.change.string = RankTop ? `${move}至第${NowRank}名` : `排名不变（${NowRank}）`;
    this.change.node.color = RankTop > 0 ? this.color_g : UNCHANGED;
  }

  openCard(): void {
    lookAt(this.record.Rival?.UserId);
  }

  replay(): void {
    if (!isKeptFrom('查看战报')) croTTiN.I.CSTTPlayRecord(this.record.Id);
  }
}
