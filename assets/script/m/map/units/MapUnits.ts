import { act, instantiate, Node } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { NPC } from '#m/act/NPC';
import { ClientBattle } from '#m/battle/ClientBattle';
import { ACTION_DIRECT, ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapID, MapType } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import type { MapMgr } from '#m/mgr/MapMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Tool } from '#m/uts/Tool';
import type { S2CMonsterEnterMap, S2CMonsterLeaveMap, S2CMonsterTalk, S2CUpMonsterInfo } from '#types/proto';
import { isOnInstance } from './dressing';
import type { Duel } from './events';
import { dismiss, setDepth } from './Figures';
import { CITY_WAR } from './handOver';
import { type Health, updatedHealth } from './health';
import { giveUnitTouchMode, serverMap } from './touchModes';
import { SECT_PET, sheetKindOf, type UnitLook, unitLook } from './unitLook';

const WITHOUT_CLIENT_MONSTERS: readonly number[] = [MapID.Extrem_1, MapID.Extrem_2, MapID.Extrem_3];
const DEFAULT_HEALTH = { step: 999, steps: 5 };
const COLLECT_Z = 20;
/** Tells an NPC from the players around it. */
const NPC_NAME_COLOR = '#ffd75e';
const SPEECH = { seconds: 4, z: 120, lift: 24, plainHeight: 130 };

/** All on the map that is no player: monsters, NPCs and collectables, the server's and the client's own. */
export class MapUnits {
  isHideBoss = false;

  constructor(private readonly map: MapMgr) {}

  protoMonsterEnterMap(record: S2CMonsterEnterMap, isVM = false): void {
    const { Id, IID, MT, X, Y } = record;
    const look = unitLook(IID, MT);
    if (!look) {
      this.map.complain(`there is no unit template ${IID} of kind ${MT}`);
      return;
    }
    if (!isVM)
      Tool.I.log(`protoMonsterEnterMap:怪物[${Id},${look.Name}]进入地图,模版ID:${IID},${this.map.mapIds},${X},${Y}`);
    const unit = makeUnit(record, look);
    unit.isVM = isVM;
    this.replace(Id, unit);
    unit.addToMap(X, Y);
    setDepth(unit);
    const { theLastCurrentMap, currentMap } = MapData.I;
    const isOrdinaryWorld = (theLastCurrentMap ?? currentMap)?.InstanceType === MapType.Default;
    if (isOrdinaryWorld && AiaCfg.I.setting(STEPB.PBVF)) unit.cleanAndRefuse(true);
    if (isVM && serverMap()?.InstanceType !== MapType.SYFB) ClientBattle.I.initEnemy(unit);
    giveUnitTouchMode(unit);
    if (this.map.isHideAllMap) unit.opacity = 0;
    if (MT !== SECT_PET && this.isHideBoss) unit.showHide(false);
    E.I.onE(EId.On_MonsterEnterMap, unit);
  }

  /** A unit in a simple fight stays until that is over. */
  protoMonsterLeaveMap({ Id }: S2CMonsterLeaveMap, quiet = false): void {
    if (!quiet) Tool.I.log(`protoMonsterLeaveMap:怪物[${Id}]离开地图,${this.map.mapIds}`);
    const unit = this.map.mapAllMonster.get(Id);
    if (!unit) {
      this.map.complain(`${Id}:从未加载过`);
    } else if (unit.roleModel.isSimpleFit) {
      unit.roleModel.isDelayLeave = true;
    } else {
      this.removeUnit(Id);
      E.I.onE(EId.On_MonsterLeaveMap, Id);
    }
  }

  /** Lets those go whose leave the fight has held back. */
  DelayLeaveAction({ tarId, atkId }: Duel): void {
    for (const Id of [tarId, atkId]) {
      const model = this.map.figures.unit(Id)?.roleModel;
      if (!model?.isDelayLeave) continue;
      model.isSimpleFit = false;
      this.protoMonsterLeaveMap({ Id });
    }
  }

  monsterAttrChange(update: S2CUpMonsterInfo): void {
    const unit = this.map.figures.unit(update.Id);
    if (!unit) return;
    if (update.LifeState > 0) {
      unit.hp = null;
      unit.pose.setDeath(null, null, false);
      unit.roleModel.Hp = 0;
      unit.roleModel.Hp1 = 0;
    } else if (unit.hp === 0) {
      setHealth(unit, updatedHealth(unit.roleModel, update));
      unit.pose.resetHealth();
      unit.plates.showHealthBar(showsHealth(unit));
      unit.playAction(ACTION_TYPE.STAND);
    } else if (update.Hp > 0) {
      unit.hp = unit.hp - update.Hp;
      Object.assign(unit.roleModel, updatedHealth(unit.roleModel, update));
    }
    if ((update.IsCollect ?? 0) > 0) {
      const template = Config.I.Cfg_Monster_Data[unit.roleModel.userTemplateID];
      if (!template) return;
      showCollecting(unit, `e/player/${template.Collect}`);
    } else if (update.IsCollect !== null) {
      unit.getChildByName('collect')?.destroy();
    }
    E.I.onE(EId.On_UptMonsterInfo, update);
  }

