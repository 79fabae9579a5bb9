import { RId } from '#s/m/redDot/RId';

export enum StageState {
  fresh,
  explored,
  sweepable,
  swept,
}

export enum GridEventType {
  monster = 1,
  chest,
  spring,
  /** Picked up in passing. */
  coins,
  mystery,
}

export const STAGES = [1, 2];
/** The `State` of the step that a walk ends in front of. */
export const STOP = 1;
export const NO_POWER = 57212;
export const GRID_RULES = 20117;
export const GRID_ART = 'i/m/fuBen/mjtx/';
export const CELL_SIZE = { width: 170, height: 90 };

/** Stage 0 is the chapter itself. */
export const gridBadge = (chapter: number, stage = 0) => RId.FuBen_YJFB_Base + 3 * chapter + stage;
export const cellKey = (x: number, y: number) => `${x}_${y}`;

export const diamondPos = (x: number, y: number, { width, height }: typeof CELL_SIZE) => ({
  x: ((x + y) * width) / 2,
  y: ((x - y) * height) / 2,
});
