import type { Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { Attribute } from '#s/com/attr/AttrModel';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { Growth, LockUnit, SkillCellKind } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { setOfRow } from '#s/m/hero/v/sets';
import type { SInfo } from '#s/m/skin/SInfo';
import { PInfoM } from '../../PInfoM';
import { PartnerPage } from '../partners/PartnerPage';
import { type BoySkill, showBoySkills } from '../skins/skillRows';
import { PBoyIt } from './PBoyIt';
import { PBoyMd } from './PBoyMd';
import { PBoyTy } from './PBoyTy';

/** Another player's fairy boy and fairy girl. */
export class PFayBoy extends PartnerPage {
  boyILy!: Node;
  Cnt!: Node;

  _boySel = 0;
  currSkin = 0;

  override onLoad(): void {
    this.addE(EId.On_FBoy_Sel, this.selFBoy);
  }

  override follow(): void {
    this._boySel ||= PInfoM.I.getFBoy() || PInfoM.I.getFGrl();
    this.stHead();
    this.selFBoy(this._boySel);
  }

  stHead(): void {
    showEach(this.boyILy, rowsOf(Config.I.Cfg_Partner_Data), (head, row) => {
      head.name = `kid${row.Sex}`;
      head.need('', PBoyIt).setdat(row.Sex, this._boySel);
    });
  }

  selFBoy(partnerId: number): void {
    const player = PInfoM.I;
    const row = player.gPartnerCfg(partnerId);
    if (!row) return;
    const record = player.gPartner(row.Type, row.Id);
    this._boySel = partnerId;
    this.currSkin = player.gSkinId1(row.Sex) || row.SkinId;
    player.setBelong(partnerId);
    const skin = player.gSInfo(this.currSkin, true);
    if (skin) showSkinFigure(this.aniNod, FuncType.FairyBoy, skin);
    const name = (skin?.n ?? row.Name) + (record ? `[${record.S}阶]` : '');
    this.refInf({ level: record?.L ?? 0, fightValue: player.getBoyAlFv(), quality: skin?.q || row.Quality, name });
    this.stZhSk(skin);
  }

  stZhSk(skin?: SInfo): void {
    const main = PInfoM.I.gSkillBySkin(this.currSkin).slice(0, 1);
    showBoySkills(this.Cnt, [
      ...main.map((skill) => ({
        skill,
        kind: SkillCellKind.mainSkill,
        unit: LockUnit.stage,
        potential: skin?.goldCInfo,
      })),
      ...this.stSkill(Growth.level, skin),
      ...this.stSkill(Growth.stage, skin),
    ]);
  }

  /** A potential improves the skills that come with levels, and adds one after those that come with stages. */
  stSkill(growth: Growth, skin?: SInfo): BoySkill[] {
    const skills = PInfoM.I.gPartnerSk(this._boySel, growth) ?? [];
    const potential = skin?.goldCInfo;
    if (growth === Growth.level)
      return skills.map((skill) => ({ skill, kind: SkillCellKind.level, unit: LockUnit.level, potential }));
    const cell = { kind: SkillCellKind.stage, unit: LockUnit.stage };
    const added = skin && PInfoM.I.gFayPassiveSkill(skin);
    return [...skills.map((skill) => ({ skill, ...cell })), ...(added ? [{ skill: added, ...cell, potential }] : [])];
  }

  override shwTip(): void {
    const player = PInfoM.I;
    const kids = [player.getFBoy(), player.getFGrl()].flatMap((id) => {
      const row = player.gPartnerCfg(id);
      const record = row && player.gPartner(row.Type, id);
      return record ? { row, record } : [];
    });
    const levelRow = ({ row, record }: (typeof kids)[number]) =>
      Config.I.Cfg_PartnerLevel_Data[row.Type]?.[row.Id]?.find(({ Level }) => Level === record.L);
    const stageRow = ({ row, record }: (typeof kids)[number]) =>
      Config.I.Cfg_PartnerStar_Data[row.Id]?.find(({ Star }) => Star === record.S);
    this.showSets({
      仙童升级属性: Attribute.Sum(kids.map(levelRow).map(setOfRow)),
      仙童进阶属性: Attribute.Sum(kids.map(stageRow).map(setOfRow)),
      仙童皮肤属性: player.skinAttr(FuncType.FairyBoy),
    });
  }

  showDrugs(): void {
    PBoyMd.Show();
  }

  showToys(): void {
    PBoyTy.Show();
  }

  showSkins(): void {
    Views.PetShS.Show(FuncType.FairyBoy, this.currSkin, this._boySel);
  }
}
