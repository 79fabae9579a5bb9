import { Config } from '#m/cfg/Config';
import { type Keyed, keyRows, rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { TempBagN } from '#s/m/bag/TempBagN';
import type * as proto from '#types/proto';
import { Msg } from '#types/proto';
import { BossFn } from '../ids';
import { goForMonster, isDown } from '../roleInScene';
import { BosFbnN } from './BosFbnN';

function file<Entry extends { LayerId: number; BossId: number }>(byLayer: Keyed<Keyed<Entry>>, entry: Entry): void {
  byLayer[entry.LayerId] = { ...byLayer[entry.LayerId], [entry.BossId]: entry };
}

/** The secret realm: its bosses by layer, those that the player follows, the boxes, and the boss that he goes for. */
export class BosFbnM extends ModBse {
  static get I(): BosFbnM {
    return single(BosFbnM);
  }

  /** The page's choice; no boss until it has made its first. */
  currLayer = 1;
  currBos = -1;
  /** The layer that the role is on (0 outside) and its target there, whatever the page has chosen meanwhile. */
  prceLayer = 0;
  prceBos = 1;
  autoFight = false;
  /** The popup of a box is up. */
  isOpen = false;
  HBCurAward: proto.ItemData[] = [];
  currDamaRank = new Msg.S2CMiJingBossDamageRank();

  private readonly bosses: Keyed<Keyed<proto.MiJingBoss>> = {};
  private follows: Keyed<Keyed<proto.MiJingFocus>> = {};
  private boxes: Keyed<proto.MiJingBox> = {};
  private wantsStore = false;

  get hSltInfo(): proto.MiJingBoss | undefined {
    return this.prceLayer ? this.getBosInfo(this.prceLayer, this.prceBos) : this.getBosInfo();
  }

  get hSltCfg() {
    return this.prceLayer ? this.getMonsterCfg(this.prceLayer, this.prceBos) : this.getMonsterCfg();
  }

  get warehouse() {
    return Config.I.Cfg_WareHouse_Data[BossFn.realm];
  }

  setAllBossInfo({ Items, Boxes }: proto.S2CMiJingBossInfo): void {
    for (const boss of Items) file(this.bosses, boss);
    this.boxes = keyRows(Boxes, ({ BoxId }) => BoxId);
  }

  getAllBossInfo(): Keyed<Keyed<proto.MiJingBoss>> {
    return this.bosses;
  }

  bossesOf(layer: number): proto.MiJingBoss[] {
    return rowsOf(this.bosses[layer]);
  }

  setFollows(flags: readonly proto.MiJingFocus[], areAll: boolean): void {
    if (areAll) this.follows = {};
    for (const flag of flags) file(this.follows, flag);
  }

  getAllBossInfoWatch(): Keyed<Keyed<proto.MiJingFocus>> {
    return this.follows;
  }

  isFollowed({ LayerId, BossId }: proto.MiJingBoss): boolean {
    return Boolean(this.follows[LayerId]?.[BossId]?.State);
  }

  /** Whether the role is low enough for that layer's drops. */
  drops(layer: number): boolean {
    return RoleM.I.getLevel() <= (Config.I.Cfg_MiJing_Boss_Layer_Data[layer]?.LimitLevel ?? 0);
  }

  /** Followed, alive, and worth the fight. */
  calls(boss: proto.MiJingBoss): boolean {
    return this.isFollowed(boss) && boss.ReliveTimestamp < 1 && this.drops(boss.LayerId);
  }

  getBosInfo(layer?: number | null, boss?: number | null): proto.MiJingBoss | undefined {
    return this.bosses[layer ?? this.currLayer]?.[boss ?? this.currBos];
  }

  getBosCfg(layer?: number | null, boss?: number | null) {
    return Config.I.Cfg_MiJing_Boss_Data[layer ?? this.currLayer]?.[boss ?? this.currBos];
  }

  getMonsterCfg(layer?: number | null, boss?: number | null) {
    return this.getBosCfg(layer, boss);
  }

  getBoxToBossID(unitId: number): proto.MiJingBox | undefined {
    return this.boxes[unitId];
  }

  /** A ranking of another boss than the target is late, and dropped. */
  setDamageRank(rank: proto.S2CMiJingBossDamageRank): void {
    const clears = !rank.LayerId && !rank.BossId;
    if (clears || (rank.LayerId === this.prceLayer && rank.BossId === this.prceBos)) this.currDamaRank = rank;
  }

  /** Makes that boss of the role's layer its target. */
  aimAt(boss: number): void {
    if (boss === this.prceBos) return;
    this.prceBos = boss;
    this.currDamaRank = new Msg.S2CMiJingBossDamageRank();
    this.getDamageRank();
  }

  sendAutoFight(state: number): void {
    BosFbnN.I.storeAutoFight(state);
  }

  setAutoFgt(on: boolean): void {
    this.autoFight = on;
    E.I.onE(EId.On_MiJingAutoFight);
  }

  checkAutoFight(): void {
    if (this.autoFight && this.hSltCfg && !isDown() && !RoleM.I.isFighting) goForMonster(this.hSltCfg.MonsterId);
  }

  getDamageRank(): void {
    BosFbnN.I.askDamageRank(this.prceLayer, this.prceBos);
  }

  getTempStore(): void {
    if (this.warehouse) TempBagN.I.cTmpBagInfo(this.warehouse.WhId);
  }

  /** It opens when the contents have come. */
  showTempBag(): void {
    this.wantsStore = true;
    this.getTempStore();
  }

  storeArrived(whId: number): void {
    if (!this.wantsStore || whId !== this.warehouse?.WhId) return;
    this.wantsStore = false;
    Views.CurInc.Show(whId);
  }

  /** A warehouse that was asked for before a fight does not spring open after it. */
  remNE(): void {
    this.wantsStore = false;
  }
}
