import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import type { Attribute } from '../attr/Attribute';
import { GetStr } from '../attr/attrTexts';
import { AttrSheet } from './AttrSheet';

type Sets = readonly (Attribute | null | undefined)[];

/** What a feature adds to the role: attribute sets under their subtitles. Sets that are worth nothing are left out. */
export class AttrDetail extends AttrSheet {
  static Show(sets: Sets, title = '', subtitles: readonly string[] = [], y = 0): void {
    UIMgr.I.showPrefab('p/com/widget/AttrDetail', GmMgr.I.topUI, (node) => {
      const popup = node.need('', AttrDetail);
      popup.setData(sets, title, subtitles);
      popup.panel.y = y;
    });
  }

  setData(sets: Sets, title: string, subtitles: readonly string[]): void {
    const sections = sets.flatMap((set, index) =>
      set && set.fightValue > 0 ? { title: subtitles[index] ?? '', text: GetStr(set, 1, '\n') } : [],
    );
    this.showSections(title || '属性加成', sections);
  }
}
