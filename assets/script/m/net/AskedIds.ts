import { steadyMs } from '#m/uts/steadyClock';

type Fields = Record<string, unknown>;

/** By these a reply says what it is about. */
const IDS = ['UserId', 'OtherId', 'ActId', 'Aid', 'BondId', 'SkinId', 'FuncId', 'VIPLevel', 'DropId', 'CellId'];
const ACTIVITY_IDS = ['ActId', 'Aid'];
/** Elsewhere fields of these names are results. */
const MORE_IDS: Record<string, string[]> = {
  S2CMiJingBossBoxInfo: ['BoxId'],
  S2CPetABattlePos: ['Id'],
  S2CSwordSoulStarDown: ['ItemIId'],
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
    for (const reply of REPLIES[request] ?? [request.replace('C2S', 'S2C')]) {
      this.open.push({ reply, fields, at: steadyMs() });
      this.latest.set(reply, fields);
    }
  }

  complete(reply: string, message: Fields): void {
    const ids = [...IDS, ...(MORE_IDS[reply] ?? [])].filter((id) => id in message);
    const named = ids.filter((id) => message[id]);
    const isMeant = (fields: Fields) => named.every((id) => !(id in fields) || Number(fields[id]) === message[id]);
    const asked = this.take(reply, isMeant);
    if (message.Tag) return;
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
    if (name in message && !message[name] && from?.[name]) message[name] = Number(from[name]);
  }
}
