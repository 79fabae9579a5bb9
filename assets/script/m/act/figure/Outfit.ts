import { isValid } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import type { ResId } from '../AiaBse';
import { AiaCom } from '../AiaCom';
import type { AiaPly } from '../AiaPly';
import { isMirrored, mirror, mounted, onFoot } from '../poses';
import { KingWing } from './KingWing';
import { ORDER, PART_NAMES, type PartName, type WornName } from './layers';

/** 0 or nothing takes the part off. */
export type PartId = number | null | undefined;

export interface Gear {
  weaponResID?: PartId;
  horseResID?: PartId;
  circleResID?: PartId;
  wingResID?: PartId;
}

const { STAND } = ACTION_TYPE;
const { SHOW, RIGHT_DOWN } = ACTION_DIRECT;
const BEAST_SECONDS = 8;
/** Of fairy-like parts and the soul above the ground. Panels show a figure larger. */
const FLOATING = { fairy: 70, soul: 50, inPanel: 1.7 };
const FLOATERS = { fairy: ACTION_RES_TYPE.FAIRY, wingMan: ACTION_RES_TYPE.WINGMAN, trump: ACTION_RES_TYPE.TRUMP };

/** The switch that hides a part of other players, beside `PBOP`, which hides them all. */
const HIDDEN_BY: Partial<Record<PartName, STEPB>> = {
  wing: STEPB.PBWING,
  kingWing: STEPB.PBWING,
  taoism: STEPB.PBWING,
  trump: STEPB.PBFB,
  wingMan: STEPB.PBFB,
  circle: STEPB.PBFZ,
  awaken: STEPB.PBOP,
  soul: STEPB.PBOP,
};
/** The flag of the client switches without which a part does not show, on the own figure either. */
const SHOWN_BY: Partial<Record<PartName, Extract<keyof MapCfg, `settingIsShow${string}`>>> = {
  wing: 'settingIsShowWing',
  kingWing: 'settingIsShowWing',
  circle: 'settingIsShowCricle',
  fairy: 'settingIsShowFairy',
  wingMan: 'settingIsShowFairy',
  soul: 'settingIsShowMonsterSoul',
};
/** What a refused figure goes without. Its wings have a switch of their own. */
const REFUSED_WITH_FIGURE: readonly PartName[] = ['role', 'weapon', 'horse', 'horseHead', 'circle', 'soul'];

/** The body of a figure and all that it wears. A part exists only while it is worn. */
export class Outfit {
  role!: AiaCom;
  weapon: AiaCom | null = null;
  horse: AiaCom | null = null;
  horseHead: AiaCom | null = null;
  wing: AiaCom | null = null;
  circle: AiaCom | null = null;
  trump: AiaCom | null = null;
  soul: AiaCom | null = null;
  fairy: AiaCom | null = null;
  wingMan: AiaCom | null = null;
  taoism: AiaCom | null = null;
  kingWing: AiaCom | null = null;
  awaken: AiaCom | null = null;
  marssoul: AiaCom | null = null;
  childFlash: AiaCom | null = null;
  beast: AiaCom | null = null;
  dragon: AiaCom | null = null;
  /** The parts that take the figure's action and facing. */
  animaArray: AiaCom[] = [];
  isRide = false;
  /** Where the fairy-like parts and the soul float, on the map and in the show pose. */
  fairyY = FLOATING.fairy;
  fairyShowY = FLOATING.fairy * FLOATING.inPanel;
  soulY = FLOATING.soul;
  soulShowY = FLOATING.soul * FLOATING.inPanel;

  private readonly kingWings: KingWing;

  constructor(private readonly figure: AiaPly) {
    this.kingWings = new KingWing(figure, this);
  }

  /** Makes the body, or turns the one that is there into another. */
  initAiaCom(resourceID: ResId, resourceType: ACTION_RES_TYPE, direct: number, action: ACTION_TYPE): void {
    if (isValid(this.role)) {
      this.role.reset(resourceID, resourceType, direct, action);
      return;
    }
    this.role = this.makePart('role', resourceID, resourceType, direct, action);
    this.role.name = 'RealRole';
    this.animaArray = [this.role, ...this.animaArray.filter((part) => part.isValid)];
  }

