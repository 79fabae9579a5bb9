import type {
  S2CBirthday,
  S2CDoCake,
  S2CGetWishTreeInfo,
  S2CReceiveAllCake,
  S2CReceiveWishTreeReward,
  S2CSelectWishTreeReward,
} from '#types/proto';

/** The replies that may tell a refusal: their listeners read `Tag`. */
declare module '#m/net/EId' {
  interface Events {
    On_Act_SSBP_Info: [actId: number];
    On_Act_SSBP_CAMP: [actId: number];
    On_Act_SSBP_Score: [actId: number];
    On_S2CBirthday: [reply: S2CBirthday];
    S2CDoCake_ID: [reply: S2CDoCake];
    S2CReceiveAllCake_ID: [reply: S2CReceiveAllCake];
    On_S2CGetWishTreeInfo: [reply: S2CGetWishTreeInfo];
    On_S2CReceiveWishTreeReward: [reply: S2CReceiveWishTreeReward];
    On_S2CSelectWishTreeReward: [reply: S2CSelectWishTreeReward];
  }
}
