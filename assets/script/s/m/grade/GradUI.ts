import { isValid, Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { CfgPse, NO_GEAR } from '#m/cfg/CfgPse';
import { Config, type Keyed, type Row } from '#m/cfg/Config';
import { gradeAnimation } from '#m/cfg/gradedSkins';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { gtSkId } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { gComSkinAniCfg, gComStaChaMax } from '#s/m/skin/extensions';
import { SkinFn } from '#s/m/skin/ids';
import { TitleIcon } from '#s/uts/TitleIcon';
import type { SkinsExtData } from '#types/proto';
import { FuncType } from './FuncType';
import { getSkinOffsetYById, shownSkin } from './gradeSkins';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from './lines';

export interface AvatarOptions {
  /** The title above a role. */
  isShowTitle?: boolean;
  /** A role's body alone, without anything that it wears or rides. */
  isOne?: boolean;
  /** 0 leaves the actor where it is. */
  offsetY?: number;
  /** Of the item that is previewed. */
  ObjType?: number;
  /** The facing of a partner. */
  dir?: number;
}

/** A lone part or a whole figure. */
type Actor = Node & Pick<AiaCom, 'setZhujia' | 'setHeroSknExt'>;
type Extension = Pick<SkinsExtData, 'Id' | 'FuncId' | 'Grade' | 'Level'>;

interface Look {
  kind: ACTION_RES_TYPE;
  dir?: number;
  action?: ACTION_TYPE;
  /** Stands here, whatever the options say. */
  y?: number;
}

const { SHOW, SHOW_ALONE } = ACTION_DIRECT;
const DEFAULTS: AvatarOptions = { ObjType: 0, dir: SHOW };
const FLOATING_Y = 180;
const ICON_Y = 100;
const SAINT_FORM_AT = { x: -100, y: 180 };
const LAST_WAR_SOUL = 8;
/** The `ObjType` of the items that unlock a role skin. */
const ROLE_SKIN_ITEM = 10_081;

const PARTNER: Look = { kind: ACTION_RES_TYPE.PET, y: 0 };
const all = (types: FuncType[], look: Look) => Object.fromEntries(types.map((type) => [type, look]));

const LOOKS: Keyed<Look> = {
  ...all([FuncType.Horse, FuncType.WarriorPet], {
    kind: ACTION_RES_TYPE.HORSE,
    dir: SHOW,
    action: ACTION_TYPE.RIDE_ATTACK,
  }),
  ...all([FuncType.Precious, FuncType.FaQi], { kind: ACTION_RES_TYPE.TRUMP, dir: SHOW_ALONE }),
  ...all(
    [
      FuncType.CircleFb,
      FuncType.CircleHero,
      FuncType.CircleMars,
      FuncType.CircleOwn,
      FuncType.CirclePet,
      FuncType.CircleRole,
      FuncType.CircleTx,
      FuncType.CircleYanJia,
    ],
    { kind: ACTION_RES_TYPE.CRICLE, dir: SHOW, action: ACTION_TYPE.DEFAULT },
  ),
  ...all([FuncType.Warrior, FuncType.Fairy, FuncType.Pet, FuncType.FairyBoy], PARTNER),
  ...all([FuncType.FairyCx, FuncType.YanJa, FuncType.HeroSknExt, FuncType.YIShow], PARTNER),
  ...all(ZORVAN_SKINS, { kind: ACTION_RES_TYPE.PET, dir: SHOW }),
  [FuncType.Wing]: { kind: ACTION_RES_TYPE.WING },
  [FuncType.Weapon]: { kind: ACTION_RES_TYPE.WEAPON, dir: SHOW_ALONE },
  [FuncType.ShouLing]: { kind: ACTION_RES_TYPE.SOUL, dir: SHOW_ALONE, y: FLOATING_Y },
  [FuncType.MarsBaby]: { kind: ACTION_RES_TYPE.FAIRY, dir: SHOW, action: ACTION_TYPE.STAND, y: FLOATING_Y },
  [FuncType.YanJBW]: { kind: ACTION_RES_TYPE.WINGMAN, dir: SHOW },
  [FuncType.DrgTrain]: { kind: ACTION_RES_TYPE.DRAGON, y: 0 },
};

const STAGE_EFFECTS: Keyed<ACTION_RES_TYPE> = {
  [FuncType.FairyBoy]: ACTION_RES_TYPE.CHILDFLASH,
  [FuncType.Warrior]: ACTION_RES_TYPE.MARSSOUL,
};

type ItemRow = Row<'Cfg_Item_Data'>;

function previewSkin(node: Node, { DetailId }: ItemRow, type?: FuncType, options?: AvatarOptions): void {
  const skin = Config.I.Cfg_Skin_Data[DetailId];
  if (skin)
    GradUI.getAvatar(
      node,
      type ?? skin.FuncType,
      gtSkId(skin.AnimId),
      options ?? { offsetY: getSkinOffsetYById(DetailId) },
    );
}

function raisedSprite(node: Node): Sprite {
  node.y = ICON_Y;
  return node.addComponent(Sprite);
}

const partnerOf = (row?: { AnimId: number }) => row && new AiaCom(row.AnimId, ACTION_RES_TYPE.PET);

/** By the item's `DetailType`. Each fills the node, or answers one to take its place. */
const PREVIEWS: Keyed<(node: Node, item: ItemRow) => unknown> = {
  1: (node, item) => TitleIcon.setTitle(item.DetailId, node),
  3: (node, item) =>
    item.ObjType === ROLE_SKIN_ITEM
      ? previewSkin(node, item, FuncType.RoleEquip, { isOne: true, ObjType: ROLE_SKIN_ITEM })
      : previewSkin(node, item),
  4: previewSkin,
  5: (_, item) => partnerOf(Config.I.GetPetInfoById(item.DetailId)),
  6: (_, item) => partnerOf(Config.I.GetPetAInfoById(item.DetailId)),
  9: (node, item) => previewSkin(node, item, FuncType.Warrior),
  10: (node, item) => previewSkin(node, item, FuncType.WarriorPet),
  22: (node, item) => previewSkin(node, item, FuncType.DrgTrain),
  50000: (node, item) => setSprite(raisedSprite(node), `i/m/medal/mdlIcn/${item.PicID}`),
};

function roleIn(resId: number, { isOne, isShowTitle = false, ObjType }: AvatarOptions): Node {
  const { SHOW_OFFSET_Y, SHOW_OFFSET_Y2 } = AiaCfg.I;
  const parts = { ...CfgPse.I.getRoleSkinResID(), roleResID: resId, roleResIDJXSC: 0 };
  if (isOne) Object.assign(parts, NO_GEAR, { circleResID: 0, preciousResID: 0 });
  const figure = AiaMgr.I.getRoleNodeByConfig(parts);
  if (ObjType === 0) figure.pose.offsetShowY = SHOW_OFFSET_Y2;
  if (!parts.horseResID && ObjType !== SkinFn.outfit) figure.pose.offsetShowY += SHOW_OFFSET_Y;
  figure.changeToShow = true;
  figure.plates.showHideTitle(isShowTitle);
  return figure;
}

/** The id of the effect of the stage reached: the base, then the stage's number. 0 until the first grade is full. */
function stageEffect({ Id, Grade, Level }: Extension, type: number, lastStage = Number.POSITIVE_INFINITY): number {
  const base = gComSkinAniCfg(Id, type)?.Aid;
  const stage = gradeAnimation(0, gComStaChaMax(Id, type), Grade, Level);
  return base && stage ? Number(`${base}${Math.min(stage, lastStage)}`) : 0;
}

/** Answers whether the child that is there, if any, had to go. */
function wearEffect(actor: Node, name: string, resId: number, kind: ACTION_RES_TYPE | undefined): boolean {
  const worn = actor.getChildByName(name);
  if (worn instanceof AiaCom && isValid(worn) && worn.resourceID === resId) return false;
  worn?.destroy();
  if (kind) actor.addChild(new AiaCom(resId, kind, SHOW, ACTION_TYPE.STAND), 0, name);
  return true;
}

function wearSaintForm(actor: Actor, bondId: number, { Id, Grade, Level }: Extension): void {
  const { maxGrad, levMap } = gComStaChaMax(Id, FuncType.HeroSknExt);
  actor.setHeroSknExt(bondId, Grade + Number(Grade <= maxGrad && Level === levMap[Grade]), SAINT_FORM_AT);
}

function wearStage(
  actor: Actor | null | undefined,
  type: number,
  line: SkinsExtData | null | undefined,
  withWarSoul: boolean,
): boolean {
  if (!isValid(actor) || !line?.Status) return false;
  if (line.FuncId === FuncType.HeroSknExt) {
    wearSaintForm(actor, Config.I.gHeroBondIdBySkilId(line.god_skillId || RoleM.I.d.Hero_WS_GodSkillId), line);
    return false;
  }
  const isWarGod = type === FuncType.Warrior;
  const resId = stageEffect(line, type, isWarGod ? LAST_WAR_SOUL : undefined);
  if (!resId) return false;
  if (type === FuncType.YanJa) actor.setZhujia(resId);
  return wearEffect(actor, `${type}ani`, resId, isWarGod && !withWarSoul ? undefined : STAGE_EFFECTS[type]);
}

/** The display actor of any function type, the preview of an item, and the stage effects of extended skins. */
export class GradUI {
  /** Makes the actor the holder's only child. A type that has none of its own shows the own role. */
  static getAvatar(holder: Node, type: number, resId: number | string, options = DEFAULTS): void {
    holder.clearChildren();
    const look = LOOKS[type];
    if (look) {
      const actor = new AiaCom(Number(resId), look.kind, look === PARTNER ? options.dir : look.dir, look.action);
      actor.y = (look.y ?? options.offsetY) || actor.y;
      holder.addChild(actor);
    } else if (ZORVAN_WEAPONS.includes(type)) {
      // It stands before the sheet is in, so that the next call takes a late sheet away with it.
      const slot = new Node('weapon');
      slot.y = options.offsetY ?? 0;
      holder.addChild(slot);
      AiaCfg.I.createAnimaForSheet(`e/role/ghost/${resId}`, (effect) => slot.addChild(effect), slot, 'loop');
    } else if (type === FuncType.RoleEquip) {
      holder.addChild(roleIn(Number(resId), options));
    } else {
      const figure = AiaMgr.I.getMeRoleNode();
      figure.changeToShow = true;
      holder.addChild(figure);
    }
  }

  /** A new node with the item's actor, or its icon; null for an unknown item. */
  static getAniByItemId(itemId: number): Node | null {
    const item = Config.I.GetCfgItem(itemId);
    if (!item) return null;
    const node = new Node('preview');
    const preview = PREVIEWS[item.DetailType];
    if (!preview) setItemIcon(raisedSprite(node), itemId);
    const other = preview?.(node, item);
    if (!(other instanceof Node)) return node;
    node.destroy();
    return other;
  }

  /** A hero in the skin that it wears. */
  static showHeroAni(heroId: number, holder: Node, dir: number = SHOW): void {
    const skinId = shownSkin(FuncType.HeroSknExt, heroId);
    const skin = Config.I.Cfg_Skin_Data[skinId];
    if (skinId && !skin) return;
    const resId = Number(gtSkId(skin?.AnimId ?? 0)) || Config.I.Cfg_Hero[heroId]?.AnimId;
    if (resId) GradUI.getAvatar(holder, FuncType.HeroSknExt, resId, { dir });
  }

  /** The war soul of a gold change. */
  static setMarssoulAni(actor: Node | null | undefined, line: Extension | null | undefined): void {
    const resId = line && stageEffect(line, FuncType.Warrior, LAST_WAR_SOUL);
    if (actor && resId) wearEffect(actor, 'warsoul', resId, ACTION_RES_TYPE.MARSSOUL);
  }

  /** The stage effect of a fairy boy, a war god or a mecha, or the saint form of a hero. */
  static setSkinExtAni(
    actor: Actor | null | undefined,
    skinId: number,
    type: number,
    line?: SkinsExtData | null,
  ): void {
    wearStage(actor, type, line ?? RoleM.I.gUserSkinExtD(skinId, type), true);
  }

  /** The same without the war soul. Answers 1 unless the right effect was there already. */
  static sSkinExtAni(
    actor: Actor | null | undefined,
    skinId: number,
    type: number,
    line?: SkinsExtData | null,
  ): 1 | undefined {
    return wearStage(actor, type, line ?? RoleM.I.gUserSkinExtD(skinId, type), false) ? 1 : undefined;
  }

  /** The saint form for one bond. */
  static sSkinExtAniHero(actor: Actor | null | undefined, skinId: number, bondId: number): void {
    const line = RoleM.I.gUserSkinExtD(skinId, FuncType.HeroSknExt);
    if (actor && bondId && line?.Status) wearSaintForm(actor, bondId, line);
  }
}
