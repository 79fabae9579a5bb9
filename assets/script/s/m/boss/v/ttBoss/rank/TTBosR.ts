import type { Label, Node, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { Msg, type S2CTtBossTeamDataRank } from '#types/proto';
import { SKY_STAGES, SkyStage } from '../../../ttBoss/ids';
import { TTBossM } from '../../../ttBoss/TTBossM';
import { TTBossN } from '../../../ttBoss/TTBossN';
import type { TTBosH } from './TTBosH';
import { TTBsRI } from './TTBsRI';

const LEAST_ROWS = 10;

/** The sky tower's ranking of the teams, for each stage and boss. */
export class TTBosR extends WinSm<WinFS1> {
  declare static readonly I: TTBosR | null;

  static Show(stage: number = SkyStage.damage, bossId = 0): void {
    UIMgr.I.showWinFSmall1<TTBosR>({ prefabName: 'p/m/boss/ttBoss/TTBosR', title: '队伍排行' }, stage, bossId);
  }

  stages: Toggle[] = [];
  heads: TTBosH[] = [];
  bossName!: Label;
  list!: List;
  ownRank!: Label;
  ownValue!: Label;

  private rank = new Msg.S2CTtBossTeamDataRank();

  override onShow([stage, bossId]: [number, number]): void {
    this.addE(EId.On_S2CTtBossTeamDataRank, this.take);
    this.showStage(stage || SkyStage.damage, bossId);
  }

  onStage({ node }: Toggle): void {
    this.showStage(Number(node.name) + 1);
  }

  mstSlt(BossId: number, StageId = this.rank.StageId): void {
    const monsterId = TTBossM.I.getMst(StageId, BossId)?.cfg.MonsterId ?? 0;
    for (const head of this.heads) head[head.bossId === BossId ? 'select' : 'unSelect']();
    this.bossName.string = Config.I.Cfg_Monster_Data[monsterId]?.Name ?? '';
    this.draw(new Msg.S2CTtBossTeamDataRank({ StageId, BossId }));
    TTBossN.I.teamRank(StageId, BossId);
  }

  renderRow(item: Node, index: number): void {
    const { Items, StageId, BossId } = this.rank;
    item.need('', TTBsRI).setDt(Items[index], index + 1, StageId, BossId);
  }

  private showStage(stage: number, bossId = 0): void {
    const bosses = TTBossM.I.getMsts(stage).map(({ cfg }) => cfg);
    for (const [index, tab] of this.stages.entries()) tab.setSilently(index + 1 === stage);
    this.heads.forEach((head, index) => {
      head.node.active = index < bosses.length;
      head.setDt(bosses[index]?.BossId ?? 0, bosses[index]?.MonsterId ?? 0);
    });
    this.mstSlt(bossId || (bosses[0]?.BossId ?? 0), stage);
  }

  private take(rank: S2CTtBossTeamDataRank): void {
    if (rank.StageId === this.rank.StageId && rank.BossId === this.rank.BossId) this.draw(rank);
  }

  private draw(rank: S2CTtBossTeamDataRank): void {
    this.rank = rank;
    this.list.numItems = Math.max(LEAST_ROWS, rank.Items.length);
    this.ownRank.string = `我的队伍：${rank.MyRank ? `第${rank.MyRank}名` : '未上榜'}`;
    this.ownValue.string = (SKY_STAGES[rank.StageId]?.rowLabel ?? '') + ConvertNum(rank.MyTeamData);
  }
}
