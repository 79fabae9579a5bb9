import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ConvertNum } from '#m/uts/numbers';
import { levelText } from '#m/uts/packedNumbers';
import { PLACES } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { postOfPlace } from '../rules';
import { SecRkI } from './SecRkI';

/** The members by post, under the master's statue. */
export class SWTRnk extends WinBig {
  static show(): void {
    UIMgr.I.showWindowFrameBig<SWTRnk>({ prefabName: 'p/m/sect/SWTRnk' });
  }

  statue!: Node;
  vacant!: Node;
  master!: Label;
  power!: Label;
  own!: Label;
  list!: List;

  override init(): void {
    this.changeTab(0);
    this.addE(EId.On_Sect_JobRank, this.draw);
    SectN.I.CSJobRank();
  }

  renderRow(item: Node, index: number): void {
    const entry = SectM.I.contest.gJRank()?.JobRank[index];
    item.need('', SecRkI).setData(entry, postOfPlace(Config.I, index), index, Boolean(entry));
  }

  private draw(): void {
    const { JobRank: [master] = [], MyRank = 0 } = SectM.I.contest.gJRank() ?? {};
    this.vacant.active = !master;
    this.master.string = master ? `${master.Nick}(${levelText(master.Level)})` : '';
    this.power.string = master ? `战力 ${ConvertNum(master.Fv)}` : '';
    if (master) SectM.I.showLeader(false, this.statue, 1);
    this.own.string = `我的排名：${MyRank || '----'}`;
    this.list.numItems = PLACES;
  }
}
