import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { type Floor, ToweM } from '../ToweM';

export enum FloorState {
  cleared = -1,
  current,
  locked,
}

/** Base of a row in a tower's list of floors. */
export abstract class FloorItem extends CmpBse {
  Name!: Label;

  updateItem(floor: Floor, floorCount: number): void {
    this.Name.string = `第${floor.Id}层`;
    this.draw(floor, Math.sign(floor.Id - ToweM.I.getLastStage(floor.MapId) - 1), floorCount);
  }

  protected abstract draw(floor: Floor, state: FloorState, floorCount: number): void;

  protected markCurrent(holder: Node, state: FloorState, sheet = 'e/fuben/ui_6420'): void {
    if (state === FloorState.current) loopOn(holder, sheet, 11);
    else emptyHolder(holder);
  }
}
