import type { Node, Sprite } from '#engine';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config, type Keyed, type Row } from '#m/cfg/Config';
import { indexRows } from '#m/cfg/table';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { numbersOf } from '#m/uts/itemTexts';
import { gSkinR, gtSkId } from '#m/uts/pictures';
import { single } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { skinList } from '#s/m/grade/gradeSkins';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import { capFromSkins, capSkins, pillInfo, poolInfo } from '#s/m/grade/pills';
import type { PillInfo, PoolInfo } from '#s/m/grade/records';
import { Msg, type SkinSuitBonus } from '#types/proto';
import { EXTENSION_KINDS } from './extensionKinds';
import * as extensions from './extensions';
import { SkinFn } from './ids';
import { SPIRIT_PILL } from './kinds';
import { isHeld, SInfo } from './SInfo';
import {
  attrOf,
  pillsPerStar,
  roleSkinAttr,
  roleSkinFightValue,
  skinSort,
  skinsOfType,
  starFactor,
  topRoleStar,
} from './skinRows';
import * as skills from './skinSkills';
import { upStarEvt } from './starRow';
import * as suits from './suits';

const STAR_SLOTS = 5;
const WINNER = { scale: 1.3, y: 10 };
/** The level nodes of the transform page lie on an oval, clockwise from its top. */
const NODE_OVAL = { x: 250, y: 190 };
/** The pictures of the transform page: ground, selection and level node. */
const TRANSFORM_PICTURES: Keyed<string[]> = {
  [FuncType.ZorvanSkin1]: ['bg_jin', 'img_wushengdi', 'img_jiedian_jin'],
  [FuncType.ZorvanSkin2]: ['bg_mu', 'di_mu', 'img_jiedian_mu'],
  [FuncType.ZorvanSkin3]: ['bg_shui', 'di_shui', 'img_jiedian_shui'],
  [FuncType.ZorvanSkin4]: ['bg_huo', 'di_huo', 'img_jiedian_huo'],
  [FuncType.ZorvanSkin5]: ['bg_tu', 'di_ditai', 'img_tu'],
};

const transformPicture = (type: number, at: number) =>
  `i/m/role/huanShen/${(TRANSFORM_PICTURES[type] ?? TRANSFORM_PICTURES[FuncType.ZorvanSkin1])?.[at]}`;

/** Role skins, suits and the extension lines of partner skins, read from the role, the bag and the tables at each call. */
export class SkinM {
  static get I(): SkinM {
    return single(SkinM);
  }

  readonly skinSort = skinSort;
  readonly upStarEvt = upStarEvt;
  readonly gSMax = topRoleStar;
  /** The whole multiplier; the grade model's is the fraction that is added to 1. */
  readonly gLvAdd = starFactor;

  gSkinCfg(skinId: number) {
    return Config.I.Cfg_Skin_Data[skinId];
  }

  /** Picks from "man's id|woman's id" for a job, by default for the own role. */
  gtSkId(ids: number | string, roleId = 0): string {
    return gtSkId(ids, Config.I.getJobInfoById(roleId)?.Sex);
  }

  /** Shows the badge of a skin quality. */
  XYS(quality: number, sprite: Sprite): void {
    setSprite(sprite, gSkinR(quality));
  }

  // Role skins

  /** `force` admits a skin that has no unlock item. */
  gSInfo(skinId: number, force = false): SInfo | undefined {
    const row = this.gSkinCfg(skinId);
    if (!row || !(row.UnlockItem || force)) return undefined;
    return this.gSInfoRaw(row, RoleM.I.gSkin(skinId), isHeld(row.UnlockItem), Config.I.GetCfgItem(row.UnlockItem));
  }

  gSInfoRaw(
    row: Row<'Cfg_Skin_Data'>,
    owned: { L: number } | null | undefined,
    held: boolean,
    item?: Row<'Cfg_Item_Data'>,
  ): SInfo {
    const info = new SInfo(row, owned, held, item);
    if (owned) info.a = attrOf(row, owned.L);
    info.fv = info.a.fightValue;
    info.isCur = RoleM.I.d.Show_Role_Skin === row.Id;
    info.isMax = info.act && info.s >= topRoleStar();
    return info;
  }

