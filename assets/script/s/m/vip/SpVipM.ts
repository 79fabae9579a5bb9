import { ModBse } from '#m/ui/ModBse';
import { numbersOf } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import type { S2CGetSurperVipChannelReward, S2CGetSurperVipInfo, SuperVipContact, SuperVipReward } from '#types/proto';
import { OfferField } from './kinds';

/** The super VIP offer: its contacts by area and channel, and its thresholds and reward by channel. */
export class SpVipM extends ModBse {
  static get I(): SpVipM {
    return single(SpVipM);
  }

  private contacts: readonly SuperVipContact[] = [];
  private offers: readonly SuperVipReward[] = [];
  private offer: SuperVipReward | undefined;
  private copy = '';
  private titles: string[] = [];
  private numbers: string[] = [];

  saveChan({ data }: S2CGetSurperVipInfo): void {
    this.contacts = data;
  }

  saveLimit({ data }: S2CGetSurperVipChannelReward): void {
    this.offers = data;
  }

  getInfo(): readonly SuperVipContact[] {
    return this.contacts;
  }

  gChanSVInfo(area: number, channel: number): SuperVipContact | undefined {
    return this.serving(channel).find(({ AreaId }) => AreaId === area);
  }

  /** Splits the contacts of an area and channel, and answers their text. */
  anaLyInf(area: number, channel: number): string {
    return this.analyNum(this.gChanSVInfo(area, channel)?.ChatAccount);
  }

  /** Splits "title:number|title:number". An empty text leaves the last split as it is. */
  analyNum(text = ''): string {
    if (!text) return '';
    const pieces = text.split('|').map((piece) => piece.split(':'));
    this.copy = text.replaceAll('|', ',');
    this.titles = pieces.flatMap(([title]) => (title ? `${title}:` : []));
    this.numbers = pieces.flatMap(([, number]) => number || []);
    return text;
  }

  getCopy(): string {
    return this.copy;
  }

  getTitList(): readonly string[] {
    return this.titles;
  }

  getNumList(): readonly string[] {
    return this.numbers;
  }

  /** What it finds becomes the entry that `getCfg` reads. */
  getChanInfo(channel: number): SuperVipReward | undefined {
    const found = this.offers.find(({ ChannelId }) => ChannelId === channel);
    this.offer = found ?? this.offer;
    return found;
  }

  getCfg(kind: OfferField): number | string {
    return this.offer?.[OfferField[kind] as keyof typeof OfferField] ?? '';
  }

  getMinServer(channel: number): number {
    const areas = this.serving(channel).map(({ AreaId }) => AreaId);
    return areas.sort((a, b) => a - b)[0] || 1;
  }

  clearData(): void {
    this.contacts = [];
    this.offers = [];
  }

  private serving(channel: number): SuperVipContact[] {
    return this.contacts.filter(({ ChannelId }) => numbersOf(ChannelId).includes(channel));
  }
}
