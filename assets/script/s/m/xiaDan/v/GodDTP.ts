import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { powerOf } from '#s/com/attr/Attribute';
import { Attribute } from '#s/com/attr/AttrModel';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { DrugM } from '#s/m/drug/DrugM';
import { GOD_KINDS } from '#s/m/drug/ids';
import { showLines } from './lines';

/** What the four god pills give together. */
export class GodDTP extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<GodDTP>({
      prefabName: 'p/m/xiaDan/GodDTP',
      title: '神丹总属性',
      size: { width: 650, height: 600 },
    });
  }

  fightValue!: ZhanLiNode;
  tAttr!: Node;
  bAttr!: Node;

  override onShow(): void {
    const kinds = GOD_KINDS.map((kind) => DrugM.I.godAttrs(kind));
    const total = Attribute.Sum(kinds.map(({ base }) => base));
    const bonuses = kinds.flatMap(({ raised, percent }) => (raised ? [[raised, percent] as const] : []));
    showLines(
      this.tAttr,
      total.attrs.map(({ name, value }) => [name, String(value)]),
    );
    showLines(this.bAttr, bonuses.length ? bonuses : [['暂未激活', '']]);
    this.fightValue.show(powerOf(kinds));
  }
}
