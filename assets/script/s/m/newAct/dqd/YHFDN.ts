import { Config, type Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { type ItemInfo, ProtoId, type S2CBuyFuDai } from '#types/proto';

/** The `DetailType` of an item that brings an appearance. */
const APPEARANCES = [3, 4, 6, 9, 10];

/** The requests of the lucky bags. What a bag held is shown here, also if its page is closed. */
export class YHFDN extends NetBse {
  static get I(): YHFDN {
    return single(YHFDN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetFuDaiData_ID, EId.S2CGetFuDaiData);
    this.hear(ProtoId.S2CBuyFuDai_ID, this.onBought);
  }

  getData(ActId: number): void {
    this.send(ProtoId.C2SGetFuDaiData_ID, { ActId });
  }

  buyFD(ActId: number, Types: number, Id: number): void {
    this.ask(ProtoId.C2SBuyFuDai_ID, { ActId, Types, Id }, { quiet: true });
  }

  /** Presents appearances one after another. */
  showGet([first, ...others]: readonly Row<'Cfg_Item_Data'>[]): void {
    if (first) Views.SknGet.Show((popup) => popup.showSkin(first.Id, () => this.showGet(others)));
  }

  private onBought(reply: S2CBuyFuDai): void {
    if (reply.Prize.length) this.showPrizes(reply.Prize);
    E.I.onE(EId.S2CBuyFuDai, reply);
  }

  private showPrizes(prizes: readonly ItemInfo[]): void {
    const entries = prizes.map(({ ItemId, ItemNum }) => ({ Itemid: ItemId, Itemnum: ItemNum }));
    const looks = prizes.flatMap(({ ItemId }) => Config.I.GetCfgItem(ItemId) ?? []);
    Views.Reward1.Show(entries, true, (popup) => {
      popup.clkCallBack = () => this.showGet(looks.filter(({ DetailType }) => APPEARANCES.includes(DetailType)));
    });
  }
}
