/*
 * Puts a timed award for one formation on the top layer of the interface. The index is passed in
 * and not read from the current choice, which may have changed since the activation was requested.
 */
import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Item } from '#m/uts/itemTexts';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { TimedAward } from '#s/com/v/TimedAward';
import { QMDJM } from '../QMDJM';
import { showDiagram } from './diagram';

/** A formation that has just been activated. */
export class QMDJGt extends TimedAward {
  static Show(index: number): void {
    UIMgr.I.showPrefab('p/m/qmdj/QMDJGt', GmMgr.I.topUI, (node) => node.need('', QMDJGt).setData(index));
  }

  diagram!: Node;

  setData(index: number): void {
    const { Name, NeedItem } = QMDJM.I.getQMDJDBCurr(index);
    showDiagram(this.diagram, index);
    // The frame's quality is that of the item that activates the formation, or 0 if the item has
    // no row.
    setSprite(this.iQua, gSkinR(Config.I.GetCfgItem(String2Item(NeedItem).id)?.Quality ?? 0));
    this.tName.string = Name;
  }
}
