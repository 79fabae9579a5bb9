import { type Node, Sprite } from '#engine';
import { setSprite, setState } from '#m/uts/sprites';
import { SknExtUp } from '#s/com/v/SknExtUp';
import { FuncType } from '#s/m/grade/FuncType';
import type { ExtRow, SkinExtSkillInfo } from '#s/m/skin/extensions';
import { FairyM } from '../../FairyM';
import { FextSkt } from '../tips/FextSkt';
import { FairyP } from '../window/FairyP';

/** Ascension: the extension of the merged fairy's skins. */
export class FyCxBI extends SknExtUp {
  override funcType: number = FuncType.FairyCx;
  override shfx = '升仙';
  override shfxType = '层';
  override shfxType2 = '层数';
  override helpId = 20_246;
  override onLeave = () => FairyP.I?.colse();

  protected override levelName({ GCGrade, GCLevel }: ExtRow): string {
    return `${FairyM.I.skinExtLabList[GCGrade - 1]}${GCLevel}层`;
  }

  protected override describe(row: ExtRow): string {
    return FairyM.I.gFairySknExtSkill(row);
  }

  /** The flowers bear the level. */
  protected override drawNode(node: Node, level: number, isLit: boolean): void {
    setSprite(node.need('icon', Sprite), `i/m/fairy/c_${level}`);
    setState(node.need('icon', Sprite), !isLit);
  }

  protected override showSkillTip(skill: SkinExtSkillInfo): void {
    FextSkt.Show(skill, this.skin, FuncType.FairyCx);
  }
}
