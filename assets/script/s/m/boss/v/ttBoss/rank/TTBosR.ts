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
import { TTBosH } from './TTBosH';
import { TTBsRI } from './TTBsRI';

const LEAST_ROWS = 10;

/** The sky tower's ranking of the teams, for each stage and boss. */
export class TTBosR extends WinSm<WinFS1> {
  declare static readonly I: TTBosR | null;

  static Show(stage: number = SkyStage.damage, bossId = 0): void {
    UIMgr.I.showWinFSmall1<TTBosR>({ prefabName: 'p/m/boss/ttBoss/TTBosR', title: '队伍排行' }, stage, bossId);
  }

  stages: Toggle[] = [];
  heads!: List;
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
    this.bossName.string = Config.I.Cfg_Monster_Data[monsterId]?.Name ?? '';
    this.draw(new Msg.S2CTtBossTeamDataRank({ StageId, BossId }));
    this.heads.numItems = TTBossM.I.getMsts(StageId).length;
    TTBossN.I.teamRank(StageId, BossId);
  }

  renderHead(item: Node, index: number): void {
    const { BossId, MonsterId } = TTBossM.I.getMsts(this.rank.StageId)[index].cfg;
    const head = item.need('', TTBosH);
    head.setDt(BossId, MonsterId);
    head[BossId === this.rank.BossId ? 'select' : 'unSelect']();
  }

  renderRow(item: Node, index: number): void {
    const { Items, StageId, BossId } = this.rank;
    item.need('', TTBsRI).setDt(Items[index], index + 1, StageId, BossId);
  }

  private showStage(stage: number, bossId = 0): void {
    const bosses = TTBossM.I.getMsts(stage).map(({ cfg }) => cfg.BossId);
    const chosen = bossId || (bosses[0] ?? 0);
    for (const [index, tab] of this.stages.entries()) tab.setSilently(index + 1 === stage);
    this.mstSlt(chosen, stage);
    this.heads.scrollTo(bosses.indexOf(chosen));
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
