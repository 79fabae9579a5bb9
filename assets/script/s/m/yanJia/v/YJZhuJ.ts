import { Label, type Node } from '#engine';
import { Views } from '#m/ui/Views';
import { num2Word } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { SknExtUp } from '#s/com/v/SknExtUp';
import { FuncType } from '#s/m/grade/FuncType';
import type { ExtRow, SkinExtSkillInfo } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { CASTING_RULES } from '../ids';
import { YanJM } from '../YanJM';

/** The half ellipse on which a grade's levels lie, from the left over the top. */
export const ARC = { x: 250, y: 205 };

/** The casting page of the mecha's skins. */
export class YJZhuJ extends SknExtUp {
  override funcType: number = FuncType.YanJa;
  override shfx = '铸甲';
  override shfxType = '品';
  override shfxType2 = '品级';
  override helpId = CASTING_RULES;
  /** The mask over the lit arc. */
  grayLine!: Node;

  override onLoad(): void {
    super.onLoad();
    this.starLayout.active = true;
    this.onLeave = () => Views.YJPan.I?.colse();
  }

  protected override drawStep(skin: SInfo, next: ExtRow): void {
    super.drawStep(skin, next);
    setSprite(this.sideGradeSpr, `i/m/yanJia/f_${next.GCGrade}`);
    const count = SkinM.I.gComStaChaMax(skin.id, this.type).levMap[next.GCGrade] ?? 0;
    const way = this.isMax ? 1 : (next.GCLevel - 1) / Math.max(1, count - 1);
    this.grayLine.width = ARC.x * (1 - Math.cos(Math.PI * way));
  }

  /** The grade stands beside it as a picture. */
  protected override levelName({ GCLevel }: ExtRow): string {
    return `·${num2Word(GCLevel)}品`;
  }

  protected override describe(row: ExtRow): string {
    return YanJM.I.gSknExtSkill(row) || super.describe(row);
  }

  protected override nodePlaces(count: number): [x: number, y: number][] {
    const angles = Array.from({ length: count }, (_, at) => (Math.PI * at) / Math.max(1, count - 1));
    return angles.map((angle) => [-ARC.x * Math.cos(angle), ARC.y * Math.sin(angle)]);
  }

  protected override drawNode(node: Node, level: number, isLit: boolean): void {
    super.drawNode(node, level, isLit);
    node.need('Label', Label).string = num2Word(level);
  }

  protected override showSkillTip(skill: SkinExtSkillInfo): void {
    Views.FextSkt.Show(skill, this.skin, this.type);
  }
}
