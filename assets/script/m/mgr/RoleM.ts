import { Config } from '#m/cfg/Config';
import { AudEng } from '#m/mgr/AudEng';
import { RoleCollections } from '#m/mgr/RoleCollections';
import { type AttrLists, type AttrName, type RoleAttrs, RoleMD, readAttrLists } from '#m/mgr/RoleMD';
import { AVATAR_ATTRS, BASE_ATTRS, SKIN_ATTRS } from '#m/mgr/roleAttrGroups';
import { E } from '#m/net/E';
import { EId, type EventId, keyed } from '#m/net/EId';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { getB, getL, getR } from '#m/uts/packedNumbers';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';

export enum Sex {
  Male = 1,
  Female = 2,
}

const SOUND_OFF = 2;
/** Some platforms take a volume of 0 for "not set". */
const MUTED = 0.001;

/** A player's role: `RoleM.I` is the own one, which raises the change events; `GetUser` makes those of others. */
export class RoleM extends RoleCollections {
  static get I(): RoleM {
    return single(RoleM);
  }

  d = new RoleMD();
  userID = 0;
  userTemplateID = 0;
  /** A fight is shown. */
  isFighting = false;
  /** A fight request is running. */
  isRealFighting = false;
  isSimpleFit = false;
  isDelayLeave = false;
  // Three pairs of maximum and current health.
  MHp = 0;
  Hp = 0;
  MHp1 = 0;
  Hp1 = 0;
  MH2 = 0;
  H2 = 0;
  _MedalInfo: ItemCount[] = [];
  firstMsg = true;

  /** Applies an attribute update. Every listener already sees the whole new `d`. */
  setUserInfo(update: AttrLists): void {
    const before = new RoleMD(this.d);
    const changed = readAttrLists(update);
    const names = Object.keys(changed) as AttrName[];
    const first = this.firstMsg;
    this.firstMsg = false;
    changed.UserId = update.UserId || changed.UserId || this.userID;
    Object.assign(this.d, changed);
    this.userID = changed.UserId;

    // In the first update even a 0 is news.
    const differs = (name: AttrName) => name in changed && (first || changed[name] !== before[name]);
    for (const name of names) E.I.onE(keyed(EId.On_RoleAttr_One, name), changed[name], before[name]);
    this.RouteRoleAttr(changed, before, differs);
    E.I.onE(EId.On_RoleAttr_Change, changed);
    E.I.onE(EId.On_RoleAttr_Change1, before);
    if (first) E.I.onE(EId.On_RoleAttr_Init);
    if (differs('ClientSwitch')) AudEng.I.setSwitch(this.d.ClientSwitch);
  }

  /** The event that is raised whenever an update carries this attribute. */
  getAttrEId<Name extends AttrName>(name: Name) {
    return keyed(EId.On_RoleAttr_One, name) as string as EventId<[value: RoleAttrs[Name], before: RoleAttrs[Name]]>;
  }

  /** The role model of another player. Raises nothing. */
  GetUser(player: AttrLists): RoleM {
    const model = new RoleM();
    Object.assign(model.d, readAttrLists(player));
    model.setUserID(player.UserId || model.d.UserId);
    return model;
  }

  setUserID(id: number): void {
    this.userID = id;
    this.d.UserId = id;
  }

  /** A copy to dress differently for a preview. */
  deepClone(record: RoleAttrs = this.d): RoleMD {
    return new RoleMD(record);
  }

  /** The level that is shown, and that level limits ask for. */
  getLevel(): number {
    return getL(this.d.Level);
  }

  getSLevel(): number {
    return this.getLevel();
  }

  getReborn(): number {
    return getR(this.d.Level);
  }

  getBreak(): number {
    return getB(this.d.Level);
  }

  getSex(): Sex {
    return Config.I.getJobInfoById(this.d.RoleId)?.Sex || (this.d.Sex ? Sex.Male : Sex.Female);
  }

  getNick(): string {
    return this.d.Nick;
  }

  /** The name with its server in front. */
  getAreaNick2(): string {
    return WorldStrFormat(this.d.WorldName) + this.d.Nick;
  }

  getSkinAttrList(): readonly AttrName[] {
    return SKIN_ATTRS;
  }

  getBaseAttrList(): readonly AttrName[] {
    return BASE_ATTRS;
  }

  private RouteRoleAttr(changed: Partial<RoleAttrs>, before: RoleAttrs, differs: (name: AttrName) => boolean): void {
    const bus = E.I;
    if (AVATAR_ATTRS.some((name) => name in changed)) bus.onE(EId.On_Avatar_Update);
    if ('Exp' in changed) bus.onE(EId.On_Role_Exp_Change);
    if (differs('Level')) bus.onE(EId.On_Role_LevelUp, before);
    if ('SheZhi_Sound' in changed) {
      const volume = (percent: number) => (this.d.SheZhi_Sound === SOUND_OFF ? MUTED : percent / 100);
      bus.onE(EId.On_BGMusic_Change, volume(this.d.SheZhi_BeiJingYinYue));
      bus.onE(EId.On_EffectMusic_Change, volume(this.d.SheZhi_YinXiao));
    }
    if (differs('Medal')) {
      this._MedalInfo = String2Items(this.d.Medal);
      bus.onE(EId.On_Role_Medal_Change);
    }
    if (differs('MedalGetPrize')) bus.onE(EId.On_Role_Medal_Change);
    if (differs('Cup')) bus.onE(EId.On_Role_Cup_Change);
    if (differs('CurrStage')) bus.onE(EId.On_Role_CurrStage_Change);
    if (differs('StageDrawTimes')) bus.onE(EId.On_Role_StageDrawTimes_Change);
    if (differs('AutoStage')) bus.onE(EId.On_Role_AutoStage_Change);
    if (changed.FightValue) bus.onE(EId.On_Role_FightValue, changed.FightValue);
  }
}
