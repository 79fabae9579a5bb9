import { Config } from '#m/cfg/Config';
import { num2Word } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import type { GrantedSkills } from '#s/com/item/v/skillRows';
import { BagM } from '#s/m/bag/BagM';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import type { ExtRow } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { countIn, materialsOf, unmetLimit } from './starRules';

/** The `DetailType` of an item that unlocks a war god. */
const WAR_GOD_ITEM = 9;
const NODE_NAMES = ['霄度', '元洞', '妙成', '禁上', '大赤', '禹余', '清微', '大罗', '太清', '上清'];

/** What the war gods add to the grade and skin models: the star change's limits and materials. It keeps nothing. */
export class MarsM {
  static get I(): MarsM {
    return single(MarsM);
  }

  skillsOfItem({ DetailType, DetailId }: ItemRow): GrantedSkills | null {
    const skills = DetailType === WAR_GOD_ITEM ? GradeM.I.gSSkillMars(DetailId) : [];
    return skills.length ? { of: 'warGod', isWarrior: true, skills } : null;
  }

  /** From 1. */
  nodeName(node: number): string {
    return NODE_NAMES[node - 1] ?? `${num2Word(node)}节`;
  }

  stepName(tier: number, node: number): string {
    return `${num2Word(tier)}重·${this.nodeName(node)}`;
  }

  /** Why the war god's next node waits for the other war gods; empty when it does not. */
  companyLimit(skin: SInfo): string {
    if (!skin.goldCInfo?.Status || SkinM.I.gSkinExtIsMax(skin, FuncType.Warrior)) return '';
    const records = SkinM.I.gGoldSkinLiByType(FuncType.Warrior).map(({ goldCInfo }) => goldCInfo);
    const limit = unmetLimit(SkinM.I.gGoldChaCfgByLev(skin), records);
    return limit ? `任意${limit.count}个战神达到星变${this.stepName(limit.tier, limit.node)}方可继续星变` : '';
  }

  /** Whether the war god's star change can be begun or can take a step. */
  hasStep(skin: SInfo): boolean {
    return SkinM.I.gGoldRedLiByLi([skin])[0] === 1 && !this.companyLimit(skin);
  }

  /** The materials held for a node, less those that its other costs take. */
  spareMaterials(skinId: number, { CostItem }: ExtRow): { id: number; num: number }[] {
    return materialsOf(Config.I.Cfg_Skin_Data[skinId], Config.I.Cfg_GoldChange_Skin).map((id) => ({
      id,
      num: Math.max(0, BagM.I.getNumByIId(id) - countIn(CostItem, id)),
    }));
  }
}
