import { isValid, type Node } from '#engine';
import { ActorTimers } from '#m/act/ActorTimers';
import type { ResId } from '#m/act/AiaBse';
import type { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import { NPC } from '#m/act/NPC';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { BtlCfg, CLIENT_SHOW_TYPE } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { GmCfg } from '#m/cfg/GmCfg';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { dismiss, Figures, setDepth } from '#m/map/units/Figures';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { type Singleton, single } from '#m/uts/single';
import {
  axesFor,
  FILL_ORDER,
  FOLLOWER_PLACES,
  LEADER_SLOT,
  MET_SLOT,
  onGround,
  opposite,
  placeFrom,
  placeOfSlot,
} from './idle/formation';
import { Skirmish, skillEffect } from './idle/Skirmish';

const WATCHDOG_SECONDS = 5;
/** What is already in sight has the line first; the role needs longer than this to reach its monster. */
const PREPARE_AFTER_SECONDS = 1.5;
const LEADER_AFTER_SECONDS = 0.25;
const LONGEST_FIGHT_SECONDS = 30;
/** The unit ids under which followers stand in the map's table during a fight. */
const FOLLOWER_KEYS = [90001, 90002, 90003, 90004];
const LEADER_HEALTH = 2;
const { STAND } = ACTION_TYPE;

/** The fight of a field map: played on the map itself against made-up monsters, without the server. */
export class ClientBattle implements Singleton {
  static get I(): ClientBattle {
    return single(ClientBattle);
  }

  readonly userSkillID = [101, 102];
  readonly monsterSkillID = [1, 4, 7];
  readonly attackType = [CLIENT_SHOW_TYPE.BROKEN_DEFENSE, CLIENT_SHOW_TYPE.DEFAULT_ATTACK, CLIENT_SHOW_TYPE.CRIT];
  /** The factor on the length of the fighters' clips. */
  readonly timeRate = 0.6;
  /** The names of the windows that pause the map: the shared frames, and what the features add. */
  readonly topUIChild = ['windowFrame', 'WinFrm', 'windowFrameSmall'];
  /** The effects of each own skill. They are never shown: they hold the sheets, so that no blow waits for a load. */
  userSkill: AiaCom[][] = [];

  /** The own role, then its followers. */
  meArr: AiaPly[] = [];
  /** By slot, from 1. */
  enemyArr: (AiaPly | undefined)[] = [];
  /** The met monster. */
  enemy: AiaPly | null = null;
  /** What came of the last attempts to set a fight up. */
  debugStatus = '';

  private axes = axesFor(ACTION_DIRECT.DEFAULT);
  private skirmish: Skirmish | null = null;
  private readonly timers = new ActorTimers({ isValid: true });

  init(): void {
    E.I.addE(EId.On_CLIENT_BATTLE_PAUSE, (paused) => (paused ? this.pause() : this.resume()), this);
    E.I.addE(EId.On_CLIENT_BATTLE_CHECK_WINDOW, this.checkPause, this);
  }

  onDrop(): void {
    this.timers.clear();
    for (const effect of this.userSkill.flat()) effect.destroy();
  }

  /** Those of the formation that are still there. */
  get enemies(): AiaPly[] {
    return this.enemyArr.filter((enemy) => isValid(enemy));
  }

  /** Sets the formation up around a monster that stands on the map. */
  initEnemy(monster: AiaPly): void {
    if (this.enemy !== monster) this.delFromMap();
    this.enemy = monster;
    if (AiaCfg.I.setting(STEPB.PBVF)) return;
    const { resourceID, resourceDirect } = monster.role;
    this.axes = axesFor(resourceDirect);
    monster.outfit.setFPSRate(this.pace);
    monster.opacity = 255;
    this.seat(monster, MET_SLOT);
    for (const slot of FILL_ORDER.slice(0, Math.max(0, (MapData.I.currentMap?.MonsterNum ?? 0) - 1))) {
      const isLeader = slot === LEADER_SLOT;
      const look = (isLeader && MapCfg.I.bossResID) || resourceID;
      const companion = this.getNPC(look, resourceDirect, STAND, isLeader ? LEADER_HEALTH : 1);
      companion.position = onGround(placeOfSlot(monster.position, this.axes, slot), this.enemies);
      this.seat(companion, slot);
      if (isLeader) this.holdBackSheet(companion);
    }
    this.timers.after('skills', PREPARE_AFTER_SECONDS, () => this.prepareSkills());
  }

  /** On entering a map the first formation is replaced at once, and a boss's sheet is too heavy to load in vain. */
  private holdBackSheet({ role }: AiaPly): void {
    if (role.cleanAndRefuse) return;
    role.cleanAndRefuse = true;
    this.timers.after('leader', LEADER_AFTER_SECONDS, () => {
      if (role.isValid) role.cleanAndRefuse = false;
    });
  }

  /** A companion of the met monster, with that one's health or a multiple of it. */
  getNPC(look: ResId, facing: number, action: ACTION_TYPE, healthFactor = 1): AiaPly {
    const companion = new NPC(look, ACTION_RES_TYPE.PET, facing, action);
    const model = new RoleM();
    model.d.Hp = model.d.NowHp = (this.enemy?.roleModel.d.Hp ?? 0) * healthFactor;
    companion.setRoleModel(model);
    companion.outfit.setFPSRate(this.pace);
    companion.plates.showHealthBar(true);
    this.enemy?.parent?.addChild(companion);
    return companion;
  }

  getSkilAia(id: number): AiaCom {
    return skillEffect(id, this.pace);
  }

  /** Lines the own side up and starts the fight. It tries again every few seconds until the fight has ended. */
  initMe(): void {
    const map = MapMove.I;
    const role = map.meRole;
    this.timers.after('watchdog', WATCHDOG_SECONDS, () => this.initMe());
    if (this.enemies.length === 0 || !role) {
      this.endBattle();
    } else if (!MapData.I.isFieldMap) {
      this.debugStatus += '.已切换到新地图';
    } else if (MapCfg.I.mapFightNow) {
      this.debugStatus += '.正在野外挂机战斗中';
    } else {
      MapCfg.I.mapFightNow = true;
      map.isMove = false;
      map.showMBG();
      this.lineUp(role);
      this.debugStatus = '.初始化自己站位';
      this.timers.after('timeLimit', LONGEST_FIGHT_SECONDS, () => this.endBattle());
      this.startBattle();
    }
  }

  startBattle(): void {
    const skillsOf = (ids: number[]) => ids.flatMap((id) => Config.I.Cfg_Skill_Data[id] ?? []);
    const slots = [MET_SLOT, ...FILL_ORDER.slice(1), LEADER_SLOT];
    const cast = {
      allies: this.meArr,
      enemies: slots.flatMap((slot) => this.enemyArr[slot] ?? []),
      ownSkills: skillsOf(this.userSkillID),
      monsterSkills: skillsOf(this.monsterSkillID),
      hitKinds: this.attackType,
      pace: this.pace,
    };
    this.skirmish?.stop();
    this.skirmish = new Skirmish(cast, () => this.endBattle());
    this.skirmish.play(MapMove.I.actionLayer);
  }

  /** A silent end, as at a map change, asks for no next monster. */
  endBattle(silent = false): void {
    const map = MapMove.I;
    const met = this.enemy;
    const wasFighting = MapCfg.I.mapFightNow;
    this.timers.clear();
    this.skirmish?.stop();
    this.skirmish = null;
    MapCfg.I.mapFightNow = false;
    this.standDown();
    this.delFromMap();
    map.hideMBG(true, silent);
    if (silent) return;
    if (wasFighting) map.isMove = true;
    if (!met) return;
    const { x, y } = met.roleCellSerial;
    const centre = map.SceneCenterCellSerial;
    const offset = [(x - centre.x) * MAP_CONFIG.cellBlockX, (centre.y - y) * MAP_CONFIG.cellBlockY] as const;
    E.I.onE(EId.On_DelMonsterFromMap, met.roleModel.userID, ...offset);
  }

  /** Takes the met monster and its formation away. */
  delFromMap(): void {
    const { enemy } = this;
    if (!enemy) return;
    const { units } = Figures.I;
    // The next monster may already stand there under the same id.
    if (units.get(enemy.roleModel.userID) === enemy) units.delete(enemy.roleModel.userID);
    for (const figure of new Set([enemy, ...this.enemies])) if (figure.isValid) dismiss(figure);
    this.enemy = null;
    this.enemyArr = [];
  }

  pause(): void {
    MapMove.I.actionLayer.active = false;
  }

  resume(): void {
    MapMove.I.actionLayer.active = true;
  }

  /**
   * The map's figures rest while nobody can see them, and their fight is won: a change of map would else wait for it.
   * `IsGameHide` does not tell: it also follows on a long frame.
   */
  checkPause(): void {
    const { defaultUI, topUI, sectUI } = GmMgr.I;
    const isWindow = ({ name }: Node) => this.checkPauseArray(name);
    const isUnseen = BtlCfg.I.isFight || GmCfg.I.isWindowHide;
    if (isUnseen || [defaultUI, topUI, sectUI].some(({ children }) => children.some(isWindow))) {
      this.pause();
      if (MapCfg.I.mapFightNow) this.endBattle();
    } else {
      this.resume();
    }
  }

  checkPauseArray(windowName: string): boolean {
    return this.topUIChild.includes(windowName);
  }

  private get pace(): number {
    return 1 / this.timeRate;
  }

  private seat(enemy: AiaPly, slot: number): void {
    this.enemyArr[slot] = enemy;
    enemy.name = String(slot);
    setDepth(enemy);
  }

  private prepareSkills(): void {
    if (GmCfg.I.isIOS || this.userSkill.length > 0) return;
    this.userSkill = this.userSkillID.map((id) => {
      const { AnimId = 0, AnimPId = 0 } = Config.I.Cfg_Skill_Data[id] ?? {};
      return [AnimId, AnimPId].filter(Boolean).map((effect) => this.getSkilAia(effect));
    });
  }

  private lineUp(role: AiaPly): void {
    const map = MapMove.I;
    const { axes } = this;
    const home = map.roleMapMovePosition;
    const facing = opposite(this.enemy?.role.resourceDirect ?? ACTION_DIRECT.DEFAULT);
    role.position = home;
    role.walking.followWalk = true;
    map.setCenterPoint(placeFrom(home, axes, 0, 2));
    const followers = role.followers.slice(0, FOLLOWER_PLACES.length);
    for (const [index, follower] of followers.entries()) {
      follower.walking.clearMoveState();
      const taken = [role, ...this.enemies, ...followers.slice(0, index)];
      follower.position = onGround(placeFrom(home, axes, ...FOLLOWER_PLACES[index]), taken);
      follower.active = true;
      if (index > 0) Figures.I.units.set(FOLLOWER_KEYS[(index - 1) % FOLLOWER_KEYS.length], follower);
    }
    this.meArr = [role, ...followers];
    for (const ally of this.meArr) {
      ally.outfit.setFPSRate(this.pace);
      ally.playAction(STAND, facing);
    }
    Figures.I.setZOrder();
  }

  private standDown(): void {
    const [role] = this.meArr;
    this.meArr = [];
    for (const key of FOLLOWER_KEYS) if (Figures.I.units.get(key)?.followerFarther) Figures.I.units.delete(key);
    if (!isValid(role)) return;
    // The fight may have been cut off in the middle of a dash.
    role.position = MapMove.I.roleMapMovePosition;
    role.walking.initPositionFollower();
    role.playAction(STAND);
  }
}
