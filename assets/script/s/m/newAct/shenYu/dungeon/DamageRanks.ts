import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { SZZoneDamage } from '#types/proto';
import { ShenYM } from '../ShenYM';
import { SYStage } from '../stages';

/** The sides of the fight round the present boss, best first. */
export class DamageRanks {
  private damage_ranks: readonly SZZoneDamage[] = [];

  /** In the outer domain sects fight, in the inner one camps. */
  getRankKey = ({ LoginAreaId, Camp }: Pick<SZZoneDamage, 'LoginAreaId' | 'Camp'>): number =>
    ShenYM.I.getSYStage() === SYStage.NY ? Camp : LoginAreaId;
  isOwn = (entry: SZZoneDamage): boolean =>
    this.getRankKey(entry) === this.getRankKey({ LoginAreaId: RoleM.I.d.LoginAreaId, Camp: ShenYM.I.getCampId() });

  /** Takes a side's new numbers. Of equal sides the later one is first. */
  udpateDamage(entry: SZZoneDamage): void {
    const { Damage, DamageTime } = entry;
    const held = this.damage_ranks.find((each) => this.getRankKey(each) === this.getRankKey(entry));
    const others = this.damage_ranks.filter((each) => each !== held);
    this.setAll([...others, held ? { ...held, Damage, DamageTime } : entry]);
  }

  setAll(entries: readonly SZZoneDamage[]): void {
    this.damage_ranks = [...entries].sort((a, b) => b.Damage - a.Damage || b.DamageTime - a.DamageTime);
    E.I.onE(EId.On_SYFB_DamageRankChange);
  }

  getDamageRanks = () => this.damage_ranks;
  getDamageInfoByRank = (place: number): SZZoneDamage | undefined => this.damage_ranks[place];
  ownPlace = () => this.damage_ranks.findIndex(this.isOwn);

  clear(): void {
    this.damage_ranks = [];
  }
}
