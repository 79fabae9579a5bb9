import { instantiate, isValid, type Vec2 } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { isWithin } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { randomNum } from '#m/uts/numbers';
import { getInt32 } from '#m/uts/packedNumbers';
import { jsonList } from '#m/uts/records';
import { single } from '#m/uts/single';
import { Tool } from '#m/uts/Tool';
import { BatRtN } from '#s/m/result/BatRtN';
import * as proto from '#types/proto';
import { ProtoId as P } from '#types/proto';
import { YMBatM } from './YMBatM';
import {
  ATK_TERGET,
  BAR_NAME,
  type BOX_INDEX,
  CHESTS,
  ERROR_ID_BOXMAX,
  ERROR_ID_NOT_MONSTER,
  FB_STATE,
  FindMonster_R,
  GATE_MAP,
  MONSTER_NAME_LIST,
  MONSTER_TYPE,
  SETTING,
} from './YMConfig';
import type { YMMonsterInfo } from './YMMonsterInfo';

/** Attribute keys of a player's place. */
const _IntAttrMap = { MapId: 116, MapX: 117, MapY: 118 };
const REACH_CELLS = 5;
const SPREAD_CELLS = 3;
const MOST_HITS = 3;
const BAR = { prefab: 'p/m/com/BossHpBar', name: 'BossHpBar' };
const SHIELD = { effect: 5107, name: 'gateShield' };
const WITHOUT_HEALTH = 999;
const COLLECTING = 0;
const OPENING = 1;
/** While automatic play is on, a role that stands idle for so many ticks looks for something to do. */
const frameResetZNum = 150;
const BOXES_DONE = 20_190;
const COLLECTED: Record<number, number | undefined> = { [MONSTER_TYPE.QMC]: 20_188, [MONSTER_TYPE.TZS]: 20_189 };

export interface YMSearchHit {
  id: number;
  /** Cells away. */
  val: number;
}

const cellKey = ({ x, y }: Vec2) => `${x}_${y}`;
const gridOf = ({ x, y }: Vec2) => getInt32(x, y);
const isThing = ({ AtkType }: YMMonsterInfo) => AtkType === ATK_TERGET.CJ || AtkType === ATK_TERGET.BOX;
const labelOf = ({ AtkType }: YMMonsterInfo) => (AtkType === ATK_TERGET.BOX ? OPENING : COLLECTING);
const pick = <Entry>(entries: readonly Entry[]): Entry | undefined => entries[randomNum(0, entries.length - 1)];

/** Puts the demon gate's players and units on the map, and turns taps and automatic play into requests. */
export class YMBatMap {
  static get I(): YMBatMap {
    return single(YMBatMap);
  }

  isInitMap = false;
  /** The last fight has been dealt with, and whether it was won. */
  isFightResult = true;
  isFightWin = false;
  /** The last fight of the gate. A team elsewhere may take the role into others. */
  private fought: proto.S2CBattlefieldReport | null = null;
  mapAllPlayerIds: number[] = [];
  mapAllMonsterIds: number[] = [];

  private _fb_action_queues: (() => void)[] = [];
  private _findTargetID: number | null = null;
  /** What is being collected or opened, and for how many seconds. */
  private _collectObj: YMMonsterInfo | null = null;
  private _openTime = 0;
  private idleTicks = 0;
  private readonly pools = new Map<SETTING, Map<string, Vec2[]>>();

  onDrop(): void {
    this.removeEvent();
  }

