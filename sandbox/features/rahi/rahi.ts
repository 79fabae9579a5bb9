import { AttrType } from '#m/mgr/PlyArT';
import { FuncType } from '#s/m/grade/FuncType';
import { FeedType } from '#s/m/rahi/ids';
import { masterProgress, partOf, partsOf, starRow, strengthRow, unwornOf, weakestOf, wornOf } from '#s/m/rahi/rules';
import {
  attrs,
  countOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  raise,
  rowsOf,
  serverAge,
  setAttrs,
  sumOf,
  TAG,
  tables,
} from '#sandbox/services';
import { RAHI_ITEM, RAHI_TAG } from '#table/rahi';
import { type MessageId, Msg, type PlayerAlien, ProtoId } from '#types/proto';
import { aliens, beastShare, fighterOf, illusions } from './beasts';

const TOP_VALUE = 180_000;

const tell = (player: Player) => player.send(ProtoId.S2CGetAlienData_ID, { PlayerAlien: [...aliens(player).values()] });
const worth = (player: Player) => Math.floor(sumOf(beastShare(player)).FightValue);
const plateOf = (alienId: number) => tables.Cfg_Alien[alienId]?.MPId ?? 0;

function recordOf(player: Player, MPId: number): PlayerAlien | undefined {
  const row = rowsOf(tables.Cfg_Alien).find((alien) => alien.MPId === MPId);
  return row && (aliens(player).get(row.Id) ?? new Msg.PlayerAlien({ Id: row.Id, MPId, Lev: 1, Star: 1 }));
}

/** A step on an open plate or its beast, which changes the records. */
function work(
  player: Player,
  plateId: number,
  reply: MessageId<{ Tag: number }>,
  step: (record: PlayerAlien) => number,
  more = {},
) {
  const record = recordOf(player, plateId);
  const isClosed =
    !isOpen(player, FuncType.YIShow) || serverAge(player).ServerOpenAge < (tables.Cfg_MP[plateId]?.OpenDay ?? 0);
  const Tag = !record ? TAG.failed : isClosed ? TAG.closed : step(record);
  player.send(reply, { Tag, ...more });
  if (Tag || !record) return;
  aliens(player).set(record.Id, record);
  tell(player);
}

function wear(player: Player, record: PlayerAlien): number {
  const parts = unwornOf(tables, record.MPId, record).filter(({ ItemId }) => !pay(player, { IId: ItemId, N: 1 }));
  record.PosData = [...record.PosData, ...parts.map(({ Pos }) => ({ Pos, Wear: 1, SL: 0, Star: 1 }))];
  return parts.length ? TAG.done : TAG.fewItems;
}

/** The parts that are still in the bag are set on the way. */
function activate(player: Player, record: PlayerAlien): number {
  if (record.Active) return RAHI_TAG.active;
  if (unwornOf(tables, record.MPId, record).some(({ ItemId }) => !countOf(player, ItemId))) return RAHI_TAG.incomplete;
  wear(player, record);
  record.Active = 1;
  // The first fights at once, with an illusion beast if there is one, without the player looking for the buttons.
  if (!attrs(player).Show_Alien_Id) {
    const [Show_HS = 0] = illusions(player).owned.keys();
    setAttrs(player, { Show_Alien_Id: record.Id, Show_HS });
  }
  return TAG.done;
}

function feed(player: Player, record: PlayerAlien, itemId: number, type: FeedType): number {
  const food = tables.Cfg_AlienLevelItem.find(({ Id }) => Id === itemId);
  const next = () => tables.Cfg_AlienLevel[record.Lev + 1];
  if (!record.Active) return RAHI_TAG.inactive;
  if (!food || !next()) return food ? TAG.atTop : TAG.failed;
  const toLevel = type === FeedType.toNextLevel;
  const need = () => (next()?.ExpMax ?? 0) - record.LevExp;
  const eat = ({ Id, Exp }: typeof food) => {
    const N = Math.max(1, Math.min(toLevel ? Math.ceil(need() / Exp) : 1, countOf(player, Id)));
    const tag = pay(player, { IId: Id, N });
    if (!tag) record.LevExp += N * Exp;
    return tag;
  };
  const tag = eat(food);
  if (tag) return tag;
  // The other kinds, as far as the promised level needs them.
  for (const other of toLevel ? tables.Cfg_AlienLevelItem : []) if (need() > 0 && countOf(player, other.Id)) eat(other);
  for (let row = next(); row && record.LevExp >= row.ExpMax; row = next()) {
    record.Lev = row.Level;
    record.LevExp = record.LevExp - row.ExpMax;
  }
  return TAG.done;
}

