import { steadyMs } from '#m/uts/steadyClock';

type Fields = Record<string, unknown>;

/** By these a reply says what it is about. */
const IDS = ['UserId', 'OtherId', 'ActId', 'Aid', 'BondId', 'SkinId', 'FuncId', 'VIPLevel', 'DropId', 'CellId'];
/** Here an absent id tells something. */
const COMPLETE = ['S2CSectHonorMandate'];
const ACTIVITY_IDS = ['ActId', 'Aid'];
/** What else a request has said. Elsewhere fields of these names are results. */
const MORE_IDS: Record<string, string[]> = {
  P2CZSFinalReportNum: ['ReportId'],
  S2CBlack: ['Uid', 'Nick', 'AreaId', 'WorldName'],
  S2CBossHomeJoinScene: ['HomeId'],
  S2CBossMiJingJoinScene: ['LayerId'],
  S2CBuyFuDai: ['Id'],
  S2CGetDigTreasureLog: ['Type'],
  S2CGetGoodsLimit: ['GoodsId'],
  S2CGetShopMallList: ['MallType'],
  S2CGetTaskPrize: ['TaskId', 'TaskType'],
  S2CGetXunBaoLog: ['Type'],
  S2CIllusionChapterData: ['IllusionType', 'ChapterId'],
  S2CIllusionTeamList: ['IllusionType', 'ChapterId', 'CheckPointId'],
  S2CJoinActive: ['AId'],
  S2CMiJingBossBoxInfo: ['BoxId'],
  S2CMiJingFocusBoss: ['LayerId', 'BossId'],
  S2CMultiBossGetMyDamage: ['Id'],
  S2CMultiBossJoinScene: ['Id'],
  S2CPet2Lock: ['Id'],
  S2CPetABattlePos: ['Id'],
  S2CPetAwakenBackPets: ['Id'],
  S2CPetEquipQualityUp: ['Id'],
  S2CPetEquipStarUp: ['Id'],
  S2CPhotoBookPrize: ['Num'],
  S2CPushGiftShopBuy: ['GoodsId'],
  S2CRemPet2Mark: ['Id'],
  S2CShenYuHallSeasonRank: ['Season'],
  S2CSwordSoulStarDown: ['ItemIId'],
  S2CTtBossTeamDataRank: ['StageId', 'BossId'],
  S2CWeddingSeeking: ['Page', 'Name'],
  S2CWorldBossReachGoalGetPrize: ['Id'],
  S2CZSScoreRaceRank: ['RegionId'],
  S2CZSScoreRaceReceiveReward: ['Id'],
  S2CZsAllRank: ['Session', 'RegionId'],
};
/** Filled in only together with the id. */
const DETAILS: Record<string, string[]> = { S2CPetABattlePos: ['Pos'], S2CGetTurntabDrawLog: ['IsSelf'] };

/** All others are answered by the message of their own name. */
const REPLIES: Record<string, string[]> = {
  C2SOtherInfo: ['S2COwnerInfo', 'S2COtherInfoEquip', 'S2COtherInfoPet', 'S2COtherInfoFV'],
  C2SGeTurntabDrawLog: ['S2CGetTurntabDrawLog'],
};
const UNANSWERED_AFTER_MS = 12_000;

interface Asked {
  reply: string;
  fields: Fields;
  at: number;
}

/** Fills in what a server leaves out of its replies because the request has said it: whose they are, and of which activity. */
export class AskedIds {
  /** Oldest first, as their replies come. */
  private open: Asked[] = [];
  private readonly latest = new Map<string, Fields>();

  /** `request` is the name of its message. */
  note(request: string, message: object): void {
    const fields: Fields = { ...message };
    if ('TargetPlayerId' in fields) fields.UserId = fields.TargetPlayerId;
    for (const reply of REPLIES[request] ?? [request.replace(/^C2(.)/, (_, side) => `${side}2C`)]) {
      this.open.push({ reply, fields, at: steadyMs() });
      this.latest.set(reply, fields);
    }
  }

  complete(reply: string, message: Fields): void {
    const ids = [...IDS, ...(MORE_IDS[reply] ?? [])].filter((id) => id in message);
    const named = ids.filter((id) => message[id]);
    const isMeant = (fields: Fields) =>
      named.every((id) => !(id in fields) || as(message[id], fields[id]) === message[id]);
    const asked = this.take(reply, isMeant);
    if (message.Tag || COMPLETE.includes(reply)) return;
    if (asked) {
      const details = named.length > 0 ? [] : (DETAILS[reply] ?? []);
      fill(message, [...ids, ...details], asked);
    } else {
      fill(message, ACTIVITY_IDS, this.latest.get(reply));
    }
  }

  private take(reply: string, isMeant: (fields: Fields) => boolean): Fields | undefined {
    this.open = this.open.filter(({ at }) => steadyMs() - at < UNANSWERED_AFTER_MS);
    const index = this.open.findIndex((asked) => asked.reply === reply && isMeant(asked.fields));
    return index < 0 ? undefined : this.open.splice(index, 1)[0].fields;
  }
}

function fill(message: Fields, names: string[], from: Fields | undefined): void {
  for (const name of names) {
    if (name in message && !message[name] && from?.[name]) message[name] = as(message[name], from[name]);
  }
}

/** A request may hold a number as text. */
const as = (kind: unknown, value: unknown) => (typeof kind === 'number' ? Number(value) : value);
