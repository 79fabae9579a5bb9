import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg, gSkinR } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { Sex } from '#s/m/fayBoy/ids';
import { PInfoM } from '../../PInfoM';

const ABSENT = { boy: { n: '仙童灵犀', i: 5014201, q: 5 }, girl: { n: '仙童灵月', i: 5014202, q: 5 } };

/** The head of another player's fairy boy or fairy girl. */
export class PBoyIt extends CmpBse {
  sp_icon!: Sprite;
  sp_bg!: Sprite;
  sp_qua!: Sprite;
  nde_slt!: Node;
  nde_act!: Node;
  lbl_name!: Label;
  lbl_lv!: Label;
  lbl_jie!: Label;

  boyId = 0;
  selId = 0;

  override onLoad(): void {
    this.addE(EId.On_FBoy_Sel, this.select);
  }

  setdat(sex: Sex, selectedId: number): void {
    const player = PInfoM.I;
    this.boyId = sex === Sex.boy ? player.getFBoy() : player.getFGrl();
    const row = Config.I.Cfg_Partner_Data[this.boyId];
    const skin = row && player.gSInfo(player.gSkinId1(sex));
    const plain = row ? { n: row.Name, i: row.UnlockItem, q: row.Quality } : ABSENT[sex === Sex.boy ? 'boy' : 'girl'];
    const { n, i, q } = skin ?? plain;
    const { L = 0, S = 0 } = (row && player.gPartner(row.Type, row.Id)) ?? {};
    setItemIcon(this.sp_icon, i);
    setSprite(this.sp_bg, getBorderImg(q));
    setSprite(this.sp_qua, gSkinR(q));
    this.sp_qua.node.active = !row || Boolean(skin);
    showRainBowStr(n, this.lbl_name, q);
    this.lbl_lv.string = L > 0 ? `${L}级` : '';
    this.lbl_jie.string = S > 0 ? `${S}阶` : '';
    this.nde_act.active = this.boyId <= 0;
    this.select(selectedId);
  }

  onTap(): void {
    if (this.boyId > 0 && this.boyId !== this.selId) E.I.onE(EId.On_FBoy_Sel, this.boyId);
  }

  private select(partnerId: number): void {
    this.selId = partnerId;
    this.nde_slt.active = partnerId === this.boyId;
  }
}
