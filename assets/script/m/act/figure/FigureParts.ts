import { isValid } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import type { ResId } from '../AiaBse';
import type { AiaCom } from '../AiaCom';
import { isMirrored, isRunning, mirror, mounted, onFoot } from '../poses';
import { FigurePose } from './FigurePose';

/** 0 or nothing takes the part off. */
export type PartId = number | null | undefined;

export interface Gear {
  weaponResID?: PartId;
  horseResID?: PartId;
  circleResID?: PartId;
  wingResID?: PartId;
}

const { STAND, SHOWA } = ACTION_TYPE;
const { SHOW, RIGHT_DOWN } = ACTION_DIRECT;
const RETARGET_SECONDS = 0.2;
const BEAST_SECONDS = 8;
const CLOTHES_ONLY_SUIT = 2;
/** Of fairy-like parts and the soul above the ground. Panels show a figure larger. */
const FLOATING = { fairy: 70, soul: 50, inPanel: 1.7 };
const FLOATERS = { fairy: ACTION_RES_TYPE.FAIRY, wingMan: ACTION_RES_TYPE.WINGMAN, trump: ACTION_RES_TYPE.TRUMP };

/** The layer of `AiaPly` that puts parts on and takes them off. A part exists only while it is worn. */
export abstract class FigureParts extends FigurePose {
  mKingWingResID = 0;
  /** The king wing is in its visible phase. */
  showANow = false;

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

  /** All bodies carry their floating parts at one height. */
  offsetRole(_resourceID: ResId): void {
    this.fairyY = FLOATING.fairy;
    this.fairyShowY = FLOATING.fairy * FLOATING.inPanel;
    this.soulY = FLOATING.soul;
    this.soulShowY = FLOATING.soul * FLOATING.inPanel;
  }

  /** Changes the body a moment later, so that several quick changes end in one load. */
  refreshAnima(
    resourceID: ResId,
    resourceType: ACTION_RES_TYPE,
    direct: number | null = null,
    action: ACTION_TYPE | null = null,
  ): void {
    this.isUsed = true;
    this.offsetRole(resourceID);
    this.timers.after('retarget', RETARGET_SECONDS, () => {
      this.role.reset(resourceID, resourceType, direct, action);
      this.applySwitches();
      this.refreshLayer();
    });
    const suit = Config.I.Cfg_SkinSuit_Data[this.roleModel.d.Show_Role_Skin_Suit];
    const { role } = this;
    if (suit && suit.Type !== CLOTHES_ONLY_SUIT && !isRunning(role.resourceAction)) role.playAction(STAND);
    role.opacity = 255;
  }

