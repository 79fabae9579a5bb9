import type { Label, Node, ScrollView } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SectM } from '../../SectM';
import { FamSkil } from './FamSkil';

const HALOS_IN_SIGHT = 4;

function linesAt(level: number, { attrs }: { attrs: readonly { name: string; value: number }[] }): string {
  const cap = `家族人数： ${Config.I.Cfg_Family_Level_Data[level]?.MaxNum ?? 0}`;
  return [...attrs.map(({ name, value }) => `${name}： ${value}`), cap].join('\n');
}

/** The family's level beside the next, with its bonuses and halos. */
export class FamPgl extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<FamPgl>({ prefabName: 'p/m/sect/FamPgl', title: '家族特权' });
  }

  n_right!: Node;
  arrow!: Node;
  l_left!: Label;
  l_right!: Label;
  nl_Attr!: Label;
  nr_Attr!: Label;
  nF_Skill!: Node;
  nF_Halo!: Node;
  Scr_list!: ScrollView;
  btn_L!: Node;
  btn_R!: Node;

  override onShow(): void {
    this.addE(EId.On_Sect_FamPgl, this.draw);
    this.draw();
  }

  toLeft(): void {
    this.Scr_list.scrollToLeft(0.2);
    [this.btn_L.active, this.btn_R.active] = [false, true];
  }

  toRight(): void {
    this.Scr_list.scrollToRight(0.2);
    [this.btn_L.active, this.btn_R.active] = [true, false];
  }

  private draw(): void {
    const model = SectM.I.family;
    const level = model.getFamInfo()?.Level;
    if (!level) return;
    const { cur_AttrInfo, nex_AttrInfo } = model.getPglInfo(level);
    const halos = model.getFamHaloList(level);
    this.l_left.string = `Lv.${level}`;
    this.nl_Attr.string = linesAt(level, cur_AttrInfo);
    this.n_right.active = this.arrow.active = nex_AttrInfo !== null;
    this.l_right.string = `Lv.${level + 1}`;
    if (nex_AttrInfo) this.nr_Attr.string = linesAt(level + 1, nex_AttrInfo);
    FamSkil.fill(this.nF_Skill, model.getFamBuff(level));
    FamSkil.fill(this.nF_Halo, halos);
    this.btn_R.active = halos.length > HALOS_IN_SIGHT && !this.btn_L.active;
  }
}