  initEvent(): void {
    const bus = E.I;
    this.stopListening();
    this.isFightResult = true;
    bus.addE(EId.On_YJYMFB_Enter, this.onEnterYJYM, this);
    bus.addE(EId.On_YJYMFB_Exit, this.removeAllAiaModel, this);
    bus.addE(EId.On_YJYMFB_LateUpdate, this.onLateUpdate, this);
    bus.addE(EId.On_MAP_DATA_COMPLETE, this.onInitMap, this);
    bus.addE(EId.On_YJYMFB_INIT_INFO, this.onInitFBInfo, this);
    bus.addE(EId.On_YJYMFB_DEL_PLY, this.delPlayer, this);
    bus.addE(EId.On_YJYMFB_ADD_MONSTER, this.onAddMonster, this);
    bus.addE(EId.On_YJYMFB_DEL_MONSTER, this.onDelMonster, this);
    bus.addE(EId.On_YJYMFB_ADD_BOSS, this.onAddMonster, this);
    bus.addE(EId.On_YJYMFB_DEL_BOSS, this.onDelMonster, this);
    bus.addE(EId.On_YJYMFB_GET_PLY_SHOW, this.onPlyEnterMap, this);
    bus.addE(EId.On_YJYMFB_GET_MOVE_PATH, this.onOtherPlyMove, this);
    bus.addE(EId.On_YJYMFB_REPORT_MOVE_PATH, this.onReportMovePath, this);
    bus.addE(EId.On_YJYMFB_GET_MOVESTOP, this.onReporMoveStop, this);
    bus.addE(EId.On_YJYMFB_RESULT_ATK, this.onAttackResult, this);
    bus.addE(EId.On_FIGHT_STAR, () => this.onFightStar(), this);
    bus.addE(EId.On_FIGHT_REAL_END, (_win, report) => this.onFightEnd(report), this);
    bus.addE(EId.On_FightResult_Close, this.onFightResultClose, this);
    bus.addE(EId.On_BAN_MOVEING, this.onCollecting, this);
    bus.addE(EId.On_Click_Ground, this.OnClickGround, this);
    bus.addE(EId.On_CLICK_CHACTER, (_, { userID }) => this.onClickChacter(userID), this);
    bus.addE(EId.On_YJYMFB_BOSS_ATTR_CHANGE, this.onMonsterAttrChange, this);
    bus.addE(EId.On_YJYMFB_MONSTER_ATTR_CHANGE, this.onMonsterAttrChange, this);
    bus.addE(EId.On_YJYMFB_STATE_CHANGE, this.forgetTarget, this);
    bus.addE(EId.On_YJYMFB_COLLECT_FAIL, this.onCollectFail, this);
    bus.addE(EId.On_YJYMFB_AUTO_FT_CHANGE, this.onAutoChange, this);
    bus.addE(EId.On_MOVE_END, this.onMoveEnd, this);
    bus.hear(P.J2CYJFightInit_ID, this.s_J2CFightInitYM, this);
    this.onInitMap();
  }

  removeEvent(): void {
    this.stopListening();
    this.removeAllAiaModel();
    this.freeRole();
    this.forgetTarget();
    this.isInitMap = false;
  }

  private stopListening(): void {
    E.I.remAll(this);
    E.I.remAllNE(this);
  }

  // The map and its figures

  private onInitMap(): void {
    const isHere = MapCfg.I.isLoadMapComplete && MapCfg.I.currentMap?.MapId === GATE_MAP;
    if (isHere && !this.isInitMap) {
      this.isInitMap = true;
      E.I.onE(EId.On_YJYMFB_Enter);
    }
    this.isInitMap = isHere;
  }

  private onEnterYJYM(): void {
    this.isFightResult = true;
  }

  private onInitFBInfo(): void {
    for (const { Id } of YMBatM.I.getAllMonsterInfo()) this.onAddMonster(Id);
  }

  private onLateUpdate(): void {
    if (!this.isInitMap) return;
    this.doFbActions();
    for (const { Id } of YMBatM.I.getAllBossInfo()) this.showKing(Id);
    const isIdle = this.isFightResult && !RoleM.I.isFighting && !MapMove.I.isMove && !this._collectObj;
    this.idleTicks = YMBatM.I.isAutoFight && isIdle ? this.idleTicks + 1 : 0;
    if (this.idleTicks > frameResetZNum) this.doAutoFight();
  }

  /** One for each tick, so that a crowd does not stall a frame. */
  doFbActions(): void {
    this._fb_action_queues.shift()?.();
  }

  private onAddMonster(id: number): void {
    this._fb_action_queues.push(() => this.createMonster(id));
  }

  private onDelMonster(id: number): void {
    if (this._findTargetID === id) this._findTargetID = null;
    this._fb_action_queues.push(() => this.delMonster(id));
  }

