import type { S2CCampRewardRecords } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_Act_RDBP_Info: [actId: number];
    On_Act_RDBP_CAMP_SEL: [actId: number];
    On_Act_RDBP_DoVote: [actId: number];
    On_Act_RDBP_REWLOG: [reply: S2CCampRewardRecords];
  }
}
