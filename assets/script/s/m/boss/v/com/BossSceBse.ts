import type { Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import type { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { Views } from '#m/ui/Views';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { SRankListCla } from '#s/m/com/SRankListCla';
import { Fold, type SHurtRankData, type SRKItemData, type SRKItemType } from '#s/m/com/sceneRanks';
import type { SHurtRank } from '#s/m/com/v/SHurtRank';
import type { S2CBattlefieldReport, S2CUpMonsterInfo } from '#types/proto';
import { goForMonster, goForPlayer, instanceType, isDown } from '../../roleInScene';
import type { SceneBossInfo } from '../../SceneBossInfo';
import type { BosBlg } from './BosBlg';
import type { SceneControls } from './SceneControls';

/** Base of the bar over a scene with bosses: its controls, its ownership panel, its side lists, the walk to a foe. */
export abstract class BossSceBse extends CmpBse {
  controls!: SceneControls;
  BosBlgInst: BosBlg | null = null;
  SRankListInst: SRankListCla | null = null;
  SHurtRank: SHurtRank | null = null;

  instType = 0;
  /** The scene of a timed activity, and whether that has ended. */
  isActScene = false;
  actOver = false;

  private hadInit = false;
  private hasHurtRank = false;
  private SHurtRankData: readonly SHurtRankData[] = [];
  private ownHurt: [rank: number, damage: number] = [0, 0];

  get autoFgtFlag(): boolean {
    return this.controls.atFgt.isOn;
  }

  get autoRevState(): boolean {
    return this.controls.revive.isOn;
  }

  set autoRevState(on: boolean) {
    this.controls.revive.set(on);
  }

  /** The lobby keeps a bar, hidden, after its scene was left. */
  get isHere(): boolean {
    return instanceType() === this.instType;
  }

  initSuper(instType: number, isActScene = false): void {
    if (this.hadInit) return;
    this.hadInit = true;
    this.instType = instType;
    this.isActScene = isActScene;
    this.controls.setup({ attack: () => this.attack(), leave: () => this.clkExit(), isOver: () => this.actIsEnd() });
    this.addEvt();
  }

  actIsEnd(): boolean {
    return this.isActScene && this.actOver;
  }

  setAutoFgt(on: boolean): void {
    this.controls.atFgt.set(on);
  }

  checkAutoFgt(userId = 0, evenUnseen = false, monsterId = 0): void {
    if (this.autoFgtFlag) this.walkFgt(userId, evenUnseen, monsterId);
  }

  /** To a player; without one, to a monster of that template, or to any. */
  walkFgt(userId = 0, evenUnseen = false, monsterId = 0): void {
    if (isDown() || this.actIsEnd()) return;
    if (userId) goForPlayer(userId, evenUnseen);
    else goForMonster(monsterId);
  }

  revLife(): void {
    this.controls.revive.revLife();
  }

  uptRve(): void {
    this.controls.revive.uptRve();
  }

  /** Whether the role has a team for this function. */
  checkTm(functionId: number): boolean {
    return CTeamM.I.haveTm(functionId);
  }

  openTm(functionId: number, key1: number, key2: number, key3 = 0): void {
    Views.CTMain.Show(functionId, key1, key2, key3);
  }

  /** Row 1 is what drops, row 2 the owner's reward. */
  setBlgRwd(text: string, row: 1 | 2): void {
    if (this.BosBlgInst) this.BosBlgInst[row === 1 ? 'dropStr' : 'ownerStr'] = text;
  }

  uptBlgBos(info: SceneBossInfo): void {
    this.BosBlgInst?.uptUI(info);
  }

  showHurkRK(title: string, tip: string, { x, y }: Vec2, state = Fold.Open, dir = 0, align = 6): void {
    if (this.hasHurtRank) return;
    this.hasHurtRank = true;
    createUi({
      prefabName: 'p/com/scence/SHurtRank',
      parent: this.node,
      x,
      y,
      callFunc: (node) => {
        const widget = Views.SHurtRank.of(node);
        this.SHurtRank = widget;
        widget?.setTitle(title);
        widget?.setTip(tip);
        widget?.swtState(state);
        widget?.setDir(dir);
        widget?.setAlign(align);
        widget?.setMyHurt(...this.ownHurt);
        widget?.uptDt(this.SHurtRankData);
      },
    });
  }

  uptHurtRK(list: readonly SHurtRankData[]): void {
    this.SHurtRankData = list;
    this.SHurtRank?.uptDt(list);
  }

  uptMyHurt(rank: number, damage: number): void {
    this.ownHurt = [rank, damage];
    this.SHurtRank?.setMyHurt(rank, damage);
  }

  showRank(type: SRKItemType, title: string, tip: string, at: Vec2, state = Fold.Open, places?: number): void {
    if (this.SRankListInst) return;
    this.SRankListInst = new SRankListCla();
    this.SRankListInst.init(type, this.node, title, tip, at, state, places);
  }

  uptRank(list: readonly SRKItemData[]): void {
    this.SRankListInst?.uptRank(list);
  }

  /** What the automatic fight does when the role is idle. */
  protected attack(): void {
    this.walkFgt();
  }

  protected abstract clkExit(): void;

  // What a bar may react to. Each runs only on a map of its kind.

  protected abstract _sceneReady(): void;
  protected abstract _mstEnterMap(unit: AiaPly): void;
  protected _uptMstInfo(_update: S2CUpMonsterInfo): void {}
  protected _mstLeaveMap(_id: number): void {}
  protected _clkMst(_model: RoleM): void {}
  protected _attrUpt(_changed: Partial<RoleAttrs>): void {}
  protected _playerMapUpt(): void {}
  protected _fgtEnd(): void {}
  protected _fgtRstClose(_report?: S2CBattlefieldReport | null): void {}

  protected _clkMstHead(id: number, isPlayer = false): void {
    if (isPlayer) this.walkFgt(id, true);
    else this.walkFgt(0, false, id);
  }

  protected _fgtForBossOwn(userId: number, _areaId?: number): void {
    this.walkFgt(userId, true);
  }

  /** The player takes over. */
  protected _clkGround(): void {
    this.setAutoFgt(false);
  }

  private addEvt(): void {
    const here =
      <Args extends unknown[]>(hook: (...args: Args) => void) =>
      (...args: Args) =>
        this.isHere && hook.apply(this, args);
    this.addE(EId.On_InitMonsterToMap, here(this._sceneReady));
    this.addE(EId.On_MonsterEnterMap, here(this._mstEnterMap));
    this.addE(EId.On_UptMonsterInfo, here(this._uptMstInfo));
    this.addE(EId.On_MonsterLeaveMap, here(this._mstLeaveMap));
    this.addE(EId.On_CLICK_MONSTER, here(this._clkMst));
    this.addE(EId.On_ClickSceneBossInfoHead, here(this._clkMstHead));
    this.addE(EId.On_ClickFightForBossMaster, here(this._fgtForBossOwn));
    this.addE(EId.On_RoleAttr_Change, here(this._attrUpt));
    this.addE(EId.On_PlayerInMapChange, here(this._playerMapUpt));
    this.addE(EId.On_Click_Ground, here(this._clkGround));
    this.addE(EId.On_FIGHT_END, here(this._fgtEnd));
    this.addE(EId.On_FightResult_Close, here(this._fgtRstClose));
  }
}
