import { Label, type Node, Sprite } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { setTap, showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite, setState } from '#m/uts/sprites';
import { FSkTip } from '#s/m/fairy/v/tips/FSkTip';
import { RDM } from '#s/m/redDot/RDM';
import { RedN } from '#s/m/redDot/RedN';
import { RId } from '#s/m/redDot/RId';
import { SkillIcon } from '#s/uts/SkillIcon';
import { HeroM } from '../../HeroM';
import { HERO_RULES, WeaponState } from '../../ids';
import { showWeapon } from './weaponFigure';

/** All saint weapons, and what unlocking more of them brings (神器羁绊). */
export class HSaJBP extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<HSaJBP>({ prefabName: 'p/m/hero/HSaJBP', title: '神器羁绊' });
  }

  topList!: Node;
  botList!: Node;

  override onShow(): void {
    if (RDM.I.isRed(RId.Hero_SaintShenQi2)) RedN.I.c_C2SAnyRedPoint(RId.Hero_SaintShenQi2, 0);
    this.drawWeapons();
    this.drawAchievements();
  }

  onHelp(): void {
    Views.Resume.ShowId(HERO_RULES.weapons);
  }

  private drawWeapons(): void {
    const weapons = rowsOf(Config.I.Cfg_HeroWeaponList);
    showEach(this.topList, weapons, (cell, { BoundId, SkillID }) => {
      const entry = Object.assign(cell, { name: `weapon${BoundId}` });
      const isLocked = HeroM.I.gSknExtShenqiState(BoundId) === WeaponState.locked;
      const name = entry.need('name', Sprite);
      const icon = entry.need('icon/s', Sprite);
      setSprite(name, `i/m/hero/saint/f_${BoundId}`);
      SkillIcon.I.setSpriteBySId(SkillID, icon);
      for (const sprite of [name, icon]) setState(sprite, isLocked);
      showWeapon(entry.need('spr', Sprite), BoundId, isLocked);
      entry.need('icon/state').active = isLocked;
      setTap(entry.need('icon'), () => FSkTip.Show((tip) => tip.saintShenQiSkil(BoundId)));
    });
  }

  private drawAchievements(): void {
    const rows = rowsOf(Config.I.Cfg_HeroWeaponAchieve);
    const count = RoleM.I.d.Hero_WS_GodCount;
    showEach(this.botList, rows, (cell, { Name, Desc, Condition }) => {
      const entry = Object.assign(cell, { name: `item${Condition}` });
      const [ahead, reached] = entry.need('state').children;
      entry.need('name', Label).string = Name;
      entry.need('desc', Label).string = Desc;
      ahead.active = count < Condition;
      reached.active = !ahead.active;
      ahead.need('num', Label).string = `${count}/${Condition}`;
      setTap(ahead, () => {
        E.I.onE(EId.On_Hero_SaintSltBoundId, Condition);
        this.colse();
      });
    });
  }
}
