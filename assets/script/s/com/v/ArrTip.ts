import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import type { Attribute } from '../attr/Attribute';
import { GetStr } from '../attr/attrTexts';
import { AttrSheet } from './AttrSheet';

/** A title with an attribute set, or with a description. */
export interface ArrEntry {
  t: string;
  a?: Attribute | null;
  desc?: string;
}

/** Titled entries, each an attribute set or a description. */
export class ArrTip extends AttrSheet {
  static Show(entries: readonly ArrEntry[], title?: string): void {
    UIMgr.I.showPrefab('p/com/widget/ArrTip', GmMgr.I.topUI, (node) => node.need('', ArrTip).upUi(entries, title));
  }

  upUi(entries: readonly ArrEntry[] | null | undefined, title = '为角色加成属性'): void {
    if (!entries?.length) {
      this.colse();
      return;
    }
    const section = ({ t, a, desc = '' }: ArrEntry) => ({
      title: t,
      text: a?.attrs.length ? GetStr(a, 1, '\n') : desc,
    });
    this.showSections(title, entries.map(section));
  }
}