  /** Puts on weapon, mount, circle and wings, and takes off those that the record lacks. */
  initAnimaData({ weaponResID, horseResID, circleResID, wingResID }: Gear): void {
    const { role, figure } = this;
    const { pose } = figure;
    this.isRide = Boolean(horseResID);
    if (String(this.horseHead?.resourceID) !== String(horseResID)) this.takeOff('horseHead');
    const doing = figure.rides ? mounted(role.resourceAction) : onFoot(role.resourceAction);
    const action = pose.isShowStatus ? STAND : doing;
    const direct = pose.isShowStatus ? pose.showFacing : role.resourceDirect;
    const gear = [
      ['weapon', weaponResID, ACTION_RES_TYPE.WEAPON, direct, action],
      ['horse', horseResID, ACTION_RES_TYPE.HORSE, direct, mounted(action)],
      ['wing', wingResID, ACTION_RES_TYPE.WING, direct, action],
      ['circle', circleResID, ACTION_RES_TYPE.CRICLE, pose.circleFacing, STAND],
    ] as const;
    for (const [name, id, kind, facing, doing] of gear) {
      const part = id ? this.wear(name, id, kind, facing, doing) : this.takeOff(name);
      if (part && !this.animaArray.includes(part)) this.animaArray.push(part);
    }
    if (this.wing && this.showANow) this.wing.active = false;
    if (pose.isShowStatus) {
      pose.poseParts(action, direct);
      pose.refreshLayer();
    } else {
      figure.playAction(action === role.resourceAction ? null : action);
    }
  }

  set fairyResID(id: PartId) {
    this.wearFloater('fairy', id);
  }

  set wingManResID(id: PartId) {
    this.wearFloater('wingMan', id);
  }

  set trumpResID(id: PartId) {
    this.wearFloater('trump', id);
  }

  /** A soul that is shown stays when the id is 0. */
  set soulResID(id: PartId) {
    if (!id || id < 1) return;
    const isNew = !this.soul;
    const soul = this.wear('soul', id, ACTION_RES_TYPE.SOUL, this.role.resourceDirect, STAND);
    if (isNew) soul.setPosition(this.role.resourceType === ACTION_RES_TYPE.ROLE ? 0 : -AiaCfg.I.SOUL_X, this.soulY);
    this.figure.pose.refreshLayer();
  }

  set taoismID(id: PartId) {
    if (!this.hasSkinSuit()) this.wearAura('taoism', id, ACTION_RES_TYPE.TAOISM);
  }

  set awakenID(id: PartId) {
    if (!this.hasSkinSuit()) this.wearAura('awaken', id, ACTION_RES_TYPE.AWAKEN);
  }

  set marssoulID(id: PartId) {
    this.wearAura('marssoul', id, ACTION_RES_TYPE.MARSSOUL);
  }

  set childFlashID(id: PartId) {
    this.wearAura('childFlash', id, ACTION_RES_TYPE.CHILDFLASH, RIGHT_DOWN);
  }

  /** The beast shows up, plays once and vanishes, every eight seconds. */
  set beastID(id: PartId) {
    if (id && this.beast?.resourceID === id) return;
    const { timers } = this.figure;
    timers.cancel('beast');
    if (!id) {
      this.takeOff('beast');
      return;
    }
    const beast = this.wear('beast', id, ACTION_RES_TYPE.BEAST, RIGHT_DOWN, STAND);
    const appear = () => {
      beast.active = true;
      beast.replay('once', () => {
        beast.active = false;
      });
      mirror(beast, isMirrored(this.role.resourceDirect));
    };
    appear();
    timers.every('beast', BEAST_SECONDS, appear);
  }

  set dragonID(id: PartId) {
    const { resourceDirect, resourceAction } = this.role;
    if (id) this.wear('dragon', id, ACTION_RES_TYPE.DRAGON, resourceDirect, onFoot(resourceAction));
    else this.takeOff('dragon');
    this.figure.pose.refreshLayer();
  }

  set kingWingResID(id: PartId) {
    if (!this.hasSkinSuit()) this.kingWings.wear(id ?? 0);
  }

  /** The king wing is in its visible phase. */
  get showANow(): boolean {
    return this.kingWings.showANow;
  }

  /** A suit hides the king's robe and wing. So does the lack of a role model, which alone could tell. */
  hasSkinSuit(): boolean {
    const model = this.figure._roleModel;
    const worn = !model || model.d.Show_Role_Skin_Suit > 0;
    if (this.taoism) this.taoism.active = !worn;
    if (worn) this.kingWings.giveWay();
    return worn;
  }

