import type { Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { keyRows } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';
import { BagM, held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type { PrbPevData } from '#s/m/newAct/com/kinds';
import { SkillM } from '#s/m/skill/SkillM';
import type { HSData, HSPhotoBookData } from '#types/proto';
import { HSLine } from '../ids';
import type { Kind } from './figures';
import * as figures from './figures';
import * as rules from './rules';

/** What the get popup announces. `type` 1 is a new form. */
export interface Arrival {
  data: HSData;
  num: number;
  type?: number;
}

/** The player's illusion beasts and codex. What holds for any player is in `rules.ts` and `figures.ts`. */
export class HSM {
  static get I(): HSM {
    return single(HSM);
  }

  HSData: HSData[] = [];
  readonly bagType = 100;
  BagSize = 0;
  /** In ingots; 0 when the bag cannot grow. */
  BagAddCost = 0;
  /** When the next breeding is possible, in server seconds. */
  BreedTime = 0;
  readonly codex = new Map<number, HSPhotoBookData>();

  /** By kind, in the order of their arrival. */
  readonly HSGetGroup = new Map<number, Arrival>();
  HSGetState = false;
  /** Each is 1 while the player does without something: the question before replacing the attached beast, */
  HSXGTHState = 0;
  /** the popups after hatching, */
  HSXGJDState = 0;
  /** the question before refining, */
  HSKSLHState = 0;
  /** and the question before choosing the highest rarity for it. */
  HSLianHuaMaxState = 0;

  readonly HSRarityMap: Keyed<string> = { 1: '珍兽', 2: '灵兽', 3: '圣兽' };
  readonly HSRarityImgMap: Keyed<string> = { 1: 'img_zhenshou', 2: 'img_lingshou', 3: 'img_shengshou' };
  readonly HSAbilityMap: Keyed<string> = { 1: '速', 2: '力', 3: '体', 4: '控', 5: '耐' };
  readonly HSAttrIdMap = rules.HSAttrIdMap;

  readonly gNatAddVal = rules.gNatAddVal;
  readonly gAbiAddVal = rules.gAbiAddVal;
  readonly gAllAddVal = rules.gAllAddVal;
  readonly gNengliList = figures.gNengliList;
  readonly gHSNengLiMap = figures.gHSNengLiMap;
  readonly gHsAttrs = figures.gHsAttrs;
  readonly gQuaAddVal = figures.gQuaAddVal;
  readonly gElevZizhiAdd = figures.gElevZizhiAdd;
  readonly gSElevAbilityAdd = figures.gSElevAbilityAdd;
  readonly gHSIsJp = figures.gHSIsJp;
  readonly gTJSkillList = figures.gTJSkillList;
  readonly gYsHsSkillDesc = figures.gYsHsSkillDesc;

  private readonly odds = new Map<number, PrbPevData[]>();

  /** The beast that the alien beast in battle carries. */
  get attached(): HSData | undefined {
    return this.gHSDataById(RoleM.I.d.Show_HS);
  }

  /** The attached beast first, then the rarer and the further grown. */
  get sorted(): HSData[] {
    const { attached } = this;
    const rarity = ({ IId }: HSData) => this.gHSCfg(IId)?.Rarity ?? 0;
    return this.HSData.toSorted(
      (a, b) =>
        Number(b === attached) - Number(a === attached) ||
        rarity(b) - rarity(a) ||
        b.ELev - a.ELev ||
        b.Lev - a.Lev ||
        a.Id - b.Id,
    );
  }

  get room(): number {
    return Math.max(0, this.BagSize - this.HSData.length);
  }

  get eggIds(): number[] {
    return [...new Set(Config.I.Cfg_HS_HSRankCreate.map(({ EggId }) => EggId))];
  }

  store(beast: HSData): void {
    this.HSData = [...this.HSData.filter(({ Id }) => Id !== beast.Id), beast];
  }

  gHSDataById(id: number): HSData | undefined {
    return this.HSData.find(({ Id }) => Id === id);
  }

  gHSCfg(kind: number) {
    return Config.I.Cfg_HS_Tab[kind];
  }

  gHSZiZhiMap(rarity: number) {
    return keyRows(figures.aptitudesOf(rarity), ({ QualifyId }) => QualifyId);
  }

  gLevCfg(level: number) {
    return Config.I.Cfg_HS_Level[level];
  }

  gElevCfg(level: number) {
    return Config.I.Cfg_HS_Evolution[level];
  }

  gEvolutSkill(level: number) {
    return Config.I.Cfg_HS_SuperEvolution[level];
  }

  gElevMaxLev(): number {
    return rowsOf(Config.I.Cfg_HS_Evolution).at(-1)?.Id ?? 0;
  }

  gMaxEvolutionLev(): number {
    return rowsOf(Config.I.Cfg_HS_SuperEvolution).at(-1)?.Id ?? 0;
  }

  gQualifyLimit(): number {
    return Config.I.Cfg_Config_HS.QualifyLimit;
  }

  gHSAbilityLimit(): number {
    return Config.I.Cfg_Config_HS.AbilityLimit;
  }

  gCurAbiltyPect(beast: HSData | undefined, abilityId: number): number {
    return rules.abilityFactor(Config.I, beast, abilityId);
  }

  gHsActiveSkill(kind: Kind, line: HSLine): { id: number } {
    return { id: line === HSLine.evolution ? String2Item(kind.ActiveSkillId).id : kind.SuperEvolutionSkills };
  }

  gJHSkillUpLev(level: number, line: HSLine): number {
    return rules.lineSkillLevel(Config.I, level, line);
  }

  gJHSkillInfo(skillId: number, level: number) {
    return {
      skillName: Config.I.Cfg_Skill_Data[skillId]?.SkillName ?? '',
      Quality: Config.I.Cfg_SkillData3_Data[skillId]?.Quality || 1,
      desc: SkillM.I.gDesc(skillId, level || 1),
    };
  }

  gNextJHLev(level: number, skillLevel: number, line: HSLine): number | undefined {
    return rules.lineSteps(Config.I, line).find((step) => step.level > level && step.skill > skillLevel)?.level;
  }

  gCanUpElevSkill(level: number): number | undefined {
    return this.gNextJHLev(level, this.gJHSkillUpLev(level, HSLine.evolution), HSLine.evolution);
  }

  gCanUpSElevSkill(level: number): number | undefined {
    return this.gNextJHLev(level, this.gJHSkillUpLev(level, HSLine.superEvolution), HSLine.superEvolution);
  }

  gHSJhLockAniLev(): number {
    return rowsOf(Config.I.Cfg_HS_SuperEvolution).find(({ Lock }) => Lock)?.Id ?? 0;
  }

  gHSJhLockAniState(level: number, before: number): boolean {
    return before < this.gHSJhLockAniLev() && this.gHSJhLockAniLev() <= level;
  }

  canLevel(beast: HSData | undefined): boolean {
    const next = beast && this.gLevCfg(beast.Lev + 1);
    return canPay(next?.CostItems);
  }

  canEvolve(beast: HSData | undefined, line: HSLine): boolean {
    const step = beast && rules.nextStep(Config.I, beast, line);
    return step !== undefined && !step.limit && canPay(step.cost);
  }

  canHatch(): boolean {
    return this.room > 0 && this.eggIds.some(held);
  }

  /** All of these rarities but the attached one. */
  refinable(rarities: readonly number[]): HSData[] {
    const isWanted = ({ IId }: HSData) => rarities.includes(this.gHSCfg(IId)?.Rarity ?? 0);
    return this.HSData.filter((beast) => beast !== this.attached && isWanted(beast));
  }

  gLianHuaTips(): string {
    return Config.I.Cfg_Config_HS.LianHuaTips;
  }

  gHSPhotoBook() {
    return rowsOf(Config.I.Cfg_HS_PhotoBook);
  }

  gHSPhotoBStarCfg(star: number) {
    return Config.I.Cfg_HS_PhotoBookStar[star];
  }

  gHSPhotoBookAttr(star: number): number {
    return this.gHSPhotoBStarCfg(star)?.AttrTimes ?? 0;
  }

  gHSPhotoBookMaxStar(): number {
    return rowsOf(Config.I.Cfg_HS_PhotoBookStar).at(-1)?.Star ?? 0;
  }

  /** Whether a codex entry can be activated or given a star. */
  canRaiseEntry(id: number): boolean {
    const entry = this.codex.get(id);
    const cost = entry && rules.codexCost(Config.I, id, entry.Star);
    return entry !== undefined && (!entry.Active || canPay(cost));
  }

  gHsMaxStudyCount(kind: Kind): number {
    return rules.slotCount(Config.I, kind);
  }

  gSkillLockMax(kind: Kind): number {
    return Config.I.Cfg_HS_SkillStudy[kind.Rarity]?.MaxLock ?? 0;
  }

  gSkillLockCost(kind: Kind) {
    return String2Item(Config.I.Cfg_HS_SkillStudy[kind.Rarity]?.LockCost);
  }

  sHSIsCanStudy(beast: HSData, bookId: number): boolean {
    const taught = Number(Config.I.GetCfgItem(bookId)?.DetailId);
    return beast.SkillStudy.every(({ SkillId }) => SkillId !== taught);
  }

  /** The stacks of books in the bag, the best first. */
  get books() {
    const stacks = Object.values(BagM.I.equipedHuanShouBook).flatMap((stack) => {
      if (!stack) return [];
      const { Id: id, IId: itemId, N: num } = stack.itemData;
      return { id, itemId, num, quality: Config.I.GetCfgItem(itemId)?.Quality ?? 0 };
    });
    return stacks.sort((a, b) => b.quality - a.quality || a.itemId - b.itemId);
  }

  /** One entry for each single book. */
  gAllStudyBookByNum() {
    return this.books.flatMap(({ itemId, num, quality }) =>
      Array.from({ length: num }, () => ({ itemId, num: 1, quality })),
    );
  }

  gEggAddRank(star: number, eggId: number): number {
    return rules.countIn(Config.I.Cfg_HS_FanZhiStar[star]?.AddRank, eggId);
  }

  gHSRankCreateList(eggId: number): PrbPevData[] {
    const list =
      this.odds.get(eggId) ??
      Config.I.Cfg_HS_HSRankCreate.flatMap(({ Id, EggId, Percent }) => {
        const kind = this.gHSCfg(Id);
        if (!kind || EggId !== eggId) return [];
        const Alias = `${kind.Name}(${this.HSRarityMap[kind.Rarity]})`;
        return { ItemId: 0, Alias, OddClient: `${Percent / 100}%`, Qua: kind.Quality };
      });
    this.odds.set(eggId, list);
    return list;
  }

  /** The id of the figure that a beast has now. */
  figureOf(kind: number, beast?: HSData): number | undefined {
    const [first, second] = numbersOf(this.gHSCfg(kind)?.PicId);
    return (beast && this.gEvolutSkill(beast.SELev)?.Lock && second) || first;
  }

  showAni(node: Node, kind: number, beast?: HSData): void {
    const id = this.figureOf(kind, beast);
    const name = `figure${id}`;
    if (node.getChildByName(name)) return;
    node.clearChildren();
    if (id) node.addChild(Object.assign(new AiaCom(id, ACTION_RES_TYPE.PET), { name }));
  }

  gAttackAni(beast: HSData): Node | undefined {
    const id = this.figureOf(beast.IId, beast);
    return id ? new AiaCom(id, ACTION_RES_TYPE.PET, ACTION_DIRECT.DEFAULT, ACTION_TYPE.ATTACK, 'once') : undefined;
  }

  showHsRarity(sprite: Sprite, rarity: number): void {
    const name = this.HSRarityImgMap[rarity];
    if (name) setSprite(sprite, `i/m/rahi/huanShou/${name}`);
  }

  /** Announces new beasts, one popup for each kind. */
  HSGetListFn(beasts: readonly HSData[]): void {
    for (const data of beasts) {
      const group = this.HSGetGroup.get(data.IId) ?? { data, num: 0 };
      this.HSGetGroup.set(data.IId, { ...group, num: group.num + 1 });
    }
    if (!this.HSGetState) this.announceNext();
  }

  HSGetFirstData(): Arrival | undefined {
    const [first] = this.HSGetGroup.values();
    if (first) this.HSGetGroup.delete(first.data.IId);
    return first;
  }

  announceNext(): void {
    const next = this.HSGetFirstData();
    this.HSGetState = Boolean(next);
    if (next) Views.HSDGet.Show(next);
  }
}
