import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import type { SkItem } from '#s/com/v/SkItem';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { FuncType } from '#s/m/grade/FuncType';
import { SkillM } from '#s/m/skill/SkillM';
import type { SInfo } from '#s/m/skin/SInfo';
import { gOnEquip, suitSkill } from '#s/m/yanJia/rules';
import { showSkillTip } from '#s/m/yanJia/v/shown';
import { PInfoM } from '../../PInfoM';
import { PartnerPage } from '../partners/PartnerPage';
import { PFXATp } from '../skins/PFXATp';
import { PYJBH } from './PYJBH';
import { PYJCore } from './PYJCore';
import { PieceCell, PYJEIt } from './PYJEIt';
import { PYJSuit } from './PYJSuit';

/** Another player's mecha among its worn pieces. */
export class PYanJia extends PartnerPage {
  pieces!: Node;
  activeSkill!: SkItem;
  activeName!: Label;
  activeDesc!: RichText;

  override follow(): void {
    const player = PInfoM.I;
    const id = player.getYJSkinId();
    const { AnimId = 0, Name = '', Quality: quality = 0 } = player.gYJEquip(player.getYJId()) ?? {};
    const skin = this.wornSkin();
    const fightValue = player.gYJAttr().FV + player.skinAttr(FuncType.YanJa).fightValue;
    const { data } = player.gActiveSkill(player.getYJId());
    showSkinFigure(
      this.aniNod,
      FuncType.YanJa,
      skin ?? { id, aId: String(AnimId), goldCInfo: player.gUserSkinExtD(id) },
    );
    this.refInf({ level: player.mechaOwner.record()?.Lev_YanJia ?? 0, fightValue, quality, name: skin?.n ?? Name });
    for (const [at, piece] of gOnEquip(player.mechaOwner).entries()) {
      const cell = this.pieces.children[at];
      cell.need('PYJEIt', PYJEIt).setData(piece, at, -1, PieceCell.worn);
    }
    this.activeSkill.fill({ Icon: data.iconId, Quality: quality });
    this.activeName.string = `${data.name} Lv.${data.level}`;
    this.activeDesc.string = data.Desc;
    this.upYJAkSkl();
    this.upSXSkl(skin, FuncType.YanJa);
  }

  /** A worn skin's talent takes the place of the mecha's own skill. */
  upYJAkSkl(): void {
    const player = PInfoM.I;
    const skin = this.wornSkin();
    const step = player.gMinId() || 1;
    const talent = skin && player.gSPasSkill(skin.id, step).at(0);
    const { id, level } = suitSkill(player.mechaOwner);
    const own = SkillM.I.describe(id, level || 1);
    this.nSkinSkill.active = true;
    this.awakeNam.string = '天赋技';
    this.awakeSkl.fill(
      talent ? { Icon: talent.icon, Quality: player.gMinQuality() } : { Icon: own?.Icon, Quality: own?.Quality },
    );
    this.xianSp.active = Boolean(player.gUserSkinExtD(player.getYJSkinId())?.Status);
    setTap(this.nSkinSkill, () => {
      if (skin && talent) PFXATp.Show(skin.id, step, FuncType.YanJa);
      else showSkillTip(id, level, '天赋技');
    });
  }

  override shwTip(): void {
    const { basAttr, AddLv, AddCore } = PInfoM.I.gYJAttr();
    const skins = PInfoM.I.skinAttr(FuncType.YanJa);
    this.showSets({ 偃甲激活属性: basAttr, 偃甲升级属性: AddLv, 核心增幅属性: AddCore, 偃甲皮肤属性: skins });
  }

  showActiveSkill(): void {
    const { data, Quality } = PInfoM.I.gActiveSkill(PInfoM.I.getYJId());
    Views.FSkTip.Show((tip) => tip.upPYJUi(data, Quality));
  }

  showSuits(): void {
    PYJSuit.Show();
  }

  showCores(): void {
    PYJCore.Show();
  }

  showSouls(): void {
    PYJBH.Show();
  }

  showGuard(): void {
    this.askLine(FuncType.YanJBW);
  }

  showSkins(): void {
    Views.PetShS.Show(FuncType.YanJa, PInfoM.I.getYJSkinId());
  }

  /** In its default skin the mecha looks as its form does. */
  private wornSkin(): SInfo | undefined {
    const id = PInfoM.I.getYJSkinId();
    return id === Number(Config.I.Cfg_Config_YanJia.DefaultSkin) ? undefined : PInfoM.I.gSInfo(id, true);
  }
}
