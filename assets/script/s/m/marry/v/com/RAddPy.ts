import type { Label, Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import type { Attribute } from '#s/com/attr/AttrModel';
import { AttrSheet } from '#s/com/v/AttrSheet';
import { WedSheet } from '../../ids';

type Sets = (Attribute | undefined)[];
type Buff = { Desc: string; Title: string };

const BLOCKS: Record<WedSheet, string[]> = {
  [WedSheet.house]: ['房屋基础', '房屋升级'],
  [WedSheet.ring]: ['缘戒基础', '缘戒升级', '缘戒共鸣'],
  [WedSheet.intimacy]: ['亲密度升级'],
  [WedSheet.tokenLevels]: ['信物升级总'],
  [WedSheet.tokenGrades]: ['信物升阶总'],
  [WedSheet.token]: ['信物升阶', '信物技能升级'],
};

/** What house, ring, intimacy or tokens add to the role. */
export class RAddPy extends AttrSheet {
  static Show(kind: WedSheet, sets: Sets, buff?: Buff): void {
    UIMgr.I.showPrefab('p/m/marry/RAddPy', GmMgr.I.topUI, (node) => node.need('', RAddPy).upUi(kind, sets, buff));
  }

  node_4!: Node;
  Desc!: RichText;
  D_title!: Label;

  upUi(kind: WedSheet, sets: Sets, buff?: Buff): void {
    const isTotal = kind === WedSheet.tokenLevels || kind === WedSheet.tokenGrades;
    const blocks = sets.flatMap((set, at) => {
      const lines = set?.attrs.filter(({ value }) => value || isTotal) ?? [];
      return lines.length
        ? { title: BLOCKS[kind][at], text: lines.map(({ name, value }) => `${name}+${value}`).join('\n') }
        : [];
    });
    this.node_4.active = Boolean(buff);
    this.Desc.string = `<color=#6ce1fc>信物Buff</c><color=#ffffff>属性 +${buff?.Desc ?? 0}%</c>`;
    this.D_title.string = `(${buff?.Title ?? ''})`;
    this.showSections(kind >= WedSheet.tokenLevels ? '为角色加成属性' : '属性加成', blocks);
  }
}
