import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { J2CSZBuilding, J2CSZShenshouRank, SZHurt } from '#types/proto';
import type { GridInfo } from './GridInfo';
import { gGidConfig, guardOf, guardValues } from './gridTypes';
import { blockOf } from './main/domainMap';
import { ShenYM } from './ShenYM';
import { GridType, SYConfig } from './SYConfig';
import { SYFBStage, SYStage } from './stages';

const BEASTS = [GridType.Boss1, GridType.Boss2, GridType.Boss3, GridType.Boss4];
const TEMPLE_STAGES = [SYFBStage.TG, SYFBStage.TG_OVER, SYFBStage.TG_PREPARE];

/** The beast of the player's own camp in the inner domain, and who has beaten theirs. */
export class CampBeast {
  /** Set by the map's view. */
  private grid: GridInfo | null = null;
  private building: J2CSZBuilding | null = null;
  private readonly fallen = new Set<number>();
  private readonly awards = new Set<number>();
  private ranks: readonly SZHurt[] = [];
  private hurt = 0;
  private rank = 0;

  setCampBossGridInfo(grid: GridInfo): void {
    this.grid = grid;
  }

  getCampBossGridInfo = () => this.grid;
  getCampBossBuildingInfo = () => this.building;

  getSSBossMaxHp(): number {
    const { building, grid } = this;
    return building ? building.MaxHp || (guardValues(building.Monster || guardOf(grid?.gid ?? 0))?.Attr_1 ?? 0) : 0;
  }

  /** Its building is among all others that are told of. */
  setBuildingInfo(building: J2CSZBuilding): void {
    const block = building.Block?.Block;
    if (!this.grid?.tls.some((cell) => blockOf(cell) === block)) return;
    this.building = building;
    E.I.onE(EId.On_SYMap_ShenS_State);
  }

  getSSBossRedStatus(): boolean {
    const domain = ShenYM.I;
    const most = this.getSSBossMaxHp();
    const record = this.building?.Block;
    if (!record || !most) return false;
    const hp = record.Hp || (this.isGetGuiShuBoss() ? 0 : most);
    const lost = 100 * (1 - Math.min(1, Math.floor((100 * hp) / most) / 100));
    const awards = rowsOf(Config.I.Cfg_ShenWeiShenShou_Data);
    if (awards.some(({ Id, HPPercent }) => Math.round(lost) >= HPPercent && !this.isRecvAward(Id))) return true;
    if (this.isCanEnterTG() || domain.getNewSyStage() >= SYStage.SY_OVER) return false;
    return (Config.I.Cfg_GodAttribute_Data[SYConfig.key62]?.IntValue ?? 0) > record.Attacked;
  }

  /** These camps, too, have beaten their beast. */
  setFallen(camps: readonly number[]): void {
    for (const camp of camps) this.fallen.add(camp);
    E.I.onE(EId.On_SYMap_UpdateBossGuiShu);
    E.I.onE(EId.On_SYMap_ShenS_State);
  }

  /** From the temple's preparation on, every beast belongs to its camp. */
  updateSSBossCamp(stage: SYStage, dungeon: SYFBStage): void {
    if ((stage !== SYStage.NY && stage !== SYStage.SY_OVER) || !TEMPLE_STAGES.includes(dungeon)) return;
    this.setFallen(BEASTS.map((type) => gGidConfig(type)?.Horde ?? 0));
  }

  hasFallen = (camp: number) => this.fallen.has(camp);
  isGetGuiShuBoss = () => this.hasFallen(ShenYM.I.getCampId());
  /** The camp has won the right to enter the temple. */
  isCanEnterTG = this.isGetGuiShuBoss;
  /** By anybody of the camp. */
  isAttackedBoss = () => (this.building?.Block?.Attacked ?? 0) > 0 || this.ranks.length > 0;

  setAwards(ids: readonly number[]): void {
    this.awards.clear();
    for (const id of ids) this.awards.add(id);
    E.I.onE(EId.On_SYMap_UpdateBossAllAward);
  }

  addAward(id: number): void {
    this.awards.add(id);
    E.I.onE(EId.On_SYMap_UpdateBossAward, id);
    E.I.onE(EId.On_SYMap_ShenS_State);
  }

  isRecvAward = (id: number) => this.awards.has(id);

  setHurtRanks({ Ranks, MyHurt, MyRank }: J2CSZShenshouRank): void {
    this.ranks = Ranks;
    this.hurt = MyHurt;
    this.rank = MyRank;
    E.I.onE(EId.On_SYMap_UpdateBossHurtRank);
  }

  getBossHurtRank = () => this.ranks;
  getMyBossHurt = () => this.hurt;

  /** The claimed awards stay. */
  clear(): void {
    this.grid = this.building = null;
    this.fallen.clear();
    this.ranks = [];
    this.hurt = this.rank = 0;
  }
}