  onPlyEnterMap(userId: number): void {
    const player = YMBatM.I.getPlayerShowInfo(userId);
    if (!player) return;
    this._fb_action_queues.push(() => this.createPlayer(player));
    if (player.Steps.length)
      this._fb_action_queues.push(() => this.doPlyMove(userId, YMBatM.I.getCellPaths(player.Steps)));
  }

  private onOtherPlyMove(userId: number, path: readonly Vec2[]): void {
    this._fb_action_queues.push(() => this.doPlyMove(userId, path));
  }

  private doPlyMove(UserId: number, path: readonly Vec2[]): void {
    if (!this.mapAllPlayerIds.includes(UserId)) return;
    MapMgr.I.walks.followRoute(new proto.Msg.S2CPlayerMove({ UserId, Points: path.flatMap(({ x, y }) => [x, y]) }));
  }

  /** 0: it stands. 1: the map is full. 2: it stood already. 3: it has gone. */
  createPlayer({ UserId, Grid, show }: proto.YJPlayer): number {
    const most = MapCfg.I.currentMap?.MaxPlayerNum ?? 0;
    const count = this.mapAllPlayerIds.length;
    if (count >= most) return tell(1, `玩家超出上限[${UserId}]--${count}--${most}`);
    if (this.mapAllPlayerIds.includes(UserId)) return tell(2, `玩家[${UserId}]已存在,重复添加`);
    if (!YMBatM.I.getPlayerShowInfo(UserId)) return tell(3, `玩家数据已经被移除[${UserId}]`);
    const [{ x: X, y: Y }] = YMBatM.I.getCellPaths([Grid]);
    const place = [
      [_IntAttrMap.MapId, Config.I.Cfg_YJYM_Data[SETTING.map]?.IntValue ?? GATE_MAP],
      [_IntAttrMap.MapX, X],
      [_IntAttrMap.MapY, Y],
    ].map(([k, v]) => new proto.Msg.IntAttr({ k, v }));
    const record = { UserId, X, Y, A: [...(show?.A ?? []), ...place], B: show?.B ?? [] };
    E.I.onE(EId.On_AddPlayerToMap, new proto.Msg.S2CPlayerEnterMap(record), 1);
    this.mapAllPlayerIds.push(UserId);
    return 0;
  }

  /** Another look, life or name. */
  redress(UserId: number, { A, B }: proto.YJShow): void {
    if (this.mapAllPlayerIds.includes(UserId))
      MapMgr.I.players.applyUpdate(new proto.Msg.S2COtherInfo({ UserId, A: [...A], B: [...B] }));
  }

  delPlayer(userId: number): void {
    this.mapAllPlayerIds = this.mapAllPlayerIds.filter((id) => id !== userId);
    E.I.onE(EId.On_DelPlayerToMap, userId);
  }

  createMonster(id: number): number {
    const unit = YMBatM.I.getTargetByMId(id);
    if (this.mapAllMonsterIds.includes(id)) return tell(2, `怪物[${id}]已存在,重复添加`);
    if (!unit) return tell(3, `怪物数据已经被移除[${id}]`);
    const { x: X, y: Y } = this.getRoundCellPos(unit.Pos);
    const [Hp, MHp] = unit.MaxHP ? [unit.Hp, unit.MaxHP] : [WITHOUT_HEALTH, WITHOUT_HEALTH];
    const record = { Id: id, IID: unit.IID, X, Y, Fx: ACTION_DIRECT.RIGHT_DOWN, Hp, MHp };
    E.I.onE(EId.On_AddMonsterToMap, new proto.Msg.S2CMonsterEnterMap(record), 1, false);
    this.mapAllMonsterIds.push(id);
    const figure = getMonster(id);
    if (!figure) console.error('创建怪物失败', id);
    else if (unit.Type === MONSTER_TYPE.YW) figure.plates.showHealthBar(false);
    return 0;
  }