  /** A part of an `HD` suit, which has no stars to rise by. */
  gZInfo(skinId: number): SInfo | undefined {
    const info = this.gSInfo(skinId, true);
    const a = AttrModel.GetAttribute(this.gSkinCfg(skinId)?.AttrId ?? 0);
    return info && Object.assign(info, { a, fv: a.fightValue, cUp: false, FieldId: 0 });
  }

  /** The list of the skin page; `byChance` puts first what can be activated or raised. */
  gList(byChance = false): SInfo[] {
    const list = skinsOfType(SkinFn.fashion).flatMap(({ Id, IsShow }) => {
      const info = this.gSInfo(Id);
      return info?.FieldId && (IsShow === 1 || info.act || info.cAct) ? info : [];
    });
    const score = ({ cAct, cUp, act, q }: SInfo) =>
      10_000 * Number(cAct) + 1000 * Number(cUp) + 100 * Number(act) + 10 * q;
    return byChance ? list.sort((a, b) => score(b) - score(a)) : skinSort(list);
  }

  listToMapInFieldId(skins: readonly SInfo[]): Keyed<SInfo[]> {
    return indexRows(skins, {}, 'FieldId>');
  }

  /** The skin to select first. */
  getFSkinD(skins: readonly SInfo[], wantedId = 0): SInfo | undefined {
    const score = ({ cAct, cUp, isCur, s, goldCInfo }: SInfo) =>
      1000 * Number(cAct) + 100 * Number(cUp) + 10 * Number(isCur) + Number(s > 0 && goldCInfo?.Status === 0);
    return skins.find(({ id }) => id === wantedId) ?? skins.toSorted((a, b) => score(b) - score(a)).at(0);
  }

  /** The slots of a role skin's star row. */
  gSCLev(): number {
    return STAR_SLOTS;
  }

  readonly gSDrug = pillsPerStar;

  /** The item of which a star costs one, and how many are held. */
  gUItem(skinId: number): { id: number; num: number } {
    const id = this.gSkinCfg(skinId)?.UnlockItem ?? 0;
    return { id, num: BagM.I.getNumByIId(id) };
  }

  /** Spirit refining (炼神). */
  gLSPgs(): [eaten: number, cap: number] {
    return [RoleM.I.d.SkinSpirit, capFromSkins(SkinFn.fashion)];
  }

  gLSInfo(): PillInfo {
    return pillInfo(SPIRIT_PILL, RoleM.I.d.SkinSpirit, capSkins(SkinFn.fashion));
  }

  /** Soul infusion (注灵). */
  gZLInfo(): PoolInfo {
    const { SkinReikiLev: lv, SkinReikiExp: exp } = RoleM.I.d;
    const { SoulPill = 0, SoulPillAdd = 0 } = Config.I.Cfg_GradePill_Data[SkinFn.fashion] ?? {};
    return poolInfo(Config.I.Cfg_GradeSoul_Data, { lv, exp, fills: lv + 1 }, { item: SoulPill, worth: SoulPillAdd });
  }

  /** All that the role skins give: by their stars, by spirit refining and by soul infusion. */
  gTFV(): Attribute {
    const total = Attribute.Sum([roleSkinAttr(), this.gLSInfo().attr, this.gZLInfo().attr]);
    total.attrs = total.attrs.filter(({ value }) => value);
    return total;
  }

  readonly getBaseFightValue = roleSkinFightValue;

  /** The figure of a sect war's winner, from the ids of role skin, mount, wings and weapon. */
  gHDTZSkinNode(skinIds: readonly (number | string)[], roleId: number): Node {
    const [roleResID = 0, horseResID = 0, wingResID = 0, weaponResID = 0] = skinIds.map((id) =>
      CfgPse.I.getTableSkinAnimID(Number(id), roleId),
    );
    const figure = AiaMgr.I.getRoleNodeByConfig({ roleResID, horseResID, wingResID, weaponResID });
    figure.changeToShow = true;
    figure.plates.showHideTitle(false);
    return Object.assign(figure, WINNER);
  }

  readonly getSkillInfo = skills.getSkillInfo;
  readonly GInfoTheSkillInfo = skills.GInfoTheSkillInfo;
  readonly gSkillInfo = skills.gSkillInfo;
  readonly gSkillList = skills.gSkillList;
  readonly getIncListById = skills.getIncListById;
  readonly getSuitIncById = skills.getSuitIncById;

  // Suits

