import { RId } from '#s/m/redDot/RId';
import { SectWindow } from '#s/m/sect/v/SectWindow';
import { SectFn } from '../../ids';

/** The god beast and its trial. Each page refreshes itself when its tab is chosen. */
export class SSSPan extends SectWindow {
  declare static readonly I: SSSPan | null;

  protected readonly pages = [
    { prefabName: 'p/m/sect/SSSUI', opensWith: SectFn.godBeast },
    { prefabName: 'p/m/sect/SSSLUI', opensWith: SectFn.trial, badge: RId.Sign_SS_SL },
  ];
}
