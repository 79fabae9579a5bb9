import { Label, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { powerOf } from '#s/com/attr/Attribute';
import { FSkItm } from '#s/m/fairy/v/tips/FSkItm';
import { gYsHsSkillDesc } from '#s/m/rahi/huanshou/figures';
import { RahiForm, SKILL_ABILITIES } from '#s/m/rahi/ids';
import { RahiM } from '#s/m/rahi/RahiM';
import { RahiView } from '#s/m/rahi/RahiView';
import { SKILLTYPE } from '#s/m/skill/kinds';
import { PInfoM } from '../../PInfoM';
import { PartnerPage } from '../partners/PartnerPage';
import { PRahIt } from './PRahIt';
import type { PRahLI } from './PRahLI';

const FORM_LINES = ['萌宠形态时生效', '猛兽形态时生效'];

/** Another player's active alien beasts, each with its skills and its name plate. */
export class PRahi extends PartnerPage {
  bstLay!: Node;
  chpNod!: PRahLI;
  chpAct!: Label;
  hsBtn!: Node;
  Cnt!: Node;

  curRahiId = 0;

  /** Only the one in battle carries the illusion beast. */
  private get attached() {
    return (this.curRahiId === PInfoM.I.getUInfo().d.Show_Alien_Id && PInfoM.I.gHsData()) || undefined;
  }

  override onLoad(): void {
    this.addE(EId.On_Rahi_Sel, this.updateRahi);
  }

  override follow(): void {
    this.showTopList();
  }

  showTopList(): void {
    const aliens = PInfoM.I.gSortList();
    this.curRahiId ||= aliens.at(0)?.Id ?? 0;
    showEach(this.bstLay, aliens, (cell, { Id }) => {
      cell.name = `alien${Id}`;
      cell.need('', PRahIt).setData(Id, this.curRahiId);
    });
    this.updateRahi(this.curRahiId);
  }

  updateRahi(id: number): void {
    const player = PInfoM.I;
    const row = Config.I.Cfg_Alien[id];
    const record = player.getData(id);
    if (!row) return;
    this.curRahiId = id;
    RahiView.I.showAvatar(id, RahiForm.cute, this.aniNod, this.attached);
    this.uptSkills(id);
    this.chpNod.mpId = row.MPId;
    this.chpNod.updateMP();
    this.chpAct.string = `激活${player.gMPCount(row.MPId)}/${player.gPosCount(row.MPId)}`;
    const level = record?.Active ? record.Lev || 1 : -1;
    const fightValue = powerOf(player.rahiAttr(id));
    this.refInf(
      { level, fightValue, quality: row.Quality, name: row.Name, stars: record?.Star },
      Boolean(record?.Active),
    );
  }

  uptSkills(alienId: number): void {
    const { attached } = this;
    const { MPId = 0, Quality = 0, SkillAId = 0, ShowSkillBId = 0 } = Config.I.Cfg_Alien[alienId] ?? {};
    const { Star = 0, Active = 0 } = PInfoM.I.getData(alienId) ?? {};
    const { curlev: level, nextStar: NLev } = RahiM.I.gNextStarLev(MPId, Star || 1, RahiM.I.gMaxStar(MPId));
    const { HSSkillDecYH, HSSkillDecTS } = Config.I.Cfg_Config_HS;
    this.hsBtn.active = Boolean(attached);
    showEach(this.Cnt, [SkillAId, ShowSkillBId], (slot, id, at) => {
      const skill = Config.I.Cfg_Skill_Data[id];
      const [Desc, NDesc] = [level, level + 1].map((each) => gYsHsSkillDesc(id, each, attached, SKILL_ABILITIES[at]));
      const look = { name: skill?.SkillName ?? '', iconId: skill?.SkillIconID ?? 0, type: skill?.SkillType ?? 0 };
      const cell = slot.need('FSkItm', FSkItm);
      cell.onTap = (info) =>
        Views.FSkTip.Show((tip) => tip.upUi(info, id, Quality, { type: SKILLTYPE.SK_YS, isActive: Active > 0 }));
      cell.upUi({ ...look, id, level, Desc, NDesc, NLev }, Active > 0);
      slot.need('name', Label).string = look.name;
      slot.need('line', RichText).string = (attached ? [HSSkillDecYH, HSSkillDecTS] : FORM_LINES)[at];
    });
  }

  override shwTip(): void {
    const [激活属性, 升级属性, 幻兽属性] = PInfoM.I.rahiAttr(this.curRahiId);
    this.showSets({ 激活属性, 升级属性, 幻兽属性 });
  }

  showIllusion(): void {
    this.showSets({ 幻兽属性: PInfoM.I.rahiAttr(this.curRahiId)[2] });
  }
}
