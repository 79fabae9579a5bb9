/*
 * Reports the damage dealt to the sect boss on top of the shared setback panel. `showData` calls
 * `begin` first to settle the battle type, writes the text from `damageLines` only for that boss,
 * and ends with the closing hints.
 */
import type { Node, RichText } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { ConvertNum } from '#m/uts/numbers';
import { inLime } from '#m/uts/tints';
import { SetbackPanel } from './SetbackPanel';

/**
 * Returns two lines. Rank 3 gives the own damage and rank first, then the damage of rank 2 taken
 * from `above`; rank 1 has nobody above, so its rank fills the second line.
 */
function damageLines(damage: number, rank: number, above: number): [string, string] {
  const dealt = `本次战斗，你造成${inLime(ConvertNum(damage))}伤害`;
  const ranked = `当前排名第${inLime(rank)}`;
  if (rank === 1) return [dealt, ranked];
  if (rank > 1) return [`${dealt}，${ranked}`, `第${inLime(rank - 1)}名伤害${inLime(ConvertNum(above))}`];
  // Rank 0 or below means unranked, and the second line names the damage needed. A limit that does
  // not parse as a number counts as 0.
  const threshold = Number.parseInt(String(Config.I.Cfg_Config_Sect_Data.SectFightLimit), 10) || 0;
  return [`${dealt}，当前<color=#ff4242>未上榜</c>`, `伤害达到${inLime(ConvertNum(threshold))}可上榜`];
}

/** The panel after a fight with the sect boss: the damage dealt and its rank. */
export class BatGKS extends SetbackPanel {
  NodeRank!: Node;
  RichDesc!: RichText;

  showData(battleType = 0, overRound = 0, [damage = 0, rank = 0, above = 0]: readonly number[] = []): void {
    this.begin(battleType, true);
    this.NodeRank.active = this.FBType === BATTLE_TYPE.sect_Boss;
    if (this.NodeRank.active) {
      this.RichDesc.string = damageLines(damage, rank, above).join('\r\n');
      // The first place gets neither the advice nor the shortcuts.
      this.node_1.active = this.node_2.active = rank !== 1;
    }
    this.showHints(overRound);
  }
}
