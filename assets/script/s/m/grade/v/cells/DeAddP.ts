import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import type { Attribute } from '#s/com/attr/Attribute';
import { GetStr } from '#s/com/attr/attrTexts';
import { AttrSheet } from '#s/com/v/AttrSheet';

/** `t` is the group's name, without the word for attributes. */
type Groups = readonly { t: string; a?: Attribute | null }[];

/** Attribute groups under a title. Groups without attributes are left out. */
export class DeAddP extends AttrSheet {
  static Show(groups: Groups, title?: string): void {
    UIMgr.I.showPrefab('p/m/grade/com/DeAddP', GmMgr.I.topUI, (node) => node.need('', DeAddP).upUi(groups, title));
  }

  upUi(groups: Groups | null | undefined, title = '为角色加成属性'): void {
    if (!groups?.length) {
      this.colse();
      return;
    }
    const sections = groups.flatMap(({ t, a }) =>
      a?.attrs.length ? { title: `${t}属性`, text: GetStr(a, 1, '\n') } : [],
    );
    this.showSections(title, sections);
  }
}