  private delMonster(id: number): void {
    this.mapAllMonsterIds = this.mapAllMonsterIds.filter((each) => each !== id);
    const cell = getMonster(id)?.roleCellSerial;
    E.I.onE(EId.On_DelMonsterFromMap, id, cell?.x ?? 0, cell?.y ?? 0);
  }

  removeAllAiaModel(): void {
    this._fb_action_queues = [];
    for (const id of [...this.mapAllPlayerIds]) this.delPlayer(id);
    for (const id of [...this.mapAllMonsterIds]) this.delMonster(id);
  }

  /** The king's own bars, as soon as his plate is there. */
  private showKing(id: number): void {
    const figure = getMonster(id);
    const holder = figure?.plates.healthBar?.node.parent;
    if (!figure || !holder || holder.getChildByName(BAR.name)) return;
    const king = YMBatM.I.getBossInfoById(id);
    if (king) this.setBossHpBar(figure, king);
  }

  setBossHpBar(figure: AiaPly, { Hp, MaxHP, CurShield, MAXShield, InvincibleShieldTime }: YMMonsterInfo): void {
    const plain = figure.plates.healthBar?.node;
    const holder = plain?.parent;
    if (!plain || !holder) return;
    const now = YMBatM.I.getYMSerTime();
    const isSafe = InvincibleShieldTime > now;
    const shield = figure.getChildByName(SHIELD.name);
    if (isSafe && !shield) {
      const effect = new AiaCom(SHIELD.effect, ACTION_RES_TYPE.SKILL, ACTION_DIRECT.SHOW);
      figure.marks.addMonsterShield(Object.assign(effect, { name: SHIELD.name }), InvincibleShieldTime);
    }
    const fill = () => {
      const bar = Views.BossHpBar.of(holder.getChildByName(BAR.name));
      if (!bar) return;
      const show = (shown: boolean) => {
        bar.showShieldBar(shown && CurShield > 0);
        bar.showHpBar(shown && MaxHP > 0);
      };
      bar.setMaxHp(MaxHP);
      bar.setHp(Hp);
      bar.setMaxShield(MAXShield);
      bar.setShield(CurShield);
      show(!isSafe);
      if (isSafe) bar.setSchedule(() => show(true), InvincibleShieldTime);
      else bar.clearSchedule();
    };
    if (holder.getChildByName(BAR.name)) {
      fill();
      return;
    }
    ResMgr.I.getPrefab(BAR.prefab, (prefab) => {
      if (!isValid(holder)) return;
      if (!holder.getChildByName(BAR.name)) {
        const node = Object.assign(instantiate(prefab), { name: BAR.name, x: 0, y: plain.y });
        holder.addChild(node);
        node.setSiblingIndex(plain.getSiblingIndex());
      }
      fill();
    });
  }

  /** Units of the first and third stage are spread round the cells that the server names. */
  getRoundCellPos(cell: Vec2): Vec2 {
    if (!YMBatM.I.isInitFB) return cell;
    const { fbState } = YMBatM.I;
    if (fbState !== FB_STATE.ONE && fbState !== FB_STATE.THREE) return cell;
    const pool = this.poolOf(fbState === FB_STATE.ONE ? SETTING.firstCells : SETTING.chestCells);
    return pick(pool.get(cellKey(cell)) ?? []) ?? cell;
  }

  private poolOf(setting: SETTING): Map<string, Vec2[]> {
    const known = this.pools.get(setting);
    if (known) return known;
    const cells = jsonList<[number, number]>(Config.I.Cfg_YJYM_Data[setting]?.StringValue);
    const pool = new Map(cells.map(([x, y]) => [cellKey({ x, y }), getMonPos({ x, y }, SPREAD_CELLS)]));
    this.pools.set(setting, pool);
    return pool;
  }

  onMonsterAttrChange(id: number, reset = 0): void {
    const unit = YMBatM.I.getTargetByMId(id);
    const figure = getMonster(id);
    if (!unit || !figure || isThing(unit)) return;
    if (reset === 1) {
      figure.roleModel.d.Hp = unit.MaxHP;
      figure.roleModel.d.NowHp = unit.MaxHP;
    }
    figure.hp = figure.hp - unit.Hp;
    figure.roleModel.Hp = unit.Hp;
    figure.roleModel.MHp1 = unit.MAXShield;
    figure.roleModel.Hp1 = unit.CurShield;
    if (unit.Type === MONSTER_TYPE.YW) this.setBossHpBar(figure, unit);
  }

