import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { nameOf, showContestant } from '#s/m/match/com/v/contestants';
import { TitleIcon } from '#s/uts/TitleIcon';
import { TopCpM } from '../TopCpM';

const CHAMPION_TITLE = 300_400;

/** The last champion of the peak contest. */
export class TCPlay extends CmpBse {
  declare static readonly I: TCPlay | null;

  static Show(parent: Node): void {
    if (TCPlay.I) TCPlay.I.setData();
    else UIMgr.I.showPrefab('p/m/arena/topCpt/com/TCPlay', parent);
  }

  n_ying!: Node;
  n_role!: Node;
  titleHolder!: Node;
  nick!: Label;

  override start(): void {
    this.setData();
  }

  setData(): void {
    const champion = TopCpM.I.getNLWi();
    const record = champion?.UserId ? RoleM.I.GetUser(champion).d : null;
    this.n_ying.active = !record;
    this.n_role.active = this.titleHolder.active = Boolean(record);
    this.nick.string = record ? nameOf(record) : '虚位以待';
    if (!record) return;
    showContestant(this.n_role, record, false);
    TitleIcon.setTitleAmin(CHAMPION_TITLE, this.titleHolder);
  }
}
