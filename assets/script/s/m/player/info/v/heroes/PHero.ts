import { Label, type Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { Config, rowsOf } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { gtSkId } from '#m/uts/pictures';
import { setState } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { ItemDataDetail } from '#s/com/item/ItemDataDetail';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { FSkItm } from '#s/m/fairy/v/tips/FSkItm';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { HeroM } from '#s/m/hero/HeroM';
import { HERO_ATTR_TITLES } from '#s/m/hero/heroAttrs';
import { activeSkill, gAllStar, type HeroRecord, nextSkillLevel, passivesOf, skillCondition } from '#s/m/hero/rules';
import { showQuality } from '#s/m/hero/v/quality';
import { SKILLTYPE } from '#s/m/skill/kinds';
import { SkillM } from '#s/m/skill/SkillM';
import { Msg } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import { PartnerPage } from '../partners/PartnerPage';
import { PHCbSk } from './PHCbSk';
import { PHrBtA } from './PHrBtA';
import { PHrCIt } from './PHrCIt';
import { PHroTe } from './PHroTe';
import { OTHER, PHrPSk } from './PHrPSk';

/** Another player's heroes by their bonds, and all that the chosen one has. */
export class PHero extends PartnerPage {
  bonds!: Node;
  equipList: Node[] = [];
  activeSkill!: FSkItm;
  Cnt1!: Node;

  /** Hero and skin of the figure that stands. */
  private standing = '';

  override onLoad(): void {
    this.addE(EId.On_Hero_sel, this.updateUI);
  }

  override follow(): void {
    const player = PInfoM.I;
    const first = player.gHero(player.getUInfo().d.Show_HeroId) ?? player.heroSaintData.PlayerHeroDevelop[0];
    if (!this.standing) player.curHeroId = first.Id;
    showEach(this.bonds, rowsOf(Config.I.Cfg_HeroBond), (item, { BondId }) => item.need('', PHrCIt).setData(BondId));
    this.updateUI();
  }

  protected override showBadge(quality: number): void {
    showQuality(this.quaSp, quality);
  }

  updateUI(): void {
    const player = PInfoM.I;
    const hero = player.gHero(player.curHeroId);
    const template = player.gHeroCfg(player.curHeroId);
    if (!template) return;
    const { Lev: level = 0, GradeLev: grade = 0, Star = 1 } = hero ?? {};
    const quality = hero?.Quality || template.Quality;
    this.upAni();
    this.uptEqp();
    this.uptSkill(hero, template);
    this.uptSkill2(hero);
    this.refInf({
      level,
      fightValue: player.gHeroFv() || player.gHeroSkinFv(),
      quality,
      name: template.Name,
      grade,
      stars: gAllStar(quality, Star),
    });
  }

  upAni(): void {
    const player = PInfoM.I;
    const { curHeroId, heroSaintData } = player;
    const skinId = player.gSkinId(FuncType.HeroSknExt, curHeroId);
    const skin = Config.I.Cfg_Skin_Data[skinId];
    if ((skinId && !skin) || this.standing === `${curHeroId}:${skinId}`) return;
    this.standing = `${curHeroId}:${skinId}`;
    GradUI.getAvatar(
      this.aniNod,
      FuncType.HeroSknExt,
      skin ? gtSkId(skin.AnimId) : (player.gHeroCfg(curHeroId)?.AnimId ?? 0),
    );
    const [actor] = this.aniNod.children;
    const saint = player.gUserSkinExtD(heroSaintData.MaxSkinId);
    if (!saint || !heroSaintData.WSGodSkillId || !(actor instanceof AiaCom)) return;
    GradUI.sSkinExtAni(actor, saint.Id, FuncType.HeroSknExt, { ...saint, god_skillId: heroSaintData.WSGodSkillId });
  }

  uptEqp(): void {
    const { curHeroId, heroOwner } = PInfoM.I;
    const firsts = HeroM.I.gDefaultEquip(curHeroId);
    for (const [at, slot] of this.equipList.entries()) {
      const piece = heroOwner.piecesOf(curHeroId).find(({ Pos, ItemId }) => Pos === at + 1 && ItemId);
      slot.need('bAdd').active = false;
      slot.need('nItem').active = Boolean(piece);
      slot.need('iDefault').active = !piece;
      setItemIcon(slot.need('iDefault', Sprite), firsts[at]);
      setState(slot.need('iDefault', Sprite), true);
      if (!piece) continue;
      const cell = slot.need('nItem/BgItem', BgItem);
      const itemdata = new Msg.ItemData({ IId: piece.ItemId, N: 1 });
      cell.fill(Object.assign(new ItemDataDetail(), { itemdata, gear: PInfoM.I.gear }), BARE);
      cell.sLv1(piece.SL);
      cell.sRfn(piece.RL);
    }
  }

  uptSkill(hero: HeroRecord | undefined, template: Parameters<typeof activeSkill>[0]): void {
    const { id, level } = activeSkill(template, hero);
    const { SkillName: name = '', SkillIconID: iconId = 0 } = Config.I.Cfg_Skill_Data[id] ?? {};
    const skinExtInfo = hero && HeroM.I.gSknExtState(hero.Id, OTHER);
    const NLev = nextSkillLevel(level);
    const quality = hero?.Quality || template.Quality;
    const textAt = (each: number) => SkillM.I.gDesc(id, each, HeroM.I.gSaintSkAdd(skinExtInfo, id));
    const limitDesc = skillCondition(hero);
    const info = {
      id,
      name,
      iconId,
      level,
      type: 1,
      Desc: textAt(level),
      NDesc: textAt(NLev),
      NLev,
      skinExtInfo,
      limitDesc,
    };
    const cell = this.activeSkill;
    cell.cell.named = true;
    cell.onTap = () =>
      Views.FSkTip.Show((tip) => tip.upUi(info, id, quality, { type: SKILLTYPE.SK_YX, isActive: Boolean(hero) }));
    cell.upUi(info, Boolean(hero), true, quality);
    cell.upSkinExtData(skinExtInfo);
    cell.extMark.need('Label', Label).string = '圣';
  }

  /** An owned hero's saint weapon takes the cell after the last slot. */
  uptSkill2(hero: HeroRecord | undefined): void {
    const { curHeroId } = PInfoM.I;
    const slots = passivesOf(Config.I, curHeroId);
    if (slots.length === 0) console.warn('英雄技能配置错误:', curHeroId);
    showEach(this.Cnt1, hero && slots.length ? [...slots, null] : slots, (node, slot) => {
      node.name = slot ? `passive${slot.Part}` : 'weapon';
      if (slot) node.need('', PHrPSk).setData(slot, hero, slot.Part, true, HeroM.I.gSknExtState(curHeroId, OTHER));
      else node.need('', PHrPSk).setSknExtSkil(curHeroId);
    });
  }

  override shwTip(): void {
    Views.AttrDetail.Show(PInfoM.I.gHeroAttr(), '为角色加成属性', HERO_ATTR_TITLES);
  }

  showGroupSkill(): void {
    PHCbSk.Show();
  }

  showArray(): void {
    PHrBtA.Show();
  }

  showBond(): void {
    PHroTe.Show();
  }
}
