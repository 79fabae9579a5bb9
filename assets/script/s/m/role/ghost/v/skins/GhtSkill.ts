/*
 * Shows a companion's skills in the form of one skin, with the list of steps that the
 * transformation adds. Open passes the companion and the skin to onShow, which lets the parent set
 * up its page, wraps that page's detail function and draws again. The steps are filled once per
 * showing, from the skin's goldCInfo.
 */
import { Label, type Node, RichText, Sprite } from '#engine';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { setState } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import { DegSkl } from '#s/m/grade/v/skills/DegSkl';
import type { SkillDetail } from '#s/m/grade/v/skills/skillPages';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { GhostM } from '../../GhostM';
import { HSLvName } from './stepNames';

/**
 * The parent's own arguments come first and in its order, so that onShow can hand them on; the
 * skin is added at the end and may be absent.
 */
type Args = [...Parameters<typeof DegSkl.Show>, skin?: SInfo];

const INK = { words: '#8d4a2c', figures: '#12a710', unreached: '#808080' };

/** The companion's skills as its skin gives them, with what the transformation's steps add. They can be raised here too. */
export class GhtSkill extends DegSkl {
  static Open(companion: Args[0], index: number, skin: SInfo): void {
    UIMgr.I.showWinFSmall1<GhtSkill>(
      { prefabName: 'p/m/role/GhtSkill', title: '专属技能' },
      companion,
      index,
      true,
      false,
      skin,
    );
  }

  skinTip!: Label;
  /** Its first child is the template of a step. */
  steps!: Node;

  /**
   * The parent must run first, because it provides the page that is wrapped here. The page is
   * copied rather than changed, and updateSkill then draws the skill anew through the wrapped
   * detail.
   */
  override onShow([companion, index, forceUpSkin1, forceUpSkin2, skin]: Args): void {
    super.onShow([companion, index, forceUpSkin1, forceUpSkin2]);
    const plain = this.page;
    this.page = { ...plain, detail: (skill) => this.inSkinForm(plain.detail(skill)) };
    this.updateSkill();
    if (skin) this.zvExtData(skin);
  }

  /**
   * The notice goes to a label of its own, and a missing one empties that label. If the detail has
   * both an activation and a second block, the second moves to the front, and the former first
   * keeps its text under the heading 当前效果.
   */
  private inSkinForm({ notice = '', ...detail }: SkillDetail): SkillDetail {
    const { name, activation, first, second } = detail;
    this.skinTip.string = notice;
    const locked: Partial<SkillDetail> = activation && second ? { first: second, second: ['当前效果', first[1]] } : {};
    return { ...detail, ...locked, name: name.replace('幻·', '幻神·') };
  }

  /**
   * A skin without goldCInfo counts as grade 0 and level 0, so steps from grade 1 on show as
   * unreached.
   */
  private zvExtData({ id, goldCInfo }: SInfo): void {
    const { FuncId = 0, Grade = 0, Level = 0 } = goldCInfo ?? {};
    const steps = GhostM.I.gZvExtSkill(id, FuncId);
    showEach(this.steps, steps, (row, { GCGrade, GCLevel, SkillId, ShowSkilDesc }) => {
      // The level matters only within the same grade: grade 2 level 1 has passed a step at grade 1
      // level 10, but not one at grade 2 level 3.
      const isReached = Grade > GCGrade || (Grade === GCGrade && Level >= GCLevel);
      const line = (words: string, figure: string) =>
        isReached
          ? stringOutput(words, INK.words) + stringOutput(figure, INK.figures)
          : stringOutput(words + figure, INK.unreached);
      // The two halves of the text get a figure each; without a "|" the second line is just the
      // amount.
      const [first, second = ''] = ShowSkilDesc.split('|');
      // The first field is skipped: "7:15:300" gives "15%" and "+300".
      const [, percent, amount] = SkillId.split(':');
      SkinM.I.skinExtIcon(row.need('icon', Sprite), GCGrade, FuncId);
      setState(row.need('icon', Sprite), !isReached);
      row.need('Label', Label).string = HSLvName[GCLevel] ?? '';
      row.need('text', RichText).string = `${line(first, `${percent}%`)}\n${line(second, `+${amount}`)}`;
    });
  }
}
