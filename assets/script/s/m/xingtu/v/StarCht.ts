import type { Node, ScrollView, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { debounce } from '#m/uts/callGuards';
import { setSprite } from '#m/uts/sprites';
import type * as msg from '#types/proto';
import { STAR_ART, STARTYPE } from '../ids';
import { GRID, gridPoint, prerequisitesOf, type StarLevels, totalOf } from '../rules';
import { XTM } from '../XTM';
import { XTN } from '../XTN';
import { levelsOf } from './reports';
import type { StarField } from './StarField';
import { StrSkill } from './StrSkill';
import { StrSkTp } from './StrSkTp';

const SCROLL_MS = 200;
/** Positions this far outside the view are shown already, so that none pops up between two looks. */
const AHEAD = 200;
const ZOOMED = 2;

/** The super star system: one large map that scrolls and zooms. */
export class StarCht extends CmpBse {
  aniScroll!: ScrollView;
  aniContent!: Node;
  field!: StarField;
  infoShowBtn!: Sprite;
  scaleLab!: Sprite;

  /** The position to open once. */
  private dId = 0;
  private levels: StarLevels | undefined;
  private isLookDue = false;

  override start(): void {
    this.field.pointOf = gridPoint;
    this.field.opensFirst = true;
    this.addE(EId.On_StarMapData, this.onMap);
    this.addE(EId.On_StarPosLevUp, this.onRaised);
    this.addE(EId.On_StarPosScroll, this.showVisible);
    this.addE(EId.On_SupStarMapLabState, () => this.field.showLabels(XTM.I.showLabState));
    this.aniScroll.node.on('scrolling', this.onScrolling, this);
    this.aniScroll.node.on('size-changed', this.showVisible, this);
    XTN.I.gStartMapData(XTM.I.superMap);
    XTN.I.gGearInfoByType(STARTYPE.SUPSTAR);
  }

  override onDestroy(): void {
    XTM.I.showLabState = false;
  }

  setDefaultId(pos: number): void {
    this.dId = pos;
    if (this.levels) this.focus(this.levels);
  }

  showSkills(): void {
    StrSkill.Show();
  }

  readonly showAttributes = debounce(() => {
    if (totalOf(this.levels ?? {})) StrSkTp.Show();
    else MsgToast.Show('未激活星位属性');
  }, 500);

  readonly reset = debounce(() => XTM.I.offerReset(XTM.I.superMap, STARTYPE.SUPSTAR), 500);

  readonly toggleLabels = debounce(() => {
    XTM.I.showLabState = !XTM.I.showLabState;
    setSprite(this.infoShowBtn, STAR_ART + (XTM.I.showLabState ? 'img_yincangxx' : 'img_yincangxx2'));
    E.I.onE(EId.On_SupStarMapLabState);
  }, 300);

  readonly toggleZoom = debounce(() => {
    const scroll = this.aniScroll;
    scroll.stopAutoScroll();
    const offset = scroll.getScrollOffset();
    const most = scroll.getMaxScrollOffset();
    const scale = this.aniContent.scale === ZOOMED ? 1 : ZOOMED;
    this.aniContent.scale = scale;
    Object.assign(scroll.node.need('view/content'), { width: GRID.width * scale, height: GRID.height * scale });
    setSprite(this.scaleLab, STAR_ART + (scale === ZOOMED ? 'img_suoxiao' : 'img_fangda'));
    scroll.scrollToPercentHorizontal(Math.abs(offset.x) / most.x);
    scroll.scrollToPercentVertical(1 - offset.y / most.y);
    E.I.onE(EId.On_StarPosScroll);
  }, 300);

  private onMap(records: msg.StarPosRecord[], mapId: number): void {
    if (mapId && mapId !== XTM.I.superMap) return;
    E.I.onE(EId.On_StarPosNodeSel);
    this.focus(levelsOf(records));
  }

  private onRaised({ StarInfo }: msg.S2CStarPosLevelUp): void {
    if (StarInfo?.Id !== XTM.I.superMap) return;
    this.draw({ ...this.levels, [StarInfo.Pos]: StarInfo.Level });
  }

  private focus(levels: StarLevels): void {
    const rows = XTM.I.gSuperStarList();
    const asked = XTM.I.gSuperStarD(this.dId);
    // The first position in the dark lies just beyond the player's path.
    const focus =
      asked ??
      rows.find((row) => ![row.Pos, ...prerequisitesOf(row)].some((pos) => levels[pos])) ??
      rows.filter(({ PrePos }) => !PrePos).at(-1);
    this.dId = 0;
    if (focus) {
      const { x, y } = gridPoint(focus.Pos);
      this.aniScroll.scrollToPercentHorizontal(x / GRID.width);
      this.aniScroll.scrollToPercentVertical(-y <= GRID.height / 4 ? 1 : 1 + y / GRID.height);
    }
    this.showVisible();
    this.draw(levels);
    if (asked) this.field.tap(asked);
  }

  private draw(levels: StarLevels): void {
    this.levels = levels;
    this.field.draw(XTM.I.gSuperStarList(), levels);
  }

  private onScrolling(): void {
    if (this.isLookDue) return;
    this.isLookDue = true;
    this.after(SCROLL_MS, () => {
      this.isLookDue = false;
      E.I.onE(EId.On_StarPosScroll);
    });
  }

  private showVisible(): void {
    const { width, height } = this.aniScroll.node;
    const offset = this.aniScroll.getScrollOffset();
    const { scale } = this.aniContent;
    const isWithin = (along: number, length: number) => along > -AHEAD && along < length + AHEAD;
    this.field.showWithin(
      ({ x, y }) => isWithin(x * scale - Math.abs(offset.x), width) && isWithin(-y * scale - offset.y, height),
    );
  }
}
