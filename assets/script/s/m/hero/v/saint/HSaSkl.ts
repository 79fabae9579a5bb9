import { Label, type Node, type RichText, type Sprite, type TouchEvent } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite } from '#m/uts/sprites';
import { FSkItm } from '#s/m/fairy/v/tips/FSkItm';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { HeroBadge, WeaponState } from '../../ids';
import { saintStep } from '../../saints';
import { SntSTp } from './SntSTp';
import { showWeapon } from './weaponFigure';

/** Bond 0 is that of the god skill. `other` 1 shows the viewed player's, and changes nothing. */
type Opening = [bondId?: number, other?: number];

const weapons = () => rowsOf(Config.I.Cfg_HeroWeaponList);

/** The saint weapon (神器) of a bond: its skill, what the saints add to it, and its choice as the god skill. */
export class HSaSkl extends WinSm<WinFS1> {
  static Show(...opening: Opening): void {
    UIMgr.I.showWinFSmall1<HSaSkl>({ prefabName: 'p/m/hero/HSaSkl', title: '神器' }, ...opening);
  }

  figure!: Sprite;
  iName!: Sprite;
  tDesc!: RichText;
  saintList!: Node;
  addList!: Node;
  tState!: Label;
  bSelect!: Node;
  bBonds!: Node;

  private bondId = 0;
  private other = 0;

  override onShow([bondId = 0, other = 0]: Opening): void {
    this.other = other;
    this.addE(EId.On_Hero_SaintSltBoundId, this.chooseLocked);
    this.addE(EId.On_RoleAttr_Change, (changed) => 'Hero_WS_GodSkillId' in changed && this.draw());
    RedDot.Add(RId.Hero_SaintShenQi2, this.bBonds);
    RedDot.Add(HeroBadge.Hero_GodSkill, this.bSelect);
    this.bondId = weapons()[0]?.BoundId ?? 0;
    this.choose(bondId || Config.I.gHeroBondIdBySkilId(HeroM.I.ownerOf(other).WSGodSkillId));
  }

  onArrow({ currentTarget }: TouchEvent): void {
    const all = weapons();
    const at = all.findIndex(({ BoundId }) => BoundId === this.bondId) + (currentTarget.name === 'left' ? -1 : 1);
    this.choose(all.at(at % all.length)?.BoundId ?? 0);
  }

  onSelect(): void {
    HeroN.I.sSkillSelect(Config.I.Cfg_HeroWeaponList[this.bondId]?.SkillID ?? 0);
  }

  onBonds(): void {
    Views.HSaJBP.Show();
  }

  private choose(bondId: number): void {
    if (Config.I.Cfg_HeroWeaponList[bondId]) this.bondId = bondId;
    this.draw();
  }

  private chooseLocked(): void {
    const locked = weapons().find(({ BoundId }) => HeroM.I.gSknExtShenqiState(BoundId) === WeaponState.locked);
    this.choose(locked?.BoundId ?? 0);
  }

  private draw(): void {
    const { bondId, other } = this;
    const state = HeroM.I.gSknExtShenqiState(bondId, other);
    showWeapon(this.figure, bondId, state === WeaponState.locked);
    setSprite(this.iName, `i/m/hero/saint/f_${bondId}`);
    this.tDesc.string = HeroM.I.gSknExtShenqiDesc(bondId, other);
    this.bBonds.active = !other;
    this.bSelect.active = !other && state === WeaponState.unlocked;
    this.tState.node.active = !this.bSelect.active;
    this.tState.string = ['任一英雄激活武圣后解锁', '已设为神技', '已解锁'][state];
    this.tState.node.color = state === WeaponState.locked ? this.color_r : this.color_g;
    this.drawSaints();
    const additions = HeroM.I.gSaiShenQAddList(bondId, other);
    showEach(
      this.addList,
      additions,
      (cell, { desc, color }) => (Object.assign(cell, { color }).need('', Label).string = desc),
    );
  }

  private drawSaints(): void {
    const { other } = this;
    const model = HeroM.I;
    const members = model.gBondHeros(this.bondId).flatMap((id) => model.gHeroCfg(id) ?? []);
    showEach(this.saintList, members, (entry, template) => {
      const saint = model.gSknExtState(template.Id, other, true);
      entry.name = `saint${template.Id}`;
      entry.need('hero', Label).string = template.Name;
      entry.need('step', Label).string = saint ? saintStep(saint.Grade, saint.Level) : '未激活';
      entry.need('step').color = saint ? this.color_g : '#808080';
      entry.need('FSkItm', FSkItm).onTap = (info) => SntSTp.Show(info, other);
      model.showHeroSkill(model.ownerOf(other).heroOf(template.Id), template, entry.need('FSkItm'), 0, saint ?? null);
    });
  }
}