  // Walking

  private onReportMovePath(start: Vec2, rest: readonly Vec2[]): void {
    NetMgr.I.sendMessage(P.C2JYJMove_ID, { Grid: gridOf(start), Steps: rest.map(gridOf) });
  }

  private onReporMoveStop(cell: Vec2): void {
    NetMgr.I.sendMessage(P.C2JYJStop_ID, { Grid: gridOf(cell) });
  }

  onMoveEnd(): void {
    if (!this.isInitMap) return;
    E.I.onE(EId.On_YJYMFB_GET_MOVESTOP, MapMove.I.roleCellSerial);
    const unit = YMBatM.I.getTargetByMId(this._findTargetID ?? 0);
    const figure = unit && getMonster(unit.Id);
    if (unit && figure && this.checkToColl(figure)) this.act(unit);
  }

  startFindTarget(id: number, cell: Vec2): void {
    const figure = getMonster(id);
    if (this._collectObj) {
      this.onCollecting();
      return;
    }
    this._findTargetID = id;
    if (figure) E.I.onE(EId.On_CHACT_CLICK, figure.role.resourceType, figure.roleModel, true);
    else E.I.onE(EId.On_SET_ROLE_MOVE, cell);
  }

  private onClickChacter(id: number): void {
    // The map itself walks to a tapped unit.
    if (YMBatM.I.getTargetByMId(id) && getMonster(id)) this._findTargetID = id;
  }

  private OnClickGround(byPlayer: boolean): void {
    if (!byPlayer) return;
    this.forgetTarget();
    this.stopAutoFight();
  }

  private forgetTarget(): void {
    this._findTargetID = null;
  }

  private onCollecting(): void {
    MsgToast.Show(YMBatM.I.getCaiJiTips());
  }

  private checkToColl(figure: AiaPly): boolean {
    return isWithin(figure.roleCellSerial, MapMove.I.roleCellSerial, REACH_CELLS);
  }

  // Fighting, collecting, opening

  private act(unit: YMMonsterInfo): void {
    if (isThing(unit)) this.doOpenBox(unit);
    else this.doAttackByTarget(unit.Id);
  }

  doAttackByTarget(id: number, seconds = 0): void {
    const model = YMBatM.I;
    const unit = model.fbState === FB_STATE.TWO ? model.getBossInfoById(id) : model.getMonsterInfoById(id);
    this.idleTicks = 0;
    if (!unit) return;
    if (!isThing(unit) && model.getAttackCDByState() > 0) {
      if (!model.isAutoFight) MsgToast.Show('挑战过于频繁，请稍后尝试');
      return;
    }
    if (isThing(unit)) {
      this._collectObj = unit;
      this._openTime = seconds;
      model.CurrCollectId = id;
    }
    this.doStartAttack(unit);
  }

  private doStartAttack({ Id, AtkType, MonsterModelId }: YMMonsterInfo): void {
    if (AtkType === ATK_TERGET.BOSS) YMBatM.I.sendAttackBoss(Id);
    else if (AtkType === ATK_TERGET.GW) YMBatM.I.sendAttackMonster(Id);
    else if (AtkType === ATK_TERGET.CJ) YMBatM.I.sendCollect(Id);
    else if (AtkType === ATK_TERGET.BOX) YMBatM.I.sendOpenBox(Id, MonsterModelId);
  }

  doOpenBox(unit: YMMonsterInfo): void {
    if (!isThing(unit) || this._collectObj?.Id === unit.Id) return;
    const stone = unit.Type === MONSTER_TYPE.TZS ? SETTING.stoneSeconds : SETTING.herbSeconds;
    const setting = unit.AtkType === ATK_TERGET.BOX ? SETTING.chestSeconds : stone;
    if (unit.AtkType === ATK_TERGET.BOX && !this.checkToOpenBox(unit.Type)) this.forgetTarget();
    else if (YMBatM.I.getCollectCD() > 0) this.onCollecting();
    else this.doAttackByTarget(unit.Id, Config.I.Cfg_YJYM_Data[setting]?.IntValue ?? 0);
  }

