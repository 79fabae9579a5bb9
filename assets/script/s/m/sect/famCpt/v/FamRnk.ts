import type { Label, Node, RichText, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { num2week } from '#m/uts/calendar';
import { inGreen } from '#m/uts/tints';
import { SectM } from '../../SectM';
import { FamCptM, type RankRow } from '../FamCptM';
import { FamCptN } from '../FamCptN';
import { RankType } from '../ids';
import { FmRkIt } from './FmRkIt';

/** The arena's rankings of players and of families, with their weekly rewards. */
export class FamRnk extends WinMi {
  static Show(): void {
    UIMgr.I.showWindowFrameMiddle<FamRnk>({ prefabName: 'p/m/sect/fam/FamRnk', title: '排名奖励' });
  }

  list!: List;
  ownRank!: Label;
  ownScore!: Label;
  note!: RichText;
  ranktype = RankType.PLAYER;

  private rows: RankRow[] = [];

  override onShow(): void {
    const [day, hour, minute] = SectM.I.family.createFamCfg.FamilyJJCEndTime.split('|');
    this.note.string = `每${inGreen(`${num2week(Number(day))}${hour}:${minute}`)}刷新排行榜数据并邮件发放排行奖励`;
    this.addE(EId.On_S2CFamilyJJCRank, this.draw);
    FamCptN.I.csFamRank();
    this.draw();
  }

  choose({ node }: Toggle): void {
    this.ranktype = node.name === '0' ? RankType.PLAYER : RankType.FAMILY;
    this.draw();
    this.list.scrollTo(0, 0);
  }

  renderRow(item: Node, index: number): void {
    item.need('', FmRkIt).sData(this.rows[index], this.ranktype, index);
  }

  private draw(): void {
    this.rows = FamCptM.I.gRankData();
    const own = this.rows.at(0);
    const [whose, rank, score] =
      this.ranktype === RankType.FAMILY ? ['家族', own?.famRank, own?.famScore] : ['我的', own?.myRank, own?.myScore];
    this.ownRank.string = `${whose}排名：${rank ? `第${rank}名` : '未上榜'}`;
    this.ownScore.string = `${whose}积分：${score || '未上榜'}`;
    this.list.numItems = this.rows.length;
  }
}
