/*
 * Draws the transformation page of the companions' skins on top of the general extension page,
 * which calls these overrides while it works. The skins, their badges, figures, level names, skill
 * texts and node places come from GhostM and SkinM. A skin's id leads to its companion through
 * ghsobjid, which counts from 1, while the indexes used here count from 0.
 */
import { type Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { SknExtUp } from '#s/com/v/SknExtUp';
import { FuncType } from '#s/m/grade/FuncType';
import type { ExtRow, SkinExtSkillInfo } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { canTransform } from '../../chances';
import { GhostM } from '../../GhostM';
import { GhostSkin } from './GhostSkin';
import { GhtSkilTip } from './GhtSkilTip';
import { stepName } from './stepNames';

/** Fits the ring of level nodes between the name plate and the foot of the stage. */
const RING = { squeeze: 0.85, lift: 24 };

/** The extension page, as the transformation of the five companions' skins. */
export class GhtGodPage extends SknExtUp {
  override funcType: number = FuncType.ZorvanSkin1;
  override shfx = '化神';
  override shfxType = '层';
  override shfxType2 = '层数';
  override helpId = 20412;

  protected override readonly skillPrefix = '';

  protected override skins(): SInfo[] {
    return SkinM.I.gHuanShenSkin();
  }

  /**
   * canTransform takes the companion's number as it is, without the step down to an index.
   */
  protected override hasBadge({ id }: SInfo): boolean {
    return canTransform(GhostM.I.ghsobjid(id));
  }

  /**
   * A companion that isn't unlocked gives a message and false, with nothing changed. Otherwise
   * currIdx is set before the event and the window, so that whatever reads the current companion
   * finds the new one.
   */
  protected override toSkinPage({ id }: SInfo): boolean {
    const index = GhostM.I.ghsobjid(id) - 1;
    if (!GhostM.I.currZVNData(index).Zorvan.Unlock) {
      MsgToast.Show('当前Zorvan未激活，暂无法激活皮肤');
      return false;
    }
    GhostM.I.currIdx = index;
    E.I.onE(EId.On_ZV_RoleClk, index);
    GhostSkin.Show(index);
    return true;
  }

  /**
   * The holder is emptied when the skin has no aura, or the one of the skin drawn before would
   * stay.
   */
  protected override drawFigure(skin: SInfo): void {
    const aura = GhostM.I.auraOf(skin);
    super.drawFigure(skin);
    setSprite(this.backdrop, SkinM.I.gHSSpritBg(this.type));
    if (aura) loopOn(this.gradEfNd, aura);
    else emptyHolder(this.gradEfNd);
  }

  protected override levelName(row: ExtRow): string {
    return stepName(row);
  }

  protected override describe(row: ExtRow): string {
    return GhostM.I.gGhostExtSkill(row, GhostM.I.ghsobjid(this.skin.id) - 1);
  }

  /**
   * Only the height is changed: with a squeeze of 0.85 and a lift of 24, a y of 100 becomes 109
   * and one of -100 becomes -61.
   */
  protected override nodePlaces(count: number): [x: number, y: number][] {
    return SkinM.I.gPosList(count).map(([x, y]) => [x, y * RING.squeeze + RING.lift]);
  }

  protected override drawNode(node: Node, level: number, isLit: boolean): void {
    setSprite(node.need('icon', Sprite), SkinM.I.gHSCircleNd(this.type));
    super.drawNode(node, level, isLit);
  }

  protected override showSkillTip(skill: SkinExtSkillInfo): void {
    GhtSkilTip.Show(skill, this.skin, this.type);
  }
}
