import { Label, type Node, type ProgressBar } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { shareOf } from '#s/com/PrgBase';
import type { SectMember } from '#types/proto';
import { PrizeState, SectFn } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { SPerIt } from './SPerIt';

/** The own prestige, the day's boxes, the ways to earn more, and the members by theirs. */
export class Reputa extends CmpBse {
  held!: Label;
  today!: Label;
  bar!: ProgressBar;
  /** Each with the children "need" and "claimed". */
  boxes: Node[] = [];
  list!: List;

  private members: SectMember[] = [];

  override onLoad(): void {
    for (const [at, box] of this.boxes.entries()) UIMgr.I.clk(box, () => this.openBox(at + 1), this);
    this.addEach([EId.On_Sect_Prestige, RoleM.I.getAttrEId('SectPrestige')], this.upUi);
    this.addE(EId.On_Sect_Members, this.showMembers);
    this.upUi();
  }

  upUi(): void {
    const { Today } = SectM.I.prestige;
    const rows = rowsOf(Config.I.Cfg_SectPrestige_Data);
    this.held.string = `我的声望：${RoleM.I.d.SectPrestige}`;
    this.today.string = Today;
    // The boxes stand evenly along the bar, whatever they need.
    const stretches = rows.map(({ Need }, at) => {
      const from = rows[at - 1]?.Need ?? 0;
      return shareOf(Math.max(0, Today - from), Need - from);
    });
    this.bar.progress = shareOf(
      stretches.reduce((sum, share) => sum + share, 0),
      rows.length,
    );
    for (const [at, box] of this.boxes.entries()) {
      box.need('need', Label).string = rows[at]?.Need ?? '';
      box.need('claimed').active = SectM.I.prestigeState(at + 1) === PrizeState.claimed;
    }
    SectN.I.CMembers();
  }

  renderRow(item: Node, index: number): void {
    item.need('', SPerIt).setData(this.members[index], index);
  }

  goWorship(): void {
    Link.I.To(SectFn.contest);
  }

  goBounties(): void {
    Link.I.To(SectFn.bounty);
  }

  goMountains(): void {
    Link.I.To(SectFn.mountains);
  }

  private openBox(id: number): void {
    const { Need = 0, Prize = '' } = Config.I.Cfg_SectPrestige_Data[id] ?? {};
    const state = SectM.I.prestigeState(id);
    if (state === PrizeState.ready) SectN.I.CPrestigePrize(id);
    else Views.RwdPev.Show(-1, Prize, false, state === PrizeState.claimed ? '今日已领取' : `今日声望达到${Need}可领取`);
  }

  private showMembers(): void {
    this.members = SectM.I.members.toSorted((a, b) => b.SectExp - a.SectExp);
    this.list.numItems = this.members.length;
  }
}
