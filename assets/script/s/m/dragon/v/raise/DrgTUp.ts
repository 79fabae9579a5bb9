import type { Label, Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { Attribute } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import type { HeldItem } from '#s/m/bag/BagM';
import { DragonM } from '../../DragonM';
import { soulBase, soulExtras } from '../../dragonAttrs';
import { soulRow } from '../../souls';
import { DrgTUI } from './DrgTUI';

const paired = (before: Attribute, after: Attribute) =>
  after.attrs
    .toSorted((a, b) => a.attrType - b.attrType)
    .map((now) => ({ now, old: before.attrs.find(({ attrType }) => attrType === now.attrType) }));

/** The result of a level-up: what stayed, what rose and what is new. */
export class DrgTUp extends CmpBse {
  static Show(before: HeldItem, after: HeldItem): void {
    UIMgr.I.showPrefab('p/m/dragon/DrgTUp', GmMgr.I.topUI, (node) => node.need('', DrgTUp).showInfo(before, after));
  }

  SpriteIcon!: BgItem;
  lab_curLv!: Label;
  lab_netLv!: Label;
  add_Attr!: Node;
  skillDesc!: RichText;

  showInfo(before: HeldItem, after: HeldItem): void {
    const oldLevel = before.itemData.Lev;
    const { Lev, IId } = after.itemData;
    this.SpriteIcon.fill({ IId }, { needLink: false });
    this.lab_curLv.string = `${oldLevel}级`;
    this.lab_netLv.string = `${Lev}级`;
    const lines = [
      ...paired(soulBase(before, oldLevel), soulBase(after, Lev)),
      ...paired(soulExtras(before), soulExtras(after)),
    ];
    showEach(this.add_Attr, lines, (cell, { old, now }) => cell.need('', DrgTUI).setData(old, now));
    this.skillDesc.string = DragonM.I.gSkillDesc(soulRow(after)?.SkillId ?? 0, Lev);
  }
}