  /** A unit that a feature puts down. One that the client has made up gets random health and is not touched. */
  addVMToMap(record: S2CMonsterEnterMap, scale = 1, isVM = true): void {
    if (WITHOUT_CLIENT_MONSTERS.includes(MapData.I.currentMap?.MapId ?? 0) || !record.IID) return;
    // It would take the place of the monster that is being fought, whose end asks for the next one anyway.
    if (isVM && MapCfg.I.mapFightNow) return;
    if (isVM) record.MHp = record.Hp = randomHealth();
    this.protoMonsterEnterMap(record, isVM);
    const unit = this.map.figures.unit(record.Id);
    if (!unit) return;
    if (isOnInstance(MapType.SYFB)) unit.scale = scale;
    if (!isVM) return;
    unit.plates.showHealthBar(true);
    unit.clickEnabled = false;
  }

  /** A unit that the client has made up. */
  getVMMonster(id: number): AiaPly | null {
    const unit = this.map.figures.unit(id);
    return unit?.isVM ? unit : null;
  }

  /** After a field fight the monster has gone already. */
  delVMFmMap(Id: number): void {
    if (!this.map.mapAllMonster.has(Id)) return;
    const wasMet = this.map.mapAllMonster.get(Id) === ClientBattle.I.enemy;
    this.protoMonsterLeaveMap({ Id }, true);
    if (wasMet && !ClientBattle.I.enemy?.isValid) ClientBattle.I.delFromMap();
  }

  /** Takes the field monsters away, to make room for new ones. */
  cleanYWMonsters(): void {
    ClientBattle.I.delFromMap();
    for (const [id, unit] of this.map.mapAllMonster) if (unit.isVM) this.delVMFmMap(id);
  }

  /** Hides or shows every unit but the pets of the own pasture. */
  hideBoss(hidden: boolean): void {
    this.isHideBoss = hidden;
    for (const unit of this.map.mapAllMonster.values())
      if (unit.isValid && unit.MT !== SECT_PET) unit.showHide(!hidden);
  }

  speak({ Id, Text }: S2CMonsterTalk): void {
    const unit = this.map.figures.unit(Id);
    if (!unit) return;
    ResMgr.I.getPrefab(
      'p/m/player/speech',
      (prefab) => {
        const bubble = instantiate(prefab);
        const label = bubble.find('Label')?.$Label;
        if (label) label.string = Text;
        bubble.y = (unit.plates.healthBar?.node.y ?? SPEECH.plainHeight) + SPEECH.lift;
        unit.getChildByName('speech')?.destroy();
        unit.addChild(bubble, SPEECH.z, 'speech');
        bubble.runAction(act.sequence(act.wait(SPEECH.seconds), act.fadeOut(0.3), act.destroySelf()));
      },
      unit,
    );
  }

  removeUnit(id: number): void {
    const unit = this.map.figures.unit(id);
    this.map.mapAllMonster.delete(id);
    // A follower is only on loan to the table.
    if (!unit || unit.followerFarther) return;
    this.map.players.dropFightButtonOf(unit);
    dismiss(unit);
  }

  /** After a reconnect the server sends its units again. */
  private replace(id: number, unit: AiaPly): void {
    const old = this.map.figures.unit(id);
    if (old && isOnInstance(CITY_WAR)) {
      unit.roleModel.isSimpleFit = old.roleModel.isSimpleFit;
      if (old.roleModel.isSimpleFit) unit.marks.showNewFightNow();
      this.DelayLeaveAction({ tarId: id, atkId: 0 });
    }
    this.removeUnit(id);
    this.map.mapAllMonster.set(id, unit);
  }
}

function makeUnit(record: S2CMonsterEnterMap, look: UnitLook): AiaPly {
  const facing = record.Fx || ACTION_DIRECT.RIGHT_DOWN;
  const unit = new NPC(look.AnimId, sheetKindOf(look), facing, ACTION_TYPE.STAND, false);
  if (look.MustRide === 1) unit.outfit.initAnimaData({ horseResID: AiaCfg.I.vmHorseNum });
  const model = new RoleM();
  model.setUserID(record.Id);
  model.userTemplateID = record.IID;
  if (look.ShowName) model.d.Nick = look.Name;
  unit.setRoleModel(model);
  setHealth(unit, record);
  unit.MT = record.MT;
  unit.unitType = look.UnitType;
  unit.hidePart = true;
  unit.scale = look.Scale ? look.Scale / 100 : MapCfg.I.SCALE;
  unit.plates.userName = model.d.Nick;
  if (look.UnitType === MONSTER_TYPE.NPC) unit.plates.setNameColor(NPC_NAME_COLOR);
  unit.plates.setHPHight(look.Hight);
  unit.plates.showHealthBar(showsHealth(unit));
  return unit;
}

function setHealth(unit: AiaPly, { Hp, MHp, Hp1, MHp1 }: Health): void {
  const model = Object.assign(unit.roleModel, { Hp, MHp, Hp1, MHp1 });
  model.d.Hp = MHp;
  model.d.NowHp = Hp;
  unit.setRoleModel(model);
}

function showsHealth({ unitType, roleModel }: AiaPly): boolean {
  return roleModel.MHp > 0 && (unitType === MONSTER_TYPE.Monster || unitType === MONSTER_TYPE.Soul_MONSTER);
}

function randomHealth(): number {
  const { monsterMin, monsterMax } = MapData.I;
  if (monsterMin) return monsterMin + Math.ceil(Math.random() * monsterMax);
  return DEFAULT_HEALTH.step * (Math.ceil(Math.random() * DEFAULT_HEALTH.steps) || 1);
}

function showCollecting(unit: AiaPly, sheet: string): void {
  if (unit.getChildByName('collect')) return;
  const holder = new Node('collect');
  unit.addChild(holder, COLLECT_Z);
  AiaCfg.I.showEffect(sheet, holder, 'loop');
}
