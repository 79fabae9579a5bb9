import { PagedWindow } from '#s/com/v/PagedWindow';
import { GuideM } from '#s/m/guide/GuideM';
import { RId } from '#s/m/redDot/RId';
import { SectFn } from '../../ids';
import { ZooFn } from '../ids';

/** The way into the sect's park, the pasture and the demon gate. */
export class ZooP extends PagedWindow {
  declare static readonly I: ZooP | null;

  protected readonly pages = [{ prefabName: 'p/m/sect/zoo/Zoo', opensWith: SectFn.park, badge: RId.Sect_Zoo_Label }];

  override onDestroy(): void {
    GuideM.I.GuideDestroy([ZooFn.park]);
  }
}
