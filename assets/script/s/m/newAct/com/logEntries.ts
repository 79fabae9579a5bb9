/** What the record window reads of the lines of other features' logs. */
export interface PrizeLogEntry {
  ItemId: number;
  ItemNum: number;
  Timestamp: number;
  ItemQuality?: number;
  World?: string;
  Nick?: string;
}

export interface GiftLogEntry {
  userIfo: { UserId: number; World: string; Nick: string } | null;
  ItemId: number;
  ItemCount: number;
  /** 0 given, else received. */
  logType: number;
  Timestamp: number;
}
