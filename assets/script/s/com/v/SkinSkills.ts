import { Label, type Node, type RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { showDarkRainBow } from '#m/uts/rainbow';
import { SkItem, type SkilDt } from './SkItem';

export interface ShownSkill {
  cell: Partial<SkilDt>;
  desc: string;
  /** A lone skill with this has its name and text beside it, and this in front of the name. */
  prefix?: string;
  /** What it takes while it is not active. A locked cell says it itself, so there it is short. */
  condition?: string;
  /** In place of the plain tip. */
  open?(): void;
}

function showTip({ cell, desc, condition }: ShownSkill): void {
  const skill = { icon: Number(cell.Icon), name: cell.Name ?? '', lv: Number(cell.Level ?? 0), skillID: cell.Id };
  Views.CSkTp1.Show(skill, cell.TypeS ? '主动技能' : '被动技能', cell.Active ?? true, desc, condition);
}

/** The skills of a skin in a row. */
export class SkinSkills extends CmpBse {
  row!: Node;
  words!: Node;
  LabelName!: Label;
  RichTextDesc!: RichText;

  show(skills: readonly ShownSkill[]): void {
    this.row.active = skills.length > 0;
    showEach(this.row, skills, (slot, skill) => {
      slot.need('SkItem', SkItem).fill(skill.cell);
      slot.need('condition', Label).string = (skill.cell.Lock && skill.condition) || '';
      setTap(slot, () => (skill.open ? skill.open() : showTip(skill)));
    });
    const [{ cell, desc, prefix }] = skills.length === 1 ? skills : [{} as ShownSkill];
    this.words.active = prefix !== undefined;
    if (prefix === undefined) return;
    showDarkRainBow(prefix + cell.Name, this.LabelName, cell.Quality);
    this.RichTextDesc.string = desc;
  }
}