  /** Puts on weapon, mount, circle and wings, and takes off those that the record lacks. */
  initAnimaData({ weaponResID, horseResID, circleResID, wingResID }: Gear): void {
    const { role } = this;
    this.isRide = Boolean(horseResID);
    if (String(this.horseHead?.resourceID) !== String(horseResID)) this.takeOff('horseHead');
    const doing = this.rides ? mounted(role.resourceAction) : onFoot(role.resourceAction);
    const action = this.isShowStatus ? STAND : doing;
    const direct = this.isShowStatus ? this.showFacing : role.resourceDirect;
    const gear = [
      ['weapon', weaponResID, ACTION_RES_TYPE.WEAPON, direct, action],
      ['horse', horseResID, ACTION_RES_TYPE.HORSE, direct, mounted(action)],
      ['wing', wingResID, ACTION_RES_TYPE.WING, direct, action],
      ['circle', circleResID, ACTION_RES_TYPE.CRICLE, this.circleFacing, STAND],
    ] as const;
    for (const [name, id, kind, facing, doing] of gear) {
      const part = id ? this.wear(name, id, kind, facing, doing) : this.takeOff(name);
      if (part && !this.animaArray.includes(part)) this.animaArray.push(part);
    }
    if (this.isShowStatus) {
      this.poseParts(action, direct);
      this.refreshLayer();
    } else {
      this.playAction(action === role.resourceAction ? null : action);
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
    this.refreshLayer();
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
    this.timers.cancel('beast');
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
    this.timers.every('beast', BEAST_SECONDS, appear);
  }

  set dragonID(id: PartId) {
    const { resourceDirect, resourceAction } = this.role;
    if (id) this.wear('dragon', id, ACTION_RES_TYPE.DRAGON, resourceDirect, onFoot(resourceAction));
    else this.takeOff('dragon');
    this.refreshLayer();
  }

  set kingWingResID(id: PartId) {
    if (this.hasSkinSuit() || (this.kingWing && id === this.mKingWingResID)) return;
    this.cleanInv();
    this.mKingWingResID = id ?? 0;
    this.hideKingWingStatus(false);
    this.showKingWing();
  }

  /** Seconds for which the king wing shows, and for which it then stays away. */
  get playTime(): number {
    return Config.I.Cfg_KingSuitConfig_D.KingWingLastTime;
  }

  get delayTime(): number {
    return Config.I.Cfg_KingSuitConfig_D.KingWingSwitchTime;
  }

  showKingWing(): void {
    if (!this.isValid || !this.mKingWingResID || this.showANow || this.hasSkinSuit()) return;
    if (this.kingWing && !this.kingWing.isValid && this.kingWing.parent) {
      console.warn('The king wing has been destroyed under its figure.');
      return;
    }
    const { role } = this;
    const wing = this.wear('kingWing', this.mKingWingResID, ACTION_RES_TYPE.WING, role.resourceDirect, STAND);
    const followBody = () => wing.playAction(this.role.resourceAction, this.role.resourceDirect);
    this.hideKingWingStatus(true);
    if (role.resourceDirect === SHOW) wing.playAction(SHOWA, SHOW, 'once', followBody);
    else followBody();
    this.refreshLayer();
    this.cleanInv();
    if (this.playTime > 0) this.timers.after('kingWing', this.playTime, () => this.hideKingWing());
  }

  /** Ends a show; the next comes after `delayTime`. */
  hideKingWing(): void {
    this.hideKingWingStatus(false);
    this.timers.after('kingWing', this.delayTime, () => this.showKingWing());
  }

  /** Starts or ends the visible phase, in which the king wing takes the place of the ordinary one. */
  hideKingWingStatus(on: boolean): void {
    this.showANow = on;
    if (this.kingWing) this.kingWing.active = on;
    if (this.wing) this.wing.active = !on;
  }

  cleanInv(): void {
    this.timers.cancel('kingWing');
  }

  /** A suit hides the king's robe and wing. So does the lack of a role model, which alone could tell. */
  hasSkinSuit(): boolean {
    const worn = !this._roleModel || this._roleModel.d.Show_Role_Skin_Suit > 0;
    if (this.taoism) this.taoism.active = !worn;
    if (worn && this.mKingWingResID) {
      this.cleanInv();
      this.hideKingWingStatus(false);
      this.mKingWingResID = 0;
    }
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

  private wearFloater(name: keyof typeof FLOATERS, id: PartId): void {
    const worn = this[name];
    if (!id || id < 1) {
      if (worn) worn.active = false;
      return;
    }
    const { resourceDirect } = this.role;
    const direct = name === 'trump' ? RIGHT_DOWN : resourceDirect;
    const part = this.wear(name, id, FLOATERS[name], direct, STAND);
    part.playAction(null, direct);
    part.stopAllActions();
    part.setPosition(this.backSide, this.isShowStatus ? this.fairyShowY : this.fairyY);
    mirror(part, isMirrored(resourceDirect));
    part.active = true;
    this.refreshLayer();
  }

  private wearAura(
    name: 'taoism' | 'awaken' | 'marssoul' | 'childFlash',
    id: PartId,
    kind: ACTION_RES_TYPE,
    direct = this.role.resourceDirect,
  ): void {
    if (id) this.wear(name, id, kind, this.isShowStatus ? SHOW : direct, STAND);
    else this.takeOff(name);
    this.refreshLayer();
  }
}
