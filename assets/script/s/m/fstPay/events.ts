export {};

declare module '#m/net/EId' {
  interface Events {
    On_FirstRecharge_Getted: [];
    /** The days of the first recharge or of its investment have changed. */
    On_S2CRechargeInvestGiftRed: [];
    /** The investment has paid its last prize. */
    On_S2CRechargeInvestGift: [];
  }
}
