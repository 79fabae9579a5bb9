import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { LevelPrizeKind } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { SecLRI } from './SecLRI';

const wordOf = (kind: LevelPrizeKind) => (kind === LevelPrizeKind.sect ? '仙宗' : '家族');

/** The rewards for the levels of the sect, or of the family. */
export class SecLvR extends WinSm<WinFS1> {
  static show(kind: number): void {
    const type = kind === LevelPrizeKind.sect ? kind : LevelPrizeKind.family;
    UIMgr.I.showWinFSmall1<SecLvR>({ prefabName: 'p/m/sect/SecLvR', title: `${wordOf(type)}等级奖励`, type });
  }

  Scr_list!: List;
  l_type!: Label;
  type = LevelPrizeKind.sect;

  private rewardData: ReturnType<SectM['getSectLevPSort'] | SectM['family']['getFamLevPSort']> = [];

  override onShow(): void {
    this.addEach([EId.On_Sect_LevelPrize, EId.On_Fam_LevelPrize], this.draw);
    if (this.type === LevelPrizeKind.sect) this.draw();
    else SectN.I.CFamLevPInfo();
  }

  renderRow(item: Node, index: number): void {
    const { reward, get } = this.rewardData[index];
    const row = item.need('', SecLRI);
    if ('Reward' in reward) row.setSectData(reward, get);
    else row.setFamData(reward, get);
  }

  private draw(): void {
    this.l_type.string = wordOf(this.type);
    this.rewardData = this.type === LevelPrizeKind.sect ? SectM.I.getSectLevPSort() : SectM.I.family.getFamLevPSort();
    this.Scr_list.numItems = this.rewardData.length;
  }
}
