import { Label, type Node, type RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import { SetGrey } from '#m/uts/sprites';
import { Attribute } from '#s/com/attr/Attribute';
import type { BgItem } from '#s/com/item/BgItem';
import { RoleN } from '#s/m/role/RoleN';
import { GradeUpType } from '../../FuncType';
import { GradeM } from '../../GradeM';
import type { PillInfo } from '../../records';
import { gainLine, shareLine } from './pillTexts';

/** Whose pills the window shows. It reads anew when the bag or the role changes, and on `On_Pills_Change`. */
export interface PillSource {
  info(): PillInfo | undefined;
  progress(): [eaten: number, cap: number];
  /** The count is held. */
  eat(count: number): void;
  /** None is held. */
  lacking(pill: number): void;
  /** The cap is reached. */
  full(info: PillInfo): void;
}

function linePills(type: number): PillSource {
  const model = GradeM.T(type);
  return {
    info: () => model.gLSInfo(),
    progress: () => model.gLSPgs(),
    eat: (count) => RoleN.I.CGradeUp(type, GradeUpType.MindPill, count),
    lacking: (pill) => showSources(pill),
    full: () => MsgToast.Show('当前吞噬数量已达上限'),
  };
}

/** The pill window: how many were eaten, what they give, and where the cap comes from. */
export class DeLiaS extends WinSm<WinFS1> {
  /** What `own` leaves out is answered by the line of that function type. */
  static Show(type: number, title = '炼神', own?: Partial<PillSource>): void {
    UIMgr.I.showWinFSmall1<DeLiaS>({ prefabName: 'p/m/grade/DeLiaS', title }, type, own);
  }

  cell!: BgItem;
  pillName!: Label;
  eaten!: RichText;
  held!: Label;
  gains: RichText[] = [];
  list!: List;
  eatBtn!: Node;
  red!: Node;

  private source!: PillSource;
  private caps: PillInfo['list'] = [];

  override onShow([type, own]: [number, Partial<PillSource>?]): void {
    this.source = { ...linePills(type), ...own };
    this.addEach(
      [EId.On_UserGrade, EId.On_Bag_Item_Change, EId.On_RoleAttr_Change, EId.On_Pills_Change],
      this.fillContent,
    );
    this.fillContent();
  }

  fillContent(): void {
    const info = this.source.info();
    if (!info?.iCfg) return;
    const [eaten, cap] = this.source.progress();
    const { attrs } = info.attr.attrs.length ? info.attr : Attribute.Zero();
    this.cell.fill({ IId: info.iCfg.Id }, { needName: false });
    showDarkRainBow(info.iCfg.Name, this.pillName, info.iCfg.Quality);
    this.eaten.string = shareLine(eaten, cap);
    this.held.string = String(info.own);
    for (const [at, line] of this.gains.entries())
      line.string = attrs[at] ? gainLine(attrs[at].name, attrs[at].value) : '';
    SetGrey(this.eatBtn, eaten >= cap);
    this.red.active = info.own > 0 && eaten < cap;
    this.caps = info.list;
    this.list.numItems = this.caps.length;
  }

  renderCap(row: Node, index: number): void {
    const { name, max, unlock } = this.caps[index];
    row.need('words', Label).string = `${name}     吞噬上限+${max}`;
    row.need('words').color = unlock ? this.color_g : this.color_r;
  }

  eat(): void {
    const info = this.source.info();
    const [eaten, cap] = this.source.progress();
    if (!info?.iCfg) return;
    if (eaten >= cap) this.source.full(info);
    else if (info.own < 1) this.source.lacking(info.iCfg.Id);
    else this.source.eat(info.own);
  }
}
