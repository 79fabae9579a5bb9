import type { Node } from '#engine';
import { BattleClouds } from '#m/cfg/BattleClouds';
import type { Keyed } from '#m/cfg/table';
import { type Singleton, single } from '#m/uts/single';

export * from '#m/cfg/battleKinds';

const AO_BING_SKILLS = ['15056', '15008', '15009', '15010'];
const FIRST_DRAGON_SKILL = 14100;
const FIRST_STACKING_SKILL = 14160;
const LAST_DRAGON_SKILL = 14189;

/** The flags of the running fight, tests on skill ids, and the clouds behind a battle. */
export class BtlCfg implements Singleton {
  static get I(): BtlCfg {
    return single(BtlCfg);
  }

  readonly changeBodySkill: Keyed<1> = { 3501: 1, 3502: 1, 3503: 1 };
  readonly afterSwallowID = '1650';
  readonly afterSwallowMaskID = '5302';
  /** Seconds for one pass of a cloud. */
  cloudMoveTime = 15;

  isFight = false;
  isBattleShow = false;
  /** The `T` of the running fight. */
  fightType = 0;
  printBattleInfo = false;
  /** The last report of a fight made of several has been played. */
  isEndFight = false;

  private readonly clouds = new BattleClouds();

  onDrop(): void {
    this.cleanCloud();
  }

  isBattleArray(id: number): boolean {
    return id >= 70_000 && id < 80_000;
  }

  isAoBingSkill(skillId: string): boolean {
    return AO_BING_SKILLS.some((start) => skillId.startsWith(start));
  }

  /** Dragon-soul skills come in runs of ten ids, of which the first and the last are none. */
  isSLSkill(skillId: number): boolean {
    return skillId > FIRST_DRAGON_SKILL && skillId < LAST_DRAGON_SKILL && skillId % 10 > 0 && skillId % 10 < 9;
  }

  isLHSpecialHandle(skillId: number): boolean {
    return skillId > FIRST_STACKING_SKILL && this.isSLSkill(skillId);
  }

  creatCloud(parent: Node, zIndex = 2): void {
    this.clouds.show(parent, zIndex, this.cloudMoveTime);
  }

  cleanCloud(): void {
    this.clouds.remove();
  }
}
