import type { Label, Node, Prefab, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { ActComM } from '#s/com/actCom/ActComM';
import { showBoss } from '#s/m/stage/v/BossRow';
import { SKY_ACT, SKY_STAGES, SkyStage } from '../../ttBoss/ids';
import { TTBossM } from '../../ttBoss/TTBossM';
import { TTBossN } from '../../ttBoss/TTBossN';
import { showRewards } from '../com/rewardCells';

/** The sky tower's page: the three stages with their bosses and rewards, the hours, and the way in. */
export class TTBoss extends CmpBse {
  stages: Toggle[] = [];
  figure!: Node;
  bossName!: Label;
  measure!: Label;
  hours!: Label;
  state!: Label;
  /** Of the first rank, of the owner, of the last blow. */
  rewards: Node[] = [];
  noKill!: Node;
  cell!: Prefab;
  enter!: Node;
  closed!: Node;

  private stage: number = SkyStage.damage;

  override onLoad(): void {
    this.addEach([EId.On_TTBossActInfo], this.follow);
  }

  chgTab(): void {
    TTBossN.I.TTActInfo();
    this.follow();
  }

  override uptPerS(): void {
    const { currStageId, stageEndT } = TTBossM.I;
    const round = ActComM.I.ATime[SKY_ACT];
    const running = SKY_STAGES[currStageId];
    this.enter.active = Boolean(running);
    this.closed.active = !running;
    this.hours.string = round ? `每日 ${dateFormat(round.timeS, 'H:i')}-${dateFormat(round.timeE, 'H:i')}` : '';
    if (running) this.state.string = `${running.name}进行中，剩余 ${toDateFormat(stageEndT, 'H:i:s')}`;
    else if (round && round.timeS > Now()) this.state.string = `距离开启还有 ${toDateFormat(round.timeS, 'H:i:s')}`;
    else this.state.string = '活动尚未开启';
  }

  onStage({ node }: Toggle): void {
    this.showStage(Number(node.name) + 1);
  }

  join(): void {
    TTBossM.I.enter();
  }

  showRank(): void {
    Views.TTBosR.Show(this.stage);
  }

  private follow(): void {
    this.showStage(TTBossM.I.currStageId || this.stage);
    this.uptPerS();
  }

  private showStage(stage: number): void {
    const model = TTBossM.I;
    const bosses = model.getMsts(stage);
    const monster = Config.I.Cfg_Monster_Data[bosses[0]?.cfg.MonsterId ?? 0];
    const [owned, kill] = model.prizesOf(bosses[0]);
    this.stage = stage;
    for (const [index, tab] of this.stages.entries()) tab.setSilently(index + 1 === stage);
    this.bossName.string = monster?.Name ?? '';
    this.measure.string = `${bosses.length > 1 ? `共${bosses.length}位首领，` : ''}比拼${SKY_STAGES[stage]?.measure ?? ''}`;
    this.noKill.active = kill === '';
    if (monster) showBoss(this.figure, monster.AnimId);
    [model.rwdFormat(model.getRkRwd(stage, bosses[0]?.cfg.BossId ?? 0, 1)), owned, kill].forEach((text, index) => {
      showRewards(this.rewards[index], this.cell, text);
    });
  }
}
