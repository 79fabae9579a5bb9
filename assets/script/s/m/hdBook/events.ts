export {};

declare module '#m/net/EId' {
  interface Events {
    On_S2CPhotoBookLevelUp: [];
    On_PhotoBookStrength: [type: number, cardId: number];
    On_PhotoBookRewardRecord: [];
  }
}