/** One round: every part of the lowest level rises, for the one price that the page shows. */
function strengthen(player: Player, record: PlayerAlien): number {
  const weakest = weakestOf(record);
  if (!weakest) return RAHI_TAG.notWorn;
  const next = strengthRow(tables, weakest.Pos, weakest.SL + 1);
  const tag = next ? pay(player, next.CostItem) : TAG.atTop;
  if (tag) return tag;
  for (const part of wornOf(record).filter(({ SL }) => SL === weakest.SL)) part.SL++;
  return tag;
}

function starUp(player: Player, record: PlayerAlien, position: number): number {
  const part = partOf(record, position);
  if (!part) return RAHI_TAG.notWorn;
  const tag = raise(player, part, 'Star', {
    step: (star) => starRow(tables, record.MPId, position, star + 1),
    cost: (row) => row.CostItem,
  });
  record.Star = Math.min(...partsOf(tables, record.MPId).map(({ Pos }) => partOf(record, Pos)?.Star ?? 1));
  return tag;
}

function raiseMaster(record: PlayerAlien): number {
  const { next, isDue } = masterProgress(tables, record.MPId, record);
  if (isDue) record.SMLev++;
  return isDue ? TAG.done : next ? RAHI_TAG.weak : TAG.atTop;
}

/** The first beast grown and in battle, the second at every top. */
function raiseSome(player: Player): void {
  for (const [Id, Lev, SL, Star, SMLev] of [
    [1, 12, 10, 2, 1],
    [2, 60, 30, 5, 6],
  ]) {
    const parts = partsOf(tables, plateOf(Id));
    pay(
      player,
      parts.map(({ ItemId }) => `${ItemId}:1`),
    );
    const PosData = parts.map(({ Pos }) => ({ Pos, Wear: 1, SL, Star }));
    aliens(player).set(Id, { Id, MPId: plateOf(Id), Active: 1, Lev, LevExp: 90, Star, SMLev, PosData });
  }
  setAttrs(player, { Show_Alien_Id: 1 });
}

/** Alien beasts and their name plates. The strength that it declares holds that of the illusion beasts too. */
export default feature({
  client: 's/m/rahi',
  strength: beastShare,
  rankings: [{ param: AttrType.AttrType_AlienSysFV, contest: (player) => ({ own: worth(player), others: TOP_VALUE }) }],
  onOpened(player, functionId) {
    // So that the window has something to do at its first opening.
    if (functionId === FuncType.YIShow)
      grant(player, [partsOf(tables, 1).map(({ ItemId }) => `${ItemId}:1`), `${RAHI_ITEM.meat}:20`]);
  },
  onVeteran(player) {
    const parts = [...partsOf(tables, 1), ...partsOf(tables, 2), ...partsOf(tables, 3).slice(0, 5)];
    grant(player, [parts.map(({ ItemId }) => `${ItemId}:1`), Object.values(RAHI_ITEM).map((id) => `${id}:500`)]);
  },
  visits: [{ title: 'Beasts: one in battle with an illusion beast, one at the top', query: { veteran: 1, beasts: 1 } }],
  onVisit: (player, query) => query.beasts && aliens(player).size === 0 && raiseSome(player),
  afterChange(player) {
    const AlienSysFV = aliens(player).size + illusions(player).codex.size > 0 ? worth(player) : 0;
    if (AlienSysFV !== attrs(player).AlienSysFV) setAttrs(player, { AlienSysFV });
  },
  partners: { [FuncType.YIShow]: (player) => attrs(player).Show_Alien_Id },
  companions: fighterOf,
  answers: {
    C2SGetAlienData: tell,
    C2SAlienActive: (player, { Id }) =>
      work(player, plateOf(Id), ProtoId.S2CAlienActive_ID, (record) => activate(player, record), { Id }),
    C2SAlienLev: (player, { Id, ItemId, Type }) =>
      work(player, plateOf(Id), ProtoId.S2CAlienLev_ID, (record) => feed(player, record, ItemId, Type)),
    C2SMPOneKeyWear: (player, { MPId }) =>
      work(player, MPId, ProtoId.S2CMPOneKeyWear_ID, (record) => wear(player, record)),
    C2SMPOneKeyStrength: (player, { MPId }) =>
      work(player, MPId, ProtoId.S2CMPOneKeyStrength_ID, (record) => strengthen(player, record)),
    C2SMPStrengthMaster: (player, { MPId }) => work(player, MPId, ProtoId.S2CMPStrengthMaster_ID, raiseMaster),
    C2SMPStar: (player, { MPId, Pos }) =>
      work(player, MPId, ProtoId.S2CMPStar_ID, (record) => starUp(player, record, Pos)),
    C2SAlienIntoBattle(player, { Id }, respond) {
      const isActive = aliens(player).get(Id)?.Active;
      if (isActive) setAttrs(player, { Show_Alien_Id: Id });
      respond({ Tag: isActive ? TAG.done : RAHI_TAG.inactive, Id });
    },
  },
});
