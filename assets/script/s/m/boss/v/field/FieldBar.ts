import type { AiaPly } from '#m/act/AiaPly';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Now } from '#m/uts/serverClock';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { AT_RIGHT_EDGE, Fold, type SRKItemData, SRKItemType } from '#s/m/com/sceneRanks';
import type { SRankList } from '#s/m/com/v/SRankList';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { ProtoId } from '#types/proto';
import { monsterOnMap, standStill } from '../../roleInScene';
import { SceneBossInfo, type SceneBossOwner } from '../../SceneBossInfo';
import type { BosBlg } from '../com/BosBlg';
import { BossSceBse } from '../com/BossSceBse';

export const TAP_TIP = '点击头像可挑战';

/** The entry of a boss in a monster list. One that stands has no time. */
export const monsterEntry = (MonsterId: number, stands: boolean, backAt = 0): SRKItemData => ({
  Type: SRKItemType.Monster,
  MonsterId,
  TimeStamp: stands || backAt <= Now() ? 0 : backAt,
});

/** For bosses of one template. */
export const readyFirst = (a: SRKItemData, b: SRKItemData) => Number(a.TimeStamp !== 0) - Number(b.TimeStamp !== 0);

/** Base of the bar of a scene with several bosses, of which the role picks one at a time from a side list. */
export abstract class FieldBar extends BossSceBse {
  declare BosBlgInst: BosBlg;
  /** The map unit of the boss that the panel shows. */
  fgtBossId = 0;

  /** The bar outlives its scene, and is switched off in every fight: this tells a new stay from both. */
  private hasEntered = false;

  /** The model knows which scene this is. */
  protected abstract get isKnown(): boolean;

  /** Once in each stay. */
  abstract initUI(): void;
  abstract uptUI(): void;
  protected abstract uptBlg(): void;
  protected abstract clkRKIt(entry: SRKItemData): void;

  protected get isCurrScene(): boolean {
    return this.hasEntered && this.isHere;
  }

  override onEnable(): void {
    if (!this.isCurrScene) return;
    this.uptUI();
    this.controls.atFgt.rest();
  }

  override uptPerS(): void {
    if (this.hasEntered || !this.isHere || !this.isKnown || !MapCfg.I.isLoadMapComplete) return;
    this.hasEntered = true;
    this.fgtBossId = 0;
    this.initUI();
  }

  reset(): void {
    this.fgtBossId = 0;
    this.halt();
  }

  protected begin(instType: number): void {
    this.initSuper(instType);
    E.I.hear(ProtoId.S2CChangeMap_ID, ({ Tag }) => Tag || this.mapChanged(), this);
    this.addE(EId.On_S2CGetDropItems, this.whileHere(this.uptBlg));
    this.addE(EId.On_Scene_ClickRankItem, this.whileHere(this.tapEntry));
  }

  protected whileHere<Args extends unknown[]>(hook: (...args: Args) => void): (...args: Args) => void {
    return (...args) => this.isCurrScene && hook.apply(this, args);
  }

  protected halt(): void {
    this.setAutoFgt(false);
    standStill();
  }

  /** Empty without a unit. */
  protected infoOf(unit: AiaPly | undefined, owner?: SceneBossOwner | null): SceneBossInfo {
    if (!unit) return new SceneBossInfo({ InstanceType: this.instType });
    const { userID: Id, userTemplateID: BossId, Hp, MHp, Hp1, MHp1 } = unit.roleModel;
    return new SceneBossInfo({ InstanceType: this.instType, Id, BossId, Hp, MHp, Hp1, MHp1 }, owner);
  }

  /** A boss that has fallen is none. */
  protected livingUnit(unitId = this.fgtBossId): AiaPly | undefined {
    const unit = MapMgr.I.mapAllMonster.get(unitId);
    return unit?.isValid && unit.roleModel.Hp > 0 ? unit : undefined;
  }

  /** For the automatic fight: the boss of the panel, else another that stands. */
  protected goForBoss(): void {
    const unit = this.livingUnit() ?? this.livingUnit(monsterOnMap()?.roleModel.userID);
    if (unit) this.walkFgt(0, false, unit.roleModel.userTemplateID);
  }

  protected setUpPlayers(list: SRankList): void {
    list.init(SRKItemType.Player, '可以攻击', TAP_TIP, Fold.Open, 0);
    list.setDir(AT_RIGHT_EDGE);
  }

  /** The others on the map, strongest first. */
  protected playerEntries(): SRKItemData[] {
    return [...MapMgr.I.mapAllRole.values()]
      .map(({ roleModel }) => roleModel)
      .filter(({ userID }) => userID !== RoleM.I.userID)
      .map(({ userID: UserId, d }) => ({
        Type: SRKItemType.Player,
        UserId,
        Head: d.Show_Head,
        HeadFrame: d.Show_HeadFrame,
        WorldName: d.WorldName,
        Nick: d.Nick,
        RankValue: d.FightValue,
      }))
      .sort((a, b) => b.RankValue - a.RankValue);
  }

  /** True, and told, for a member of another's team. */
  protected waitsForLeader(functionId: number): boolean {
    const waits = this.checkTm(functionId) && CTeamM.I.isCaptain1(functionId) === 0;
    if (waits) MsgToast.Show('组队中,请等待队长开始挑战');
    return waits;
  }

  protected override _sceneReady(): void {
    this.uptPerS();
  }

  protected override _mstEnterMap(): void {
    this._uptMstInfo();
    if (this.hasEntered) this.controls.atFgt.goOn();
  }

  protected override _uptMstInfo(): void {
    if (this.hasEntered) this.uptBlg();
  }

  protected override _mstLeaveMap(): void {
    this._uptMstInfo();
  }

  protected override _clkMstHead(id: number, isPlayer = false): void {
    if (this.hasEntered) super._clkMstHead(id, isPlayer);
  }

  private mapChanged(): void {
    this.hasEntered = false;
  }

  private tapEntry(entry: SRKItemData): void {
    SetM.I.stopAutoHelper((answer) => {
      if (answer !== HostingAnswer.Declined && this.isValid && this.node.activeInHierarchy) this.clkRKIt(entry);
    });
  }
}