  readonly gGList = suits.gGList;
  readonly gGInfo = suits.gGInfo;
  readonly gActInf = suits.gActInf;
  readonly getXanCAct = suits.getXanCAct;

  upRoleSuitExtAttr({ SuitId, Num }: Pick<SkinSuitBonus, 'SuitId' | 'Num'>): void {
    const others = RoleM.I.SkinExtAttr.filter((bonus) => bonus.SuitId !== SuitId || bonus.Num !== Num);
    RoleM.I.setSkinExtAttr([...others, new Msg.SkinSuitBonus({ SuitId, Num })]);
  }

  /** After an activation: announces the suit that the skin has completed, and answers its id. */
  checkSknSuit(skinId: number): number | undefined {
    const suit = Config.I._Cfg_SkinSuitId[skinId];
    if (!suit || !numbersOf(suit.SkinRequire).every((part) => RoleM.I.gSkin(part))) return undefined;
    MsgToast.Show(`已集齐套装【${suit.Name}】`);
    return suit.Id;
  }

  // Partner skins and their extensions

  readonly gComStaCfg = extensions.gComStaCfg;
  readonly gComSkinAniCfg = extensions.gComSkinAniCfg;
  readonly gComStaChaMax = extensions.gComStaChaMax;
  readonly gComStarChaCfg = extensions.gComStarChaCfg;
  readonly gSkinExtNextData = extensions.gSkinExtNextData;
  readonly gSkinExtCurCfg = extensions.gSkinExtCurCfg;
  readonly gSkinExtIsMax = extensions.gSkinExtIsMax;
  readonly cSkinExtUnlock = extensions.cSkinExtUnlock;
  readonly skinExtRedList = extensions.skinExtRedList;
  readonly gSkinExtSkill = extensions.gSkinExtSkill;
  readonly gFairyMarsNorSkill = extensions.gFairyMarsNorSkill;
  readonly gGoldRedLiByLi = extensions.gGoldRedLiByLi;
  readonly gGoldChaCfgByLev = extensions.gGoldChaCfgByLev;
  readonly gGoldChaDataByCfg = extensions.gGoldChaDataByCfg;

  /** The skins of one fairy boy or hero. */
  getXTSkinList(ownerId: number, type: number = FuncType.FairyBoy): SInfo[] {
    return skinList(type, { sort: true, belong: ownerId });
  }

  /** The same, on one tab. */
  gTypeList(ownerId: number, tab: number, type: number = FuncType.FairyBoy, force = false): SInfo[] {
    return skinList(type, { force, sort: true, belong: ownerId }).filter(({ FieldId }) => FieldId === tab);
  }

  /** The skins of a type that have an extension. */
  gGoldSkinLiByType(type: number = FuncType.Warrior): SInfo[] {
    const quality = ({ q }: SInfo) => (type === FuncType.FairyBoy ? 0 : q);
    return skinList(type)
      .filter(({ cGoldUp }) => cGoldUp)
      .sort((a, b) => quality(a) - quality(b) || a.id - b.id);
  }

  /** The transform skins of all spirit companions. */
  gHuanShenSkin(): SInfo[] {
    return ZORVAN_SKINS.flatMap((type) => this.gGoldSkinLiByType(type));
  }

  gMaxLvByGrade(skinId: number, grade: number): number {
    return Config.I.Cfg_ZV_HuanShen[skinId]?.[grade]?.length ?? 0;
  }

  gPosList(count: number): [x: number, y: number][] {
    return Array.from({ length: count }, (_, at) => {
      const angle = (2 * Math.PI * at) / count;
      return [Math.round(NODE_OVAL.x * Math.sin(angle)), Math.round(NODE_OVAL.y * Math.cos(angle))];
    });
  }

  gHSSpritBg(type: number): string {
    return transformPicture(type, 0);
  }

  gHSSpritSelt(type: number): string {
    return transformPicture(type, 1);
  }

  gHSCircleNd(type: number): string {
    return transformPicture(type, 2);
  }

  skinExtIcon(sprite: Sprite, grade: number, type: number): void {
    const kind = EXTENSION_KINDS[type];
    if (kind) setSprite(sprite, kind.icon + (kind.iconNames?.[grade || 1] ?? (grade || 1)));
  }

  /** Marks a skill cell as extended, with the icon of the line's first grade. */
  skinExtTipsIcon(sprite: Sprite, type: number): void {
    this.skinExtIcon(sprite, 1, type);
  }
}
