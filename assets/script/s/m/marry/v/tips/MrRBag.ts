import { escapeRichText, type Node, type RichText } from '#engine';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ShowItems } from '#s/com/item/itemLists';
import { LobDf } from '#s/m/main/LobDf';
import { EfcMgr } from '#s/uts/EfcMgr';
import type { S2CWeddingMsg } from '#types/proto';
import { MarryFn } from '../../ids';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { fullName } from '../com/helpers';

/** The red bag of a wedding, for the couple and for everybody else. */
export class MrRBag extends CmpBse {
  static Show(redBag: S2CWeddingMsg): void {
    UIMgr.I.showPrefab('p/m/marry/MrRBag', GmMgr.I.defaultUI, (node) => node.need('', MrRBag).upUi(redBag));
  }

  text!: RichText;
  items!: Node;
  btnWish!: Node;

  private redBag: S2CWeddingMsg | null = null;

  /** A fight or a jump has closed it: the lobby keeps it for the player. */
  override onDestroy(): void {
    if (this.redBag && LobDf.I) E.I.onE(EId.On_Marry_RedBag, this.redBag);
  }

  upUi(redBag: S2CWeddingMsg): void {
    AudEng.I.playEffectMusic(AudioEffectUri.effect54, true);
    const { World1, Name1, World2, Name2, RedBag } = redBag;
    const named = (world: string, nick: string) => `<color=#46FF69>${escapeRichText(fullName(world, nick))}</c>`;
    const isSingle = !MarryM.I.getPartner();
    const wish = isSingle ? '\n<u><color=#6ce1fc>【我要脱单】</c></u>' : '';
    this.text.string = `${named(World1, Name1)}和${named(World2, Name2)}喜结连理,\n激活房屋与缘戒，战力暴增！${wish}`;
    this.btnWish.active = isSingle;
    ShowItems(this.items, RedBag.map(({ IId, N }) => `${IId}:${N}`).join('|'));
    this.redBag = redBag;
  }

  enter(): void {
    EfcMgr.I.prizFly(GmMgr.I.topUI, { dr: { Items: this.redBag?.RedBag ?? [] } });
    this.claim();
  }

  wish(): void {
    if (!MarryM.I.getPartner() && OpenLmtM.CalcLimit(MarryFn.marry)) Views.FndPtn.Show('仙缘');
    this.claim();
  }

  private claim(): void {
    this.redBag = MarryM.I.redBag = null;
    MarryN.I.CSGetBatPrize();
    this.colse();
  }
}
