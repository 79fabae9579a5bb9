/*
 * Shows up to three groups of rewards in a small popup. `Show` fits the frame to the number of
 * filled groups and hands its arguments on to `onShow`. There the order matters: the titles are
 * settled before `upt` writes them to the labels, and a rule from the options comes after `upt`,
 * since it replaces the one written there.
 */
import type { Label, Node, Prefab } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItemList } from '#s/com/item/itemLists';
import { OwnExit } from '#s/com/SceQut';
import type { ItemData } from '#types/proto';
import { showRewards } from './rewardCells';

/** Entries of item, mark and count; or items. */
type Group = string | readonly ItemData[];

export interface PreviewOptions {
  instanceType?: number;
  titles?: readonly string[];
  showsTip?: boolean;
  /** In place of the usual rule about owners. */
  rule?: string;
}

const SIZE = { width: 650, height: 666, group: 160, empty: 240 };

/** The preview of a boss's rewards: what drops, what its owner gets, and what the last blow does. */
export class HRdPre extends WinSm<WinFS1> {
  /** Empty groups are left out. */
  static Show(groups: readonly Group[], options: PreviewOptions = {}): void {
    const filled = groups.filter(({ length }) => length).length;
    // Each group short of three takes 160 off the height: two filled groups give 666 - 160 = 506,
    // one gives 346. None would give 186, which is raised to 240.
    const height = Math.max(SIZE.empty, SIZE.height - SIZE.group * (3 - filled));
    const frame = { prefabName: 'p/m/boss/HRdPre', title: '奖励预览', size: { width: SIZE.width, height } };
    UIMgr.I.showWinFSmall1<HRdPre>(frame, groups, options);
  }

  sections: Node[] = [];
  boxes: Node[] = [];
  lbl_tlt: Label[] = [];
  /** The rule: who gets what. */
  lbl_btm!: Label;
  tipBox!: Node;
  cell!: Prefab;
  titleArrStr: readonly string[] = ['掉落预览', '归属预览', '幸运奖励'];

  override onShow([groups = [], options = {}]: [(readonly Group[])?, PreviewOptions?]): void {
    this.setTitle(options.titles ?? []);
    this.upt(groups[0], groups[1], groups[2], options.instanceType);
    this.setTipsText(options.rule ?? '');
    this.SOHTip(options.showsTip ?? true);
  }

  setTitle(titles: readonly string[]): void {
    // A list shorter than the sections is dropped as a whole, so that no label is left without a
    // title. The empty list that stands for a missing option thus keeps the defaults.
    if (titles.length >= this.sections.length) this.titleArrStr = titles;
  }

  SOHTip(show: boolean): void {
    this.tipBox.active = show;
  }

  setTipsText(text: string): void {
    // An empty text keeps the rule that `upt` has written.
    if (text) this.lbl_btm.string = text;
  }

  upt(drop: Group = '', owner: Group = '', lucky: Group = '', instanceType = 0): void {
    // Needs a lucky group as well as the instance type. The third title is then fixed, even if the
    // options bring titles of their own.
    const isEntrusted = lucky.length > 0 && instanceType === OwnExit.RelicContest;
    const rule = `归属者独得归属奖励且首领掉落爆率双倍${lucky.length ? '\n最后一击者额外获得幸运奖励' : ''}`;
    [drop, owner, lucky].forEach((group, index) => {
      this.sections[index].active = group.length > 0;
      this.lbl_tlt[index].string = isEntrusted && index === 2 ? '委托奖励' : this.titleArrStr[index];
      if (typeof group === 'string') showRewards(this.boxes[index], this.cell, group);
      else ShowItemList(this.boxes[index], group, { needLevel: true });
    });
    this.setTipsText(isEntrusted ? '归属者独得归属奖励被委托者获得委托奖励' : rule);
  }
}
