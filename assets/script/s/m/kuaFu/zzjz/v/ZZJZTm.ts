import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getBorderImg, gHeroQ } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { JZM } from '../JZM';

interface CardOptions {
  Q?: number;
  GradeLev?: number;
  Level?: number;
  recomHead?: boolean;
}

/** The hero who stands for a member of a nine-provinces team. */
export class ZZJZTm extends CmpBse {
  static Show(heroId: number, parent: Node, options: CardOptions = {}): void {
    if (!parent.isValid) return;
    const fill = () => parent.getChildByName('ZZJZTm')?.need('', ZZJZTm).fill(heroId, options);
    const callFunc = (node: Node) => {
      // Another call may have been quicker.
      if (parent.getChildByName('ZZJZTm') !== node) node.destroy();
      fill();
    };
    if (parent.getChildByName('ZZJZTm')) fill();
    else UIMgr.I.createUi({ prefabName: 'p/m/kuafu/zzjz/com/ZZJZTm', parent, callFunc });
  }

  head!: Sprite;
  frame!: Sprite;
  qualityMark!: Sprite;
  titleMark!: Node;
  nameLab!: Label;
  gradeLab!: Label;
  levelLab!: Label;

  private fill(heroId: number, { Q, GradeLev, Level, recomHead = false }: CardOptions): void {
    const hero = JZM.I.gHeroInfo(heroId);
    if (!hero) return;
    const quality = Q || hero.Quality;
    setSprite(this.head, `i/m/kuafu/zzjz/${hero.Id}`);
    setSprite(this.frame, getBorderImg(quality));
    setSprite(this.qualityMark, gHeroQ(quality));
    this.titleMark.active = this.nameLab.node.active = recomHead;
    if (recomHead) showRainBowStr(hero.Name, this.nameLab, quality);
    this.gradeLab.string = GradeLev ? `+${GradeLev}` : '';
    this.levelLab.string = Level ? String(Level) : '';
  }
}
