import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { TtBossTeam } from '#types/proto';
import { SKY_STAGES, SkyStage } from '../../../ttBoss/ids';
import { TTBossM } from '../../../ttBoss/TTBossM';

const MEDALS = 3;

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
    this.medal.node.active = rank <= MEDALS;
    if (rank <= MEDALS) setSprite(this.medal, `i/com/g/img_jz_pm${rank}`);
    this.place.string = rank > MEDALS ? String(rank) : '';
    this.nick.string = leader ? WorldStrFormat(leader.World) + leader.Nick : '';
    this.value.string = entry ? (SKY_STAGES[stage]?.rowLabel ?? '') + ConvertNum(entry.TeamData) : '';
    this.vacant.active = !entry;
    ViewBlock.ShowItems(this.rewards, TTBossM.I.getRkRwd(stage, key, rank));
  }
}
