import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { gSkinR } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { TimedAward } from '#s/com/v/TimedAward';
import { FuncType } from '#s/m/grade/FuncType';
import type { SInfo } from '#s/m/skin/SInfo';
import type { MarStar } from './MarStar';

const LIT_NODES = 5;

/** A war god who has completed a tier of the star change, under its lit constellation. */
export class MrsCGt extends TimedAward {
  static Show(skin: SInfo): void {
    UIMgr.I.showPrefab('p/m/mars/MrsCGt', GmMgr.I.topUI, (node) => node.need('', MrsCGt).initUI(skin));
  }

  override remainTime = 5;

  chart!: MarStar;
  figure!: Node;
  tip1!: Label;
  tip2!: Label;

  initUI(skin: SInfo): void {
    const { UnLockGoldWarriorTips1 = '', UnLockGoldWarriorTips2 = '' } = Config.I.Cfg_GoldChange_Cfg;
    showRainBowStr(skin.n, this.tName, skin.q);
    setSprite(this.iQua, gSkinR(skin.q));
    this.tip1.string = String(UnLockGoldWarriorTips1);
    this.tip2.string = String(UnLockGoldWarriorTips2);
    showSkinFigure(this.figure, FuncType.Warrior, skin);
    this.chart.initui(LIT_NODES, 1, skin.id);
  }

  protected override secondsShown(left: number): number {
    return Math.ceil(left);
  }
}
