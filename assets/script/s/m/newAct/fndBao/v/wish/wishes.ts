/** How a wish is shown: its figure, and the skills that come with it. */
import { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { numbersOf, str2Array } from '#m/uts/itemTexts';
import { drawFigure, previewOf } from '#s/com/item/v/previews';
import { RHead } from '#s/com/RHead';
import { SkItem } from '#s/com/v/SkItem';
import { BagAni } from '#s/m/bag/BagAni';
import { FairyM } from '#s/m/fairy/FairyM';
import { GradeM } from '#s/m/grade/GradeM';
import { GradUI } from '#s/m/grade/GradUI';
import { HSM } from '#s/m/rahi/huanshou/HSM';
import { BuffM } from '#s/m/skill/BuffM';
import { SkillM } from '#s/m/skill/SkillM';
import { getSkillInfo } from '#s/m/skin/skinSkills';
import { TitleIcon } from '#s/uts/TitleIcon';
import type { WishPrize } from '#types/proto';
import { XBWishM } from '../../XBWishM';

enum WishType {
  pet = 1,
  fairy,
  mergedFairy,
  skin,
  activeSkin,
  passiveSkin,
  hero,
  alien,
  beast,
  outfit,
  title,
  head,
  headFrame,
}

interface Skills {
  skills?: readonly number[];
  increases?: readonly number[];
}

const ACTIVE = 1;
const PASSIVE = 2;
const typeOf = (id: number) => Config.I.Cfg_Skill_Data[id]?.SkillType;
const firstOf = (list: string | undefined, type = ACTIVE) =>
  str2Array(list)
    .map(({ a }) => a)
    .filter((id) => typeOf(id) === type)
    .slice(0, 1);

/** Whose skills have texts of their own. */
const DESCRIBED: Partial<Record<WishType, (skillId: number) => string>> = {
  [WishType.hero]: (id) => SkillM.I.gDescYX(id),
  [WishType.alien]: (id) => HSM.I.gYsHsSkillDesc(id),
};

const SKILLS: Record<WishType, (id: number) => Skills> = {
  [WishType.pet]: (id) => ({ skills: numbersOf(Config.I.GetPetInfoById(id)?.BaseSkillId ?? '') }),
  [WishType.fairy]: (id) => ({ skills: firstOf(Config.I.GetPetAInfoById(id)?.ActiveSkillId) }),
  [WishType.mergedFairy]: () => {
    const { Cfg_PetAMerge_Data: forms, Cfg_PetAMergeAwake_Data: awakenings } = Config.I;
    const form = forms[FairyM.I.merge.PetAMergeId] ?? rowsOf(forms)[0];
    const awakening = awakenings.find(({ Quality }) => Quality === form?.Quality);
    return { skills: [...firstOf(form?.ActiveSkillId), awakening?.AwakeSkillId ?? 0] };
  },
  [WishType.skin]: (id) => ({ skills: GradeM.I.gSSkillMars(id).map((skill) => skill.id) }),
  [WishType.activeSkin]: (id) => ({ skills: firstOf(Config.I.Cfg_SkinGradeSkill_Data[id]?.[1]?.[1]?.ActiveSkillIds) }),
  [WishType.passiveSkin]: (id) => ({
    skills: firstOf(Config.I.Cfg_SkinGradeSkill_Data[id]?.[1]?.[1]?.PassiveSkills, PASSIVE),
  }),
  [WishType.hero]: (id) => {
    const bond = rowsOf(Config.I.Cfg_HeroBond).find(({ HeroIds }) => numbersOf(HeroIds).includes(id));
    const shared = Config.I.Cfg_HeroGroupSkill[`${bond?.BondId}_1`]?.SkillId ?? 0;
    return { skills: [str2Array(Config.I.Cfg_Hero[id]?.ActiveSkillId)[0]?.a ?? 0, shared] };
  },
  [WishType.alien]: (id) => ({
    skills: [Config.I.Cfg_Alien[id]?.ShowSkillBId ?? 0, Config.I.Cfg_Alien[id]?.SkillAId ?? 0],
  }),
  [WishType.beast]: (id) => ({
    skills: [rowsOf(Config.I.Cfg_BeastSkill).find(({ BeastId, SkillId }) => BeastId === id && SkillId)?.SkillId ?? 0],
  }),
  [WishType.outfit]: (id) => ({
    skills: getSkillInfo(id, 1, true)?.map(({ skid }) => skid),
    increases: getSkillInfo(id, 1, false)?.map(({ skid }) => skid),
  }),
  [WishType.title]: () => ({}),
  [WishType.head]: () => ({}),
  [WishType.headFrame]: () => ({}),
};

const HEAD_Y = 120;

/** The kind and the object of a wish. */
export function readWish({ WishItemShow }: Pick<WishPrize, 'WishItemShow'>): [type: WishType, id: number] {
  const [{ a, b } = { a: 0, b: 0 }] = str2Array(WishItemShow);
  return [a, b];
}

/** Fills the parent anew. What has no figure of its own shows that of the item. */
export function showWish(parent: Node, wish: Pick<WishPrize, 'WishItemShow' | 'ItemId'>): void {
  const [type, id] = readWish(wish);
  const item = Config.I.GetCfgItem(wish.ItemId);
  const preview = item && previewOf(type, id, item);
  // A role's skin stands alone, whatever the item is that brings it.
  if (preview?.figure?.animParams) preview.figure.animParams.isOne = true;
  const { Show_Head, Show_HeadFrame } = RoleM.I.d;
  parent.clearChildren();
  const raise = (head: Node) => (head.y = HEAD_Y);
  if (type === WishType.hero) GradUI.showHeroAni(id, parent);
  else if (type === WishType.alien) {
    const [AnimId] = numbersOf(Config.I.Cfg_Alien[id]?.AnimId ?? '');
    parent.addChild(new AiaCom(AnimId, ACTION_RES_TYPE.PET, ACTION_DIRECT.SHOW, ACTION_TYPE.STAND));
  } else if (type === WishType.title) {
    const title = new Node('title');
    parent.addChild(title);
    TitleIcon.setTitle(id, title);
  } else if (type === WishType.head) RHead.show(parent, id, Show_HeadFrame, raise);
  else if (type === WishType.headFrame) RHead.show(parent, Show_Head, id, raise);
  else if (!preview || !drawFigure(parent, preview)) parent.addChild(BagAni.GetSkinByIdWithCbPan(wish.ItemId));
}

/** A cell for each skill, whose tap tells about it. Without skills the holder hides. */
export function showWishSkills(holder: Node, wish: WishPrize): void {
  const [type, id] = readWish(wish);
  const { skills = [], increases = [] } = SKILLS[type]?.(id) ?? {};
  const isActive = XBWishM.I.hadAct(wish);
  const describe = DESCRIBED[type] ?? ((skillId: number) => SkillM.I.gDesc(skillId));
  const cells = [
    ...increases.map((each) => ({
      kind: '增幅技能',
      record: BuffM.I.describe(each, 1),
      text: () => BuffM.I.incDesc(each, 1),
    })),
    ...skills.map((each) => ({
      kind: typeOf(each) === PASSIVE ? '被动技能' : '主动技能',
      record: SkillM.I.describe(each, 1),
      text: () => describe(each),
    })),
  ].filter(({ record }) => record);
  holder.active = cells.length > 0;
  for (const spare of holder.children.slice(cells.length)) spare.destroy();
  for (const [at, { kind, record, text }] of cells.entries()) {
    const slot = holder.children[at] ?? new Node(`skill${at}`);
    if (!slot.parent) holder.addChild(slot);
    slot.setContentSize(76, 76);
    slot.off('touchend');
    if (!record) continue;
    const { Icon, Name, Quality } = record;
    SkItem.Show(slot, { Icon, Name, Quality, Active: true }, (cell) => (cell.scale = 0.8));
    const open = () => Views.CSkTp1.Show({ icon: Icon, name: Name, lv: 0 }, kind, isActive, text());
    slot.on('touchend', open, slot);
  }
}
