import type { Node } from '#engine';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { SectFn } from '../../ids';
import { Reputa } from './Reputa';

/** The window around the reputation page. */
export class RepPan extends PagedWindow {
  protected readonly pages = [
    { prefabName: 'p/m/sect/reputa/Reputa', opensWith: SectFn.reputation, badge: RId.Sect_Reputa_Label },
  ];

  protected override fill(page: Node, _tab: number, _opening: unknown, isNew: boolean): void {
    if (!isNew) page.need('', Reputa).upUi();
  }
}
