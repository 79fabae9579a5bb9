import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import type { SectMember } from '#types/proto';
import { SectRow } from '../../zongm/v/SectRow';

/** A member, by the prestige earned. */
export class SPerIt extends SectRow {
  setData(member: SectMember, index: number): void {
    const { Id, Job, World, FamilyName, SectExp, Fv } = member;
    const detail = `家族：${FamilyName ? WorldStrFormat(World) + FamilyName : '无'}`;
    this.draw(index, {
      ...member,
      userId: Id,
      job: Job,
      detail,
      value: `声望 ${SectExp}`,
      note: `战力 ${ConvertNum(Fv)}`,
    });
  }
}
