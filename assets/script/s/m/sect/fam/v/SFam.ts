import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { shareOf } from '#s/com/PrgBase';
import { FamCptFn } from '../../famCpt/ids';
import { FamilyPos, LevelPrizeKind } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { fullName } from '../../texts';
import { SecLvR } from '../../zongm/v/SecLvR';
import { FamCrtKind, PERCENT_PER_ONLINE } from '../ids';
import { BufTip } from './BufTip';
import { FamCrt } from './FamCrt';
import { FamDnt } from './FamDnt';
import { FamHalo } from './FamHalo';
import { FamPgl } from './FamPgl';
import { FamPgl1 } from './FamPgl1';
import { FamSkil } from './FamSkil';
import { showFamilyBadge } from './familyBadge';

/** The own family: name, level and halo, and the ways to all that it offers. */
export class SFam extends CmpBse {
  symbol!: Sprite;
  famName!: Label;
  leader!: Label;
  level!: Label;
  growth!: ProgressBar;
  growthText!: Label;
  members!: Label;
  power!: Label;
  contribution!: Label;
  online!: Label;
  headsOnly!: Node;
  bonuses!: Node;
  halo!: Label;
  btnHalo!: Node;

  private onlineCount = 0;

  override onLoad(): void {
    this.addE(EId.On_Sect_FamInfo, this.refreshUI);
    this.addE(EId.On_Sect_FanRefresh, this.ask);
  }

  override onEnable(): void {
    this.refreshUI();
    this.ask();
  }

  refreshUI(): void {
    const model = SectM.I.family;
    const family = model.getFamInfo();
    if (!family) return;
    const { Name, Level, Exp, SymbolId, Members, HaloId, OfferedHaloId } = family;
    const [row, next] = [Level, Level + 1].map((level) => Config.I.Cfg_Family_Level_Data[level]);
    const head = Members.find(({ Pos }) => Pos === FamilyPos.head);
    const own = Members.find(({ Id }) => Id === RoleM.I.d.UserId);
    const { s_name, s_Desc } = model.getHoleInfo(HaloId, Level);
    this.onlineCount = Members.filter(({ OfflineTime }) => !OfflineTime).length;
    showFamilyBadge(this.symbol, SymbolId);
    this.famName.string = Name;
    this.leader.string = `族长：${head ? fullName(head) : '虚位以待'}`;
    this.level.string = `Lv.${Level}`;
    this.growthText.string = next ? `${Exp}/${next.Exp}` : '已满级';
    this.growth.progress = next ? shareOf(Exp, next.Exp) : 1;
    this.members.string = `${Members.length}/${row?.MaxNum ?? 0}`;
    this.power.string = ConvertNum(Members.reduce((sum, { FV }) => sum + FV, 0));
    this.contribution.string = ConvertNum(own?.Exp ?? 0);
    this.online.string = `+${this.onlineCount * PERCENT_PER_ONLINE}%`;
    this.headsOnly.active = own?.Pos === FamilyPos.head;
    this.halo.string = s_name ? `【${s_name}】${s_Desc}` : '尚未启用家族光环';
    this.btnHalo.active = OfferedHaloId > 0;
    FamSkil.fill(this.bonuses, model.getFamBuff(Level));
  }

  rename(): void {
    FamCrt.show(FamCrtKind.rename);
  }

  changeBadge(): void {
    FamCrt.show(FamCrtKind.badge);
  }

  openPrizes(): void {
    SecLvR.show(LevelPrizeKind.family);
  }

  explainOnline(): void {
    BufTip.Show(this.onlineCount, this.onlineCount * PERCENT_PER_ONLINE);
  }

  refreshHalo(): void {
    FamHalo.show({ SkillId: SectM.I.family.getFamInfo()?.OfferedHaloId ?? 0 });
  }

  donate(): void {
    FamDnt.show();
  }

  compareLevels(): void {
    FamPgl.show();
  }

  listRights(): void {
    FamPgl1.show();
  }

  openArena(): void {
    Link.I.To(FamCptFn.arena);
  }

  private ask(): void {
    if (this.node.activeInHierarchy) SectN.I.CFamInfo();
  }
}
