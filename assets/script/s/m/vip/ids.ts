export enum VipBadge {
  SVip_Prize = 425_600,
  SVip_DayGift,
}
