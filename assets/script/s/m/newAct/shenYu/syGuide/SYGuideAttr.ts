import type { Node, Vec2 } from '#engine';
import type { Row } from '#m/cfg/Config';

/** A step as the overlay shows it. */
export class SYGuideAttr {
  ID = 0;
  NextID = 0;
  /** What the hand points at. */
  T_Node: Node | null = null;
  P_Node: Node | null = null;
  Pos: Vec2 | null = null;
  type = 0;
  tips = '';
  /** Where the hand stands: 0 chooses by itself, 1 above, 2 below. */
  direct = 0;
  NCom = false;
  offset = false;
  /** The figure that speaks the hint; 0 for none. */
  ren = 0;
  /** Nothing else can be tapped. */
  force = false;
  /** Runs with `NextID` when the player has followed. */
  func: ((next: number) => void) | null = null;
  /** The seconds after which the step goes by itself; 0 for never. */
  time = 0;
  prefab: string | null = null;
  /** How dark the screen is behind the hand, up to 255. */
  isBgOp = 0;
  /** Runs once, when the step is on the screen. */
  showCompCallback: (() => void) | null = null;

  init(fields: Partial<SYGuideAttr>): this {
    return Object.assign(this, fields);
  }
}

type StepRow = Row<'Cfg_SY_GuideTask_Data'> | Row<'Cfg_SY_GuideLink_Data'>;

/** What both tables of steps say alike. */
export const stepFields = ({ Id, NextID, Direct, Ren, Force, TipsContent, Time }: StepRow) => ({
  ID: Id,
  NextID,
  direct: Direct,
  ren: Ren,
  force: Force === 1,
  tips: TipsContent,
  time: Time,
  type: 2,
});
