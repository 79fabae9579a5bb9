import type { Node } from '#engine';
import { ConvertNum } from '#m/uts/numbers';
import { levelText } from '#m/uts/packedNumbers';
import { NodVip } from '#s/com/v/NodVip';
import type { SectMember } from '#types/proto';
import { GREEN, lastSeen } from '../../texts';
import { SectRow } from './SectRow';

/** One member of the sect. */
export class Membe extends SectRow {
  Vip!: Node;

  setData(member: SectMember, index: number): void {
    const { Id, Job, Level, SectExp, Fv, OfflineTime, VipLv, HideVIP } = member;
    const state = OfflineTime
      ? { note: lastSeen(OfflineTime), noteColor: '#ab9495' }
      : { note: '在线', noteColor: GREEN };
    const figures = { detail: `${levelText(Level)}　贡献 ${ConvertNum(SectExp)}`, value: `战力 ${ConvertNum(Fv)}` };
    this.draw(index, { ...member, userId: Id, job: Job, ...figures, ...state });
    NodVip.setVipItem(this.Vip, VipLv, HideVIP, 0.75);
  }
}
