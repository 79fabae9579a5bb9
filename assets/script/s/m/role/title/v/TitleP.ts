import { Link } from '#m/mgr/Link';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import { TitleFn } from '../ids';
import type { Title } from './Title';

type Opening = [tab?: number, category?: number, entry?: number, titleId?: number];

export const FASHION_TAB = 1;

/** The titles window. It stands in for the role window while it is open; its second tab leads to the fashion. */
export class TitleP extends WinBig {
  declare static readonly I: TitleP | null;

  static Show(...opening: Opening): void {
    UIMgr.I.showWindowFrameBig<TitleP>({ prefabName: UI_PH.TitleP }, ...opening);
  }

  page!: Title;

  override init(opening: Opening): void {
    RedDot.Add(RId.Role_Title_Label, this.winframe.btns[0]);
    RedDot.Add(RId.Skin_YR, this.winframe.btns[FASHION_TAB]);
    Views.RoleUI.I?.colse();
    this.changeTab(opening[0], opening);
  }

  override changeTab(tab = 0, [, category, entry, titleId]: Opening = []): void {
    super.changeTab(0);
    this.page.stData(category, entry, titleId);
    if (tab === FASHION_TAB) Link.I.enter(SkinFn.fashion);
  }

  override gateOf(tab: number): number | undefined {
    return tab === FASHION_TAB ? undefined : TitleFn.titles;
  }

  /** Only the player's own closing hands back: a fight or a jump that clears the windows must not. */
  override onClose(): void {
    this.colse();
    Views.RoleUI.Show();
  }
}
