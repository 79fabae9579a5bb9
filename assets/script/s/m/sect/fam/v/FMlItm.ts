import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { FamilySummary } from '#types/proto';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { showFamilyBadge } from './familyBadge';

/** One family of a list. */
export class FMlItm extends CmpBse {
  s_MC!: Sprite;
  l_MC!: Label;
  symbol!: Sprite;
  l_name!: Label;
  l_LeadN!: Label;
  l_Lev!: Label;
  l_Mem!: Label;
  /** The popup's rows have neither. */
  btn_CZ: Node | null = null;
  btn_YSQ: Node | null = null;
  famId = '';
  SelIdx = 0;

  setData({ Id, Name, World, LeaderNick, Level, MemberCount, IsApply, SymbolId }: FamilySummary, rank: number): void {
    this.famId = Id;
    this.SelIdx = rank;
    showPlace(this.s_MC, this.l_MC, rank, 'i/com/g/phb_bm_');
    showFamilyBadge(this.symbol, SymbolId);
    this.l_name.string = WorldStrFormat(World) + Name;
    this.l_LeadN.string = `族长：${WorldStrFormat(World)}${LeaderNick}`;
    this.l_Lev.string = `LV.${Level}`;
    this.l_Mem.string = `${MemberCount}/${Config.I.Cfg_Family_Level_Data[Level]?.MaxNum ?? 0}`;
    if (!this.btn_CZ || !this.btn_YSQ) return;
    this.btn_CZ.active = !RoleM.I.d.FamilyId && !IsApply;
    this.btn_YSQ.active = !RoleM.I.d.FamilyId && IsApply > 0;
  }

  apply(): void {
    SectM.I.family.FamApySel = this.SelIdx;
    SectN.I.CSAplyJoin(this.famId);
  }
}
