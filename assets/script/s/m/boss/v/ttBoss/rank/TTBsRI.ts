import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { TtBossTeam } from '#types/proto';
import { SKY_STAGES, SkyStage } from '../../../ttBoss/ids';
import { TTBossM } from '../../../ttBoss/TTBossM';

/** A team's row in the sky tower's ranking, with the reward of its place. */
export class TTBsRI extends CmpBse {
  medal!: Sprite;
  place!: Label;
  owner!: Node;
  nick!: Label;
  value!: Label;
  vacant!: Node;
  rewards!: Node;

  setDt(entry: TtBossTeam | undefined, rank: number, stage: number, key: number): void {
    const leader = entry?.Leader;
    this.owner.active = rank === 1 && stage === SkyStage.damage && (leader?.UserId ?? 0) > 0;
    showPlace(this.medal, this.place, rank, 'i/com/g/img_jz_pm');
    this.nick.string = leader ? WorldStrFormat(leader.World) + leader.Nick : '';
    this.value.string = entry ? (SKY_STAGES[stage]?.rowLabel ?? '') + ConvertNum(entry.TeamData) : '';
    this.vacant.active = !entry;
    ViewBlock.ShowItems(this.rewards, TTBossM.I.getRkRwd(stage, key, rank));
  }
}