  checkToOpenBox(type: MONSTER_TYPE): boolean {
    if (YMBatM.I.gIsOpenMaxNum()) {
      MsgToast.Show(Config.I.getMsgC(BOXES_DONE));
      return false;
    }
    const hasKey = YMBatM.I.getBoxKeyCount(CHESTS.indexOf(type)) > 0;
    if (!hasKey) MsgToast.Show('没有相应的宝箱钥匙');
    return hasKey;
  }

  onAttackResult(id: number, target: ATK_TERGET): void {
    const unit = this._collectObj;
    const role = MapMove.I.meRole;
    if (!unit || unit.Id !== id || (target !== ATK_TERGET.CJ && target !== ATK_TERGET.BOX)) return;
    MapCfg.I.isBanRoleMove = true;
    const done = (isFull: boolean) => this.doCollectEndCallBack(unit, isFull);
    if (role) Views.CollectBar.Show(role, this._openTime, done, labelOf(unit), { x: 0, y: 220 }, BAR_NAME);
    else done(false);
  }

  doCollectEndCallBack(unit: YMMonsterInfo, isFull: boolean): void {
    this.freeRole();
    if (!isFull || !this.isInitMap) return;
    this.onDelMonster(unit.Id);
    if (YMBatM.I.fbState !== FB_STATE.ONE) {
      this.goOn();
      return;
    }
    const text = COLLECTED[unit.Type];
    if (YMBatM.I.isCollectRewardMax) this.showRewardTips(unit.Type);
    else if (text) MsgToast.Show(Config.I.getMsgC(text));
  }

  private onCollectFail(tag: number): void {
    const gone = this._collectObj?.Id ?? this._findTargetID;
    this.freeRole();
    this.forgetTarget();
    if (tag === ERROR_ID_BOXMAX) YMBatM.I.chestsAreDone();
    if (tag === ERROR_ID_NOT_MONSTER && gone) this.onDelMonster(gone);
  }

  private freeRole(): void {
    MapCfg.I.isBanRoleMove = false;
    YMBatM.I.CurrCollectId = null;
    this._collectObj = null;
    MapMove.I.meRole?.getChildByName(BAR_NAME)?.destroy();
  }

  private showRewardTips(type: MONSTER_TYPE): void {
    MsgToast.Show(`${MONSTER_NAME_LIST[type]}奖励已达上限`);
  }

  private s_J2CFightInitYM(record: proto.J2CYJFightInit): void {
    if (!record.Report) return;
    this.fought = record.Report;
    this.isFightWin = record.Report.Win > 0;
    YMBatM.I.doFightPrizeReport(record);
    MapMgr.I.protoFight(record.Report);
  }

  private onFightStar(): void {
    this.isFightResult = false;
    for (const id of this.mapAllMonsterIds) getMonster(id)?.showHide(false);
  }

  private onFightEnd(report: proto.S2CBattlefieldReport): void {
    if (report === this.fought) this.takeOutcome();
    else this.isFightResult = true;
    for (const id of this.mapAllMonsterIds) getMonster(id)?.showHide(true);
  }

  private takeOutcome(): void {
    const { fbState, isMonsterRewardMax, isBossRewardMax } = YMBatM.I;
    if (!this.isFightWin) {
      const start = YMBatM.I.getFbStartCell();
      this.isFightResult = true;
      YMBatM.I.setRoleMapPos(start);
      this.onReporMoveStop(start);
    } else if (!BatRtN.I.curPrizeReport?.Items.length) {
      if (fbState === FB_STATE.ONE && isMonsterRewardMax) this.showRewardTips(MONSTER_TYPE.XG);
      if (fbState === FB_STATE.TWO && isBossRewardMax) this.showRewardTips(MONSTER_TYPE.YW);
    }
  }

  private onFightResultClose(): void {
    this.isFightResult = true;
    this.goOn();
  }

  // Automatic play

