import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { type ItemCount, String2Item, String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { Tool } from '#m/uts/Tool';
import { canPay } from '#s/m/bag/costs';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import type { S2CSeekingDragonData, SeekDragonCell, SeekDragonEvent } from '#types/proto';
import { FIXED_REACH } from './ids';

/** The dragon board: the floor on which the role stands, what a roll costs, and the events that it has met. */
export class XldxM extends ModBse {
  static get I(): XldxM {
    return single(XldxM);
  }

  SeekingDragonInfo: readonly SeekDragonCell[] = [];
  maxFloor = 0;
  maxTimes = 0;
  /** What a roll costs; its id is 0 until the board has come. */
  needItems: ItemCount = { id: 0, num: 0 };
  xldxEventList: readonly SeekDragonEvent[] = [];
  /** There is an event that the player has not looked at. */
  RedBol = false;

  setData({ Items, MaxFloor }: S2CSeekingDragonData): void {
    this.SeekingDragonInfo = Items;
    this.maxFloor = MaxFloor;
    const settings = Config.I.Cfg_Config_Data;
    this.maxTimes = Number.parseInt(String(settings.SeekingDragonMaxTimes ?? ''), 10) || 0;
    this.needItems = String2Item(String(settings.SeekingDragonNeedItem ?? ''));
    E.I.onE(EId.On_SeekingDragonData);
  }

  /** Copies: the board shows a floor until the walk has left it. */
  getData(): SeekDragonCell[] {
    return this.SeekingDragonInfo.map((cell) => ({ ...cell }) as SeekDragonCell);
  }

  getPosById(position: number) {
    return Config.I.GetCfgSeekingDragonPos(position);
  }

  getLeftT(): number {
    return this.maxTimes - RoleM.I.d.SeekingDragonTimes;
  }

  chargeNeed(): boolean {
    return this.needItems.id > 0 && canPay(this.needItems);
  }

  /** The cells that a roll can reach. */
  getNextEightData(position = RoleM.I.d.SeekingDragonPos): SeekDragonCell[] {
    return this.getData().filter(({ Pos }) => Pos > position && Pos <= position + FIXED_REACH);
  }

  /** What a roll to a chosen cell costs, if there is such a thing. */
  getNeedFjdx(): ItemCount | undefined {
    const text = String(Config.I.Cfg_Config_Data.SeekingDragonNeedItemFixed ?? '');
    return String2Items(text).find(({ id }) => id);
  }

  chargeFjdx(): boolean {
    return canPay(this.getNeedFjdx());
  }

  setXldxTimeEvent(events: readonly SeekDragonEvent[]): void {
    if (!events.length) this.RedBol = false;
    else if (events.length > this.xldxEventList.length) this.RedBol = true;
    this.xldxEventList = events;
    this.checkRewardRed();
    E.I.onE(EId.On_S2CSeekingDragonGetAllTimeEvent, events);
  }

  chargeEventListRed(): boolean {
    return this.xldxEventList.some(({ ReturnRec }) => ReturnRec);
  }

  checkRewardRed(): void {
    RDM.I.ChgSta(RId.Xldx_yjlq, this.chargeEventListRed());
  }

  changeSingEvent(event: SeekDragonEvent): void {
    const cell = this.SeekingDragonInfo.find(({ Pos }) => Pos === event.Pos);
    if (cell) cell.EventId = 0;
    E.I.onE(EId.On_S2CSeekingDragonEventOpen, event);
  }

  /** When its reward comes back, or else when it ends; 0 for neither. */
  getMinTime({ ReturnTime, EndTime }: SeekDragonEvent): number {
    return ReturnTime || EndTime || 0;
  }

  isClaimed(rewardId: number): boolean {
    return Tool.I.getStatus4Binary(rewardId, RoleM.I.d.SeekingDragonPrize);
  }

  hasFloorReward(): boolean {
    const reached = RoleM.I.d.SeekingDragonFloor;
    return Config.I.Cfg_SeekingDragonPrize_Data.some(({ Id, Floor }) => Floor <= reached && !this.isClaimed(Id));
  }
}
