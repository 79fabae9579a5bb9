/*
 * Draws the hero's texts and stars and keeps his figure standing between redraws. Enabling
 * refreshes the banner, and draw ends in drawAvatar, which rebuilds the figure only when the hero
 * or his skin differs from the remembered key. Disabling drops the figure and the key together.
 */
import type { Label, Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { upStar } from '#m/uts/badges';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { GradUI } from '#s/m/grade/GradUI';
import { HeroM } from '../HeroM';
import { HERO_RULES } from '../ids';
import { HeroPage } from './HeroPage';

/** The banner of the hero pages: the viewed hero with his name, level, grade and stars. */
export class HroTop extends HeroPage {
  static Show(parent: Node): void {
    UIMgr.I.createUi({ prefabName: 'p/m/hero/com/HroTop', parent });
  }

  tLevel!: Label;
  tName!: Label;
  tGrade!: Label;
  nStar!: Node;
  nAvatar!: Node;

  protected override readonly follows = [EId.On_RoleAttr_Change, EId.On_S2CWearSkin, EId.On_SkinExtChange];
  /** Hero and skin of the figure that stands. */
  private shown = '';

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    this.nAvatar.clearChildren();
    // Has to be reset along with the children: a key that still matched would leave the node empty
    // at the next enabling.
    this.shown = '';
  }

  onHelp(): void {
    Views.Resume.ShowId(HERO_RULES.hero);
  }

  protected draw(): void {
    const template = HeroM.I.gHeroCfg(this.heroId);
    if (!template) return;
    // A hero who is not owned is drawn with level 1, grade 0, one star and his template's quality.
    const { Lev = 1, GradeLev = 0, Quality = template.Quality, Star = 1 } = this.hero ?? {};
    this.tLevel.string = `Lv.${Lev}`;
    this.tName.string = GradeLev > 0 ? `${template.Name}+${GradeLev}` : template.Name;
    this.tGrade.string = `${GradeLev}\n阶`;
    upStar(this.nStar, HeroM.I.gAllStar(Quality, Star));
    this.drawAvatar();
  }

  private drawAvatar(): void {
    const { heroId, nAvatar } = this;
    // Hero 7 with skin 2 gives "7:2"; a change of either number rebuilds the figure.
    const look = `${heroId}:${GradeM.I.gSkinId(FuncType.HeroSknExt, heroId)}`;
    if (look !== this.shown) {
      nAvatar.clearChildren();
      GradUI.showHeroAni(heroId, nAvatar);
    }
    this.shown = look;
    const actor = nAvatar.children.at(-1);
    // Reached also when the figure was kept, so the skin effect is applied at each draw. It needs
    // an AiaCom as last child and the role's skill id set.
    if (!(actor instanceof AiaCom) || !RoleM.I.d.Hero_WS_GodSkillId) return;
    GradUI.sSkinExtAni(actor, GradeM.I.gSkinId(FuncType.HeroSknExt, heroId, true), FuncType.HeroSknExt);
  }
}