  private goOn(): void {
    if (YMBatM.I.isAutoFight && this.isInitMap && !RoleM.I.isFighting) this.doAutoFight();
  }

  private onAutoChange(): void {
    this.forgetTarget();
    if (YMBatM.I.isAutoFight) this.doAutoFight();
  }

  private stopAutoFight(): void {
    YMBatM.I.doAutoFight(false);
  }

  doAutoFight(): void {
    this.idleTicks = 0;
    const unit = YMBatM.I.getTargetByMId(this._findTargetID ?? 0);
    const figure = unit && getMonster(unit.Id);
    if (!unit || !figure) {
      this.forgetTarget();
      this.findAutologic();
    } else if (this.checkToColl(figure)) this.act(unit);
    else this.startFindTarget(unit.Id, figure.roleCellSerial);
  }

  private findAutologic(): void {
    const { fbState } = YMBatM.I;
    if (fbState === FB_STATE.ONE) this.oneAutologic();
    else if (fbState === FB_STATE.TWO) this.twoAutologic();
    else if (fbState === FB_STATE.THREE) this.threeAutologic();
  }

  private oneAutologic(): void {
    const kinds = [MONSTER_TYPE.XG, MONSTER_TYPE.JYG];
    const near = this.searchNearbyMonsters(FindMonster_R, kinds);
    this.goForOneOf(near.length ? near : this.searchNearbyMonsters(0, kinds));
  }

  /** The nearest king that can be hurt. */
  private twoAutologic(): void {
    const now = YMBatM.I.getYMSerTime();
    const [king] = YMBatM.I.getAllBossInfo()
      .filter(({ Hp, InvincibleShieldTime }) => Hp > 0 && InvincibleShieldTime <= now)
      .map((king) => ({ id: king.Id, val: cellsTo(king) }))
      .sort((a, b) => a.val - b.val);
    if (king) this.goForOneOf([king]);
  }

  private threeAutologic(): void {
    const model = YMBatM.I;
    if (model.getCollectCD() > 0) return;
    if (!model.gIsHaveKey() || model.gIsOpenMaxNum()) {
      this.stopAutoFight();
      return;
    }
    const kinds = CHESTS.filter((_, index) => model.getBoxKeyCount(index as BOX_INDEX) > 0);
    for (const radius of [FindMonster_R, 0]) {
      for (const kind of kinds) {
        const hits = this.searchNearbyMonsters(radius, [kind]);
        if (!hits.length) continue;
        this.goForOneOf(hits);
        return;
      }
    }
  }

  private goForOneOf(hits: readonly YMSearchHit[]): void {
    const figure = getMonster(pick(hits)?.id ?? 0);
    if (figure) this.startFindTarget(figure.roleModel.userID, figure.roleCellSerial);
  }

  /** Nearest first. Without a radius the whole map counts. */
  searchNearbyMonsters(radius = 0, types: readonly MONSTER_TYPE[] = [], limit = MOST_HITS): YMSearchHit[] {
    return YMBatM.I.getAllMonsterInfo()
      .filter(({ Type }) => types.includes(Type))
      .map((unit) => ({ id: unit.Id, val: cellsTo(unit) }))
      .filter(({ val }) => !radius || val <= radius)
      .sort((a, b) => a.val - b.val)
      .slice(0, limit);
  }
}

const getMonster = (id: number) => MapMgr.I.mapAllMonster.get(id);

function cellsTo({ Pos }: YMMonsterInfo): number {
  const { x, y } = MapMove.I.roleCellSerial;
  return Math.hypot(Pos.x - x, Pos.y - y);
}

/** The free cells round one. */
function getMonPos({ x, y }: Vec2, reach: number): Vec2[] {
  const side = 2 * reach + 1;
  const grid = MapCfg.I.currentMapData?.data;
  return Array.from({ length: side * side }, (_, at) => ({
    x: x - reach + (at % side),
    y: y - reach + Math.floor(at / side),
  })).filter((cell) => grid?.[cell.x]?.[cell.y] === 1);
}

function tell(code: number, text: string): number {
  Tool.I.log(text);
  return code;
}
