import type { Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setSprite } from '#m/uts/sprites';
import { ActComM } from '#s/com/actCom/ActComM';
import { RushN } from '#s/m/xinFCB/RushN';
import { MUL_PICTURES, MulRankT } from '../../ids';
import { MulM } from '../../MulM';
import { GiftPage } from './GiftPage';

/** The prizes of every place of the gift ranking that the tab's settings name. */
export class MCBRPv extends GiftPage {
  title!: Sprite;
  list!: List;

  private rankActId = 0;

  override Show(actId: number): void {
    this.actId = actId;
    this.rankActId = Number.parseInt(ActComM.I.gActTabPageCfg(actId)?.Desc1 ?? '', 10) || 0;
    this.theme = MulM.I.gThemeCfg(this.rankActId);
    if (!this.theme) return;
    this.head?.show(this.rankActId, MUL_PICTURES + this.theme.PriceBanner);
    setSprite(this.title, MUL_PICTURES + this.theme.PriceTti);
    this.addE(EId.On_Act_Rank, this.initData);
    RushN.I.CActRank(this.rankActId);
  }

  initData(): void {
    this.listed = MulM.I.gCurD(this.rankActId, MulRankT.PRank);
    this.showPrize(this.listed[0]);
    this.list.numItems = this.listed.length;
    this.showOwn(this.rankActId, '我收到的');
  }
}