  setFairyLeft(): void {
    for (const part of [this.trump, this.fairy, this.wingMan]) {
      if (!part) continue;
      part.stopAllActions();
      part.x = -AiaCfg.I.FAIRY_X;
      mirror(part, false);
    }
  }

  setZhujia(id: PartId): void {
    this.role.setZhujia(id ?? 0);
  }

  setHeroSknExt(...form: Parameters<AiaCom['setHeroSknExt']>): void {
    this.role.setHeroSknExt(...form);
  }

  setAnimaArray(visible: boolean): void {
    for (const part of this.animaArray) part.active = visible;
  }

  /** The playing speed of all parts, from their next action on. */
  setFPSRate(rate: number): void {
    for (const name of PART_NAMES) this[name]?.changeSpeed(rate);
  }

  release(destroyToo: boolean): void {
    for (const name of PART_NAMES) this[name]?.release(destroyToo);
    for (const part of this.animaArray.splice(0)) part.destroy();
  }

  /** The one place that decides which parts are refused, so that no rule undoes another. */
  applySwitches(): void {
    for (const name of PART_NAMES) {
      const part = this[name];
      if (part) part.cleanAndRefuse = this.refuses(name);
    }
  }

  /** Makes the part, or turns the one that is worn into another. */
  wear(name: WornName, id: ResId, kind: ACTION_RES_TYPE, direct: number, action: ACTION_TYPE): AiaCom {
    const worn = this[name];
    if (!isValid(worn)) {
      const part = this.makePart(name, id, kind, direct, action);
      this[name] = part;
      return part;
    }
    if (String(worn.resourceID) !== String(id)) {
      worn.active = true;
      worn.reset(id, kind, direct, action);
    }
    return worn;
  }

  takeOff(name: WornName): void {
    const part = this[name];
    if (!part) return;
    part.destroy();
    this[name] = null;
    this.animaArray = this.animaArray.filter((other) => other !== part);
  }

  private makePart(name: PartName, id: ResId, kind: ACTION_RES_TYPE, direct: number, action: ACTION_TYPE): AiaCom {
    const { figure } = this;
    const speed = this.role?.frameSetRate;
    const part = new AiaCom(id, kind, direct, action, 'loop', null, null, figure.isFightAnima, speed);
    part.cleanAndRefuse = this.refuses(name);
    if (name === 'beast' || name === 'dragon') figure.addChild(part, ORDER.body, name);
    else figure.body.addChild(part, 0, name);
    return part;
  }

  private wearFloater(name: keyof typeof FLOATERS, id: PartId): void {
    const worn = this[name];
    if (!id || id < 1) {
      if (worn) worn.active = false;
      return;
    }
    const { pose } = this.figure;
    const { resourceDirect } = this.role;
    const direct = name === 'trump' ? RIGHT_DOWN : resourceDirect;
    const part = this.wear(name, id, FLOATERS[name], direct, STAND);
    part.playAction(null, direct);
    part.stopAllActions();
    part.setPosition(pose.backSide, pose.isShowStatus ? this.fairyShowY : this.fairyY);
    mirror(part, isMirrored(resourceDirect));
    part.active = true;
    pose.refreshLayer();
  }

  private wearAura(
    name: 'taoism' | 'awaken' | 'marssoul' | 'childFlash',
    id: PartId,
    kind: ACTION_RES_TYPE,
    direct = this.role.resourceDirect,
  ): void {
    const { pose } = this.figure;
    if (id) this.wear(name, id, kind, pose.isShowStatus ? SHOW : direct, STAND);
    else this.takeOff(name);
    pose.refreshLayer();
  }

  private refuses(name: PartName): boolean {
    const { figure } = this;
    if (figure.isRefused && REFUSED_WITH_FIGURE.includes(name)) return true;
    const isPetCircle = name === 'circle' && this.role.resourceType === ACTION_RES_TYPE.PET;
    const flag = isPetCircle ? 'settingIsShowPetCricle' : SHOWN_BY[name];
    if (flag && !MapCfg.I[flag] && figure.obeysFlags) return true;
    const id = HIDDEN_BY[name];
    return id !== undefined && (AiaCfg.I.setting(STEPB.PBOP) || AiaCfg.I.setting(id)) && figure.obeysSwitches;
  }
}
