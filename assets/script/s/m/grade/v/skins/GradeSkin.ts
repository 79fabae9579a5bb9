import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import type { SkinPage, SkinRules, SkinStep } from '#s/com/v/SkinPage';
import type { ShownSkill } from '#s/com/v/SkinSkills';
import { starSkills } from '#s/com/v/skinSkillLists';
import { BuffM } from '#s/m/skill/BuffM';
import { skinHasWork } from '#s/m/skin/chances';
import { SkinFn } from '#s/m/skin/ids';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { FuncType } from '../../FuncType';
import { GradeM } from '../../GradeM';

const AURA_FRAME_RATE = 10;

/** Base of the windows of one function type's skins. Those of the spirit companion and its weapon derive from it. */
export class GradeSkin extends WinBig {
  page!: SkinPage;

  GRADE_TYPE: number = FuncType.Horse;
  /** Whether the owner of the skins is active. Nothing has a badge until it is. */
  objActive = false;
  /** Added to the texts of the extension. */
  extendName = '';

  get model(): GradeM {
    return GradeM.T(this.GRADE_TYPE);
  }

  get curDt(): SInfo | undefined {
    return this.page.selected;
  }

  get gradEfNd(): Node {
    return this.page.gradEfNd;
  }

  override onLoad(): void {
    this.addE(EId.On_GdSkinSel, this.skinSl);
    this.addE(EId.On_HSSkinClose, this.onClose);
    // The skill row also has the companion's own skills.
    this.addE(EId.On_ZV_Change, () => this.page.refresh());
    this.followBag();
  }

  override init([type = FuncType.Horse, isActive = false, skinId = 0]: unknown[]): void {
    this.GRADE_TYPE = Number(type);
    this.objActive = Boolean(isActive);
    this.page.open(this.rules(), Number(skinId));
  }

  /** The open window is asked for again, perhaps for another type. */
  override changeTab(_type?: number, args?: unknown[]): void {
    if (args) this.init(args);
  }

  upSkin(step: SkinStep): void {
    this.page.step(step);
  }

  /** Fills the skill row. */
  stSkin(skin: SInfo): void {
    this.page.skills.show([...starSkills(skin), ...this.initIncrease(skin)]);
  }

  itemRedState(skin: SInfo): boolean {
    return this.objActive && skinHasWork(skin);
  }

  /** Each change begins anew: the lists in their order, and the skin that has most to do. */
  protected followBag(): void {
    const reload = () => {
      this.page.strip.reset();
      this.page.refresh(0);
    };
    this.addEach([EId.On_GLSkinRefresh, EId.On_Bag_Item_Change], reload);
  }

  /** The looping sheet under a skin whose extension is active. */
  protected auraOf(_skin: SInfo): string | undefined {
    return undefined;
  }

  protected rules(): SkinRules {
    return {
      type: this.GRADE_TYPE,
      list: () => this.model.gSkinList(),
      hasWork: (skin) => this.itemRedState(skin),
      showsBadges: () => this.objActive,
      up: (step) => this.upSkin(step),
      drawn: (skin) => {
        this.model.curDt = skin;
        this.gradeEffect(skin);
        this.stSkin(skin);
      },
      chosen: (skin) => E.I.onE(EId.On_GdSkinSel, skin),
      showSSR: 1,
      hasQuietTabs: true,
      coolDown: ['GradeSkinhua', 'GradeSkinnoh', '点击太快了'],
      extension: {
        functionId: SkinFn.companionTransform,
        raising: `${this.extendName}幻神升级`,
        button: (isActive) => (isActive ? '提升' : '激活') + this.extendName,
        mark: 'level',
        open: (skinId) => {
          Views.GhtGod.Show(skinId);
          this.colse();
        },
      },
    };
  }

  /** The increases that the skin has at its star. */
  protected initIncrease({ id, s, act }: SInfo): ShownSkill[] {
    return (SkinM.I.getSkillInfo(id, s || 1, false) ?? []).flatMap(({ skid, sklv }) => {
      const increase = skid ? BuffM.I.describe(skid, sklv) : undefined;
      return increase ? { cell: { ...increase, Active: act }, desc: BuffM.I.incDesc(skid, sklv) } : [];
    });
  }

  private skinSl({ id }: SInfo): void {
    if (id !== this.curDt?.id && this.page.skins.some((skin) => skin.id === id)) this.page.refresh(id);
  }

  private gradeEffect(skin: SInfo): void {
    const aura = skin.goldCInfo?.Status ? this.auraOf(skin) : undefined;
    if (aura) loopOn(this.gradEfNd, aura, AURA_FRAME_RATE);
    else emptyHolder(this.gradEfNd);
  }
}
