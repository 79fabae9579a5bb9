import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { JJCRole, S2CJJCList } from '#types/proto';

export type ArenaPrize = Row<'Cfg_JJCPrize_Data'>;

export interface Opponent {
  role: RoleM;
  jjcRole: JJCRole;
  /** 1 on the podium, else 2. */
  pos: 1 | 2;
}

const SEATS = 3;

/** The arena: the opponents on offer and the prizes of the ladder. */
export class JJCM extends ModBse {
  static get I(): JJCM {
    return single(JJCM);
  }

  /** The podium by rank, with gaps, and then the others. */
  JJCList: (Opponent | undefined)[] = [];
  /** The first of the ladder, from the tap on him until his card is filled. */
  NO1ID = 0;

  setJJCList({ Roles }: S2CJJCList): void {
    const podium: Opponent[] = [];
    const rest: Opponent[] = [];
    for (const jjcRole of Roles) {
      const role = RoleM.I.GetUser(jjcRole);
      const seat = role.d.JJCRank - 1;
      if (seat >= 0 && seat < SEATS && !podium[seat]) podium[seat] = { role, jjcRole, pos: 1 };
      else rest.push({ role, jjcRole, pos: 2 });
    }
    this.JJCList = [...podium, ...rest];
  }

  getJJCPrize(): ArenaPrize[] {
    return rowsOf(Config.I.Cfg_JJCPrize_Data).toSorted((a, b) => a.RankMin - b.RankMin);
  }

  getJJCPrizeByRank(rank: number): ArenaPrize {
    const holds = ({ RankMin, RankMax }: ArenaPrize) => rank >= RankMin && (!RankMax || rank <= RankMax);
    return rowsOf(Config.I.Cfg_JJCPrize_Data).find(holds) ?? Config.I.initItem<ArenaPrize>('Cfg_JJCPrize');
  }
}
