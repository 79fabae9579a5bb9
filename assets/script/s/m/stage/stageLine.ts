import type { Row } from '#m/cfg/Config';

export type StageRow = Row<'Cfg_Stage_Data'>;

/** Where the stage to fight lies. */
export interface StagePlace {
  row: StageRow;
  /** Its number; with everything cleared, the number of stages cleared. */
  stage: number;
  /** The steps by which its values have grown on this map. */
  position: number;
  /** The numbers of the map's first and last stage. */
  first: number;
  last: number;
  allCleared: boolean;
}

/** Undefined without rows. */
export function placeOf(rows: readonly StageRow[], cleared: number): StagePlace | undefined {
  let last = 0;
  let position = 0;
  for (const row of rows) {
    last += row.MinStageNum;
    const isEnd = row === rows.at(-1);
    const allCleared = isEnd && cleared >= last;
    const stage = allCleared ? cleared : cleared + 1;
    // Stages 11 to 20 keep the position of the map before, also on a long map: the server counts them so.
    if (last < stage) position = stage - last;
    else if (stage <= row.MinStageNum && (stage <= 10 || stage > 20)) position = stage;
    if (stage <= last || isEnd) {
      return { row, stage, position, first: last - row.MinStageNum + 1, last, allCleared };
    }
  }
  return undefined;
}

/** The bosses of a map take turns, and the group's last one guards the last stage. */
export function bossOf(bosses: readonly number[], stage: number, last: number): number {
  return bosses.at(-1 - ((last - stage) % bosses.length)) ?? 0;
}
