import { CmpBse } from '#m/ui/CmpBse';
import type { ExtensionRules, SkinPage } from '#s/com/v/SkinPage';
import type { ShownSkill } from '#s/com/v/SkinSkills';
import { starSkills } from '#s/com/v/skinSkillLists';
import type { RId } from '#s/m/redDot/RId';
import type { SInfo } from '#s/m/skin/SInfo';

/** Base of what differs by kind on the partner skin page. The name and function of an extension are in `EXTENSION_KINDS`. */
export class PartnerSkinBase extends CmpBse {
  page!: SkinPage;
  funcType = 0;
  belongToId = 0;

  /** The material's cell shows the mark of the skin's quality. */
  readonly BgItemShowSSR: number = 0;
  /** Total fight value, owned count and the worn skin's name. */
  readonly showsTotals: boolean = false;
  readonly extendMark: ExtensionRules['mark'] = 'star';
  /** Of the button that leads to the extension. */
  readonly linkBadge: RId | 0 = 0;

  setData(type: number, _skinId = 0, belong = 0): void {
    this.funcType = type;
    this.belongToId = belong;
  }

  getSelectInfo(): SInfo | undefined {
    return this.page.selected;
  }

  refreshView(): void {
    const skin = this.getSelectInfo();
    if (skin) this.page.skills.show(this.skillsOf(skin));
  }

  /** True refuses activation and star-up, and has told the player why. */
  limitButtonUp(): boolean {
    return false;
  }

  protected skillsOf(skin: SInfo): ShownSkill[] {
    return starSkills(skin);
  }
}
