import { Label, type Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { bobOver } from '#m/uts/motion';
import { setState } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';
import { GradeM } from '#s/m/grade/GradeM';
import { MarsM } from '../../MarsM';
import { chartPlaces, type Place } from './chartPlaces';

/** The constellation of a tier: its nodes, lit as far as they are reached, and a marker over the next. */
export class MarStar extends CmpBse {
  line!: Node;
  star!: Node;
  marker!: Node;
  bgEff!: Node;

  private preSelInx = 0;

  override onLoad(): void {
    AiaCfg.I.showEffect('e/mars/ui_8274', this.bgEff, 'loop');
  }

  /** `selected` counts from 0. Without it the nodes take no taps. */
  initui(lit: number, tier: number, skinId: number, selected?: number): void {
    const places = chartPlaces(skinId, tier, GradeM.I.gGoldMaxStr(skinId).levMap[tier] ?? 0);
    this.preSelInx = selected ?? -1;
    UtilsCC.I.ensureListableChildren(this.line, Math.max(0, places.length - 1));
    showEach(this.star, places, (node, [x, y], at) => {
      node.name = `node${at + 1}`;
      node.x = x;
      node.y = y;
      node.need('c').active = at === selected;
      node.need('e').active = at < lit;
      node.need('Label', Label).string = MarsM.I.nodeName(at + 1);
      setState(node.need('icon', Sprite), at >= lit);
      if (at < lit) AiaCfg.I.showEffect('e/mars/ui_8273', node.need('e'), 'loop');
      setTap(node, selected !== undefined && (() => this.choose(at)));
      if (at > 0) this.join(this.line.children[at - 1], places[at - 1], places[at], at <= lit);
    });
    bobOver(this.marker, places.at(lit));
  }

  private choose(at: number): void {
    if (at !== this.preSelInx) E.I.onE(EId.On_WarriorGoldChaStarSel, at + 1);
  }

  private join(line: Node, [x, y]: Place, [toX, toY]: Place, isLit: boolean): void {
    line.position = { x, y };
    line.width = Math.hypot(toX - x, toY - y);
    line.angle = (Math.atan2(toY - y, toX - x) * 180) / Math.PI;
    setState(line.need('', Sprite), !isLit);
  }
}
