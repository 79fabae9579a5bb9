import { instantiate, Label, LabelOutline, type Node, type Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { isSameCell, isWithin } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { setDepth } from '#m/map/units/Figures';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { type Singleton, single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';
import { monsterOnMap } from '#s/m/boss/roleInScene';
import type { HallChampion } from '#types/proto';
import { ShenYM } from '../shenYu/ShenYM';
import { SYConfig } from '../shenYu/SYConfig';
import { FIRST_FLOOR, HallFloor } from './ids';
import { SYDTM } from './SYDTM';
import { SYDTN } from './SYDTN';

const SCALE = 1.3;
const GATE_REACH = 4;
const OPENING = 'e/wzzb/ui_6086';
const OPENING_MS = 800;
/** Two champions at a time, so that a full hall stalls no frame. */
const A_TURN = 2;
const TURN_MS = 40;
/** It hangs below the feet, on the front of the pedestal. */
const PLATE = { drop: 14, scale: 0.76, height: 38, size: 28, color: '#f3f049', outline: '#ff3e40' };

interface Champion {
  figure: AiaPly;
  season: number;
  /** His pedestal's row. */
  cfg_idx: number;
}

const getPlyNpcId = (userId: number, season: number) => `${userId}_${season}`;
const templateOf = ({ roleModel }: AiaPly) => Config.I.Cfg_Monster_Data[roleModel.userTemplateID];

/** The floors of the hall: the champions on their pedestals, and the role's ways to them, to boxes and through gates. */
export class SYDTMgr implements Singleton {
  static get I(): SYDTMgr {
    return single(SYDTMgr);
  }

  private readonly champions = new Map<string, Champion>();
  /** Those who have yet to be put up. */
  private waiting: (() => void)[] = [];
  private turn: TimerHandle | null = null;
  private opening: TimerHandle | null = null;
  /** The gate that the role walks to. */
  private door: AiaPly | null = null;
  /** The pedestal that it walks to, and the cell before it. */
  private aim: { index: number; cell: Vec2 } | null = null;

  onDrop(): void {
    this.removeEvent();
  }

  /** The role sets out for another map. */
  follow(mapId: number): void {
    this.removeEvent();
    if (mapId in HallFloor) {
      // Its map would lie over the hall.
      ShenYM.I.exitShenYu();
      this.initEvent();
    } else SYDTM.I.setSYDT_CurIndex(0);
  }

  initEvent(): void {
    const bus = E.I;
    bus.addE(EId.On_SYDT_SCENE_INOF, this.initMapInfo, this);
    bus.addE(EId.On_SYDT_QUIT, this.callOff, this);
    bus.addE(EId.On_MAP_DATA_COMPLETE, this.onEnterMap, this);
    bus.addE(EId.On_MOVE_END, this.MoBaiEnd, this);
    bus.addE(EId.On_CLICK_CHACTER_END, (figure, _model) => this.clkNpcEnd(figure), this);
    bus.addE(EId.On_ResetAllMapAiaPos, this.resetNpcPos, this);
    bus.addE(EId.On_SYDT_OPEN_BOX, this.clkBoxEnd, this);
    bus.addE(EId.On_SYMap_EnterFail, this.callOff, this);
    bus.addE(EId.On_MonsterEnterMap, this.onMstEtr, this);
    bus.addE(EId.On_SYDT_FLOOR_GOTOOTHER, this.goToOtherSuc, this);
    bus.addE(EId.On_Click_Ground, this.callOff, this);
  }

  /** The map takes its figures down by itself. */
  removeEvent(): void {
    E.I.remAll(this);
    this.champions.clear();
    this.waiting = [];
    this.door = this.aim = null;
    TaskQueue.I.clearTimeout(this.turn);
    TaskQueue.I.clearTimeout(this.opening);
    this.turn = this.opening = null;
  }

  /** The role goes nowhere in particular any more. */
  private callOff(): void {
    this.door = this.aim = null;
    SYDTM.I.setSYDT_CurIndex(0);
  }

  // The champions

  private get floor(): number {
    return MapCfg.I.isLoadMapComplete ? (MapCfg.I.currentMap?.MapId ?? 0) : 0;
  }

  /** The first pedestals are those of the lower floor. */
  private initMapInfo(): void {
    if (!(this.floor in HallFloor)) return;
    const first = this.floor === HallFloor.second ? FIRST_FLOOR : 0;
    const shown = SYDTM.I.getSYDTSceneInfo().Player.slice(first, first + FIRST_FLOOR);
    // With a new champion each of the others moves on to the next pedestal.
    for (const [key, { figure, cfg_idx }] of this.champions) {
      const record = shown[cfg_idx - 1 - first];
      if (record && getPlyNpcId(record.UserId, record.Season) === key) continue;
      figure.release(true);
      this.champions.delete(key);
    }
    this.waiting = shown.map((record, position) => () => this.addModelToMap(record, position));
    TaskQueue.I.clearTimeout(this.turn);
    this.placeNext();
  }

  private placeNext(): void {
    for (const place of this.waiting.splice(0, A_TURN)) place();
    this.turn = this.waiting.length ? TaskQueue.I.setTimeout(() => this.placeNext(), TURN_MS) : null;
  }

  /** @param position among those of the present floor, from 0 */
  addModelToMap(record: HallChampion, position: number): void {
    const model = SYDTM.I;
    const cfg_idx = position + 1 + (this.floor === HallFloor.second ? FIRST_FLOOR : 0);
    const key = getPlyNpcId(record.UserId, record.Season);
    const obstacle = this.champions.has(key) ? '已经存在' : !model.getSYDTCfg(cfg_idx) && '没有可用的台子';
    if (obstacle) Tool.I.log(`${key}:${obstacle}`);
    if (obstacle || !record.Show) return;
    const { x, y } = model.getNPCPosPix(cfg_idx);
    const figure = createPlyNpc(
      record.Show,
      Math.floor(x / MAP_CONFIG.cellBlockX),
      Math.floor(y / MAP_CONFIG.cellBlockY),
    );
    figure.plates.showHideTitle(false);
    figure.scale = SCALE;
    figure.clickEnabled = true;
    figure.playAction(null, model.getNpcDir(cfg_idx));
    this.setNpcName(figure, record.Season);
    const champion = { figure, season: record.Season, cfg_idx };
    this.champions.set(key, champion);
    stand(champion);
  }

  /** The season's title over the name, in place of family and partner. */
  setNpcName(figure: AiaPly, season: number): void {
    const name = figure.plates.txtName;
    const nickBox = name?.parent;
    if (!name || !nickBox) return;
    let title = nickBox.getChildByName('layoutTitle');
    if (!title) {
      title = instantiate(name);
      for (const part of ['txtName/follower', 'realmImg']) hide(title.find(part));
      title.name = 'layoutTitle';
      title.active = true;
      title.height = PLATE.height;
      nickBox.addChild(title);
      nickBox.y -= PLATE.drop;
      nickBox.scale = PLATE.scale;
    }
    figure.plates.famName = figure.plates.partName = '';
    figure.plates.userName = figure.roleModel.d.Nick;
    hide(figure.plates.realmImg);
    const text = title.need('txtName');
    const label = text.need('', Label);
    label.string = SYDTM.I.getNpcTitle(season);
    label.fontSize = PLATE.size;
    label.lineHeight = PLATE.size + 4;
    text.color = PLATE.color;
    const outline = text.getComponent(LabelOutline);
    if (outline) {
      outline.color = PLATE.outline;
      outline.width = 2;
    }
    title.setSiblingIndex(name.getSiblingIndex());
  }

  private resetNpcPos(): void {
    for (const champion of this.champions.values()) stand(champion);
  }

  // The role's ways

  /** The floor is there: whoever came through a gate for a champion walks on to him. */
  private onEnterMap(): void {
    if (!SYDTM.I.getSYDTInfo()) SYDTM.I.sendSYDTPlayerInfo();
    this.initMapInfo();
    this.walkOn();
  }

  private walkOn(): void {
    const { curIndex } = SYDTM.I;
    if (curIndex && !this.door) this.moveToByIndex(curIndex);
  }

  /** A gate is open to all. One that was late may be waited for. */
  private onMstEtr(unit: AiaPly): void {
    if (templateOf(unit)?.UnitType !== MONSTER_TYPE.Zoo_NPC) return;
    unit.clickEnabled = true;
    this.walkOn();
  }

  clkNpcEnd(figure: AiaPly): void {
    const kind = templateOf(figure)?.UnitType;
    if (kind === MONSTER_TYPE.Zoo_NPC) {
      this.walkToDoor(figure);
      return;
    }
    this.door = null;
    SYDTM.I.setSYDT_CurIndex(0);
    const champion = [...this.champions.values()].find((each) => each.figure === figure);
    if (kind === MONSTER_TYPE.Goods) E.I.onE(EId.On_SYDT_OPEN_BOX, figure.roleModel.userID, figure);
    else if (champion) this.moveToByIndex(champion.cfg_idx);
  }

  /** To a pedestal; to the gate first when that is on the other floor. */
  moveToByIndex(index: number): void {
    const model = SYDTM.I;
    const wanted = model.getSYDTCfg(index)?.MapId;
    if (wanted === this.floor) {
      model.setSYDT_CurIndex(0);
      this.doMoveToBy(model.getNpcFindCellPos(index), index);
      return;
    }
    model.setSYDT_CurIndex(index);
    const gate = Object.values(Config.I.Cfg_SYDT_Gate).find(
      (row) => row?.TargetMapId === wanted && row?.GateMapId === this.floor,
    );
    const door = gate && monsterOnMap(gate.GateId);
    if (door) this.walkToDoor(door);
  }

  private doMoveToBy(cell: Vec2, index: number): void {
    this.door = null;
    this.aim = { index, cell };
    E.I.onE(EId.On_SET_ROLE_MOVE, cell);
  }

  private walkToDoor(door: AiaPly): void {
    this.aim = null;
    this.door = door;
    const cell = MapMgr.I.approach.getStandCellSerial(door);
    if (cell) E.I.onE(EId.On_SET_ROLE_MOVE, cell);
  }

  /** The role stands: before a gate, or before a champion. */
  MoBaiEnd(): void {
    const { door, aim } = this;
    const here = MapMove.I.roleCellSerial;
    if (door?.isValid && isWithin(door.roleCellSerial, here, GATE_REACH)) {
      this.door = null;
      this.goToOther(door.roleModel.userTemplateID);
    }
    if (!aim) return;
    this.aim = null;
    if (!SYDTM.I.getNowSeason()) MsgToast.ShowWithColor('虚位以待,敬请期待');
    else if (isSameCell(here, aim.cell)) Views.SYDTMain.ShowMobai(SYDTM.I.getSYDTInfoByIndex(aim.index));
  }

  private goToOther(gateId: number): void {
    SYDTN.I.c_C2SGoToOther(gateId);
  }

  /** What the role was after on this floor means nothing on the other. */
  private goToOtherSuc(): void {
    this.door = this.aim = null;
  }

  // Boxes

  clkBoxEnd(id: number, box: AiaPly): void {
    if (this.opening) return;
    if (RoleM.I.d.Shenyu_HallBox >= SYDTM.I.getShenyuCfgValue('ShenYuHallBoxTotal')) {
      MsgToast.ShowWithColor(Config.I.getMsgS(SYConfig.SYDT_MSG_BOX));
      return;
    }
    AiaCfg.I.showEffect(OPENING, box);
    this.opening = TaskQueue.I.setTimeout(() => {
      this.opening = null;
      SYDTN.I.c_C2SCollectBox(id);
    }, OPENING_MS);
  }
}

/** On foot, whatever the player's switches hide of others. */
function createPlyNpc(show: NonNullable<HallChampion['Show']>, cellX: number, cellY: number): AiaPly {
  const { d } = RoleM.I.GetUser(show);
  const figure = AiaMgr.I.figureOf({ ...d, Show_Horse_Skin: 0 });
  figure.addToMap(cellX, cellY);
  return figure;
}

function stand({ figure, cfg_idx }: Champion): void {
  if (!figure.isValid) return;
  const { x, y } = SYDTM.I.getNPCPosPix(cfg_idx);
  figure.position = MapCfg.I.getPosByPix(x, y);
  setDepth(figure);
}

function hide(node: Node | null | undefined): void {
  if (node) node.active = false;
}
