/** Totems, and the two family members with whom the player exchanges pets for them. */
import { WHOLE } from '#m/uts/numbers';
import { PetFn } from '#s/m/pet/ids';
import { TotemArranging, TotemCondition, TotemLoss } from '#s/m/pet/totem/ids';
import {
  attrs,
  feature,
  grant,
  isInGame,
  isOpen,
  levelOf,
  NEIGHBOURS,
  type Player,
  pay,
  raise,
  secondsOf,
  slice,
  sumOf,
  TAG,
  tables,
  userData,
} from '#sandbox/services';
import { PET_TAG } from '#table/pet';
import { TOTEM_ITEM, TOTEM_TAG } from '#table/petTotem';
import { type C2STotemPetChange, ProtoId, type TotemInfo, type TotemNotice } from '#types/proto';
import { petOf, petsOf } from './pets';

/** The first pet that the player borrows is taken back after this long. */
const LOAN_SECONDS = 120;
/**
 * Both the loans and the notices refer to these two. A loan counts only while its owner shares the
 * player's family.
 */
const KIN = [NEIGHBOURS[3], NEIGHBOURS[16]];
/** Member, species and quality; the last is in use by both members. */
const LOANS = [
  [0, 7003, 6],
  [0, 7009, 5],
  [0, 7011, 4],
  [1, 7004, 7],
  [1, 7012, 5],
  [1, 7015, 6],
];

/**
 * The common shape of an own pet and of a loan. `owner` is the user id that tells them apart, both
 * when a pet is placed and when a notice is due.
 */
interface Placeable {
  Id: string;
  IId: number;
  Q: number;
  owner: number;
}

interface Totem {
  TotemId: number;
  Gear: number;
  /** By position; each pet as it was when last looked at. */
  slots: Map<number, Placeable>;
}

/**
 * `recall` is null until the first loan is placed and is not cleared afterwards, which limits the
 * taking back to one pet. The last loan starts with two users, the others with none.
 */
const state = slice(() => ({
  totems: [] as Totem[],
  lent: [] as string[],
  loans: LOANS.map(([member, IId, Q], at) => ({
    Id: `loan${at + 1}`,
    IId,
    Q,
    owner: KIN[member].UserId,
    users: at === LOANS.length - 1 ? KIN.map(({ UserId }) => UserId) : [],
  })),
  recall: null as { petId: string; at: number } | null,
  notices: [] as TotemNotice[],
  unread: false,
}));

const rowOf = (totemId: number) => tables.Cfg_Pet_Totem.find(({ TotemId }) => TotemId === totemId);
const stepsOf = (totemId: number) => tables.Cfg_Pet_Totem_Power.filter(({ TotemId }) => TotemId === totemId);
const totemOf = (player: Player, totemId: number) => state(player).totems.find(({ TotemId }) => TotemId === totemId);
/**
 * Gear rows are keyed by the totem's quality and the gear, so quality 5 at gear 3 reads row "5_3".
 * Past the last gear there is no row and the result is undefined.
 */
const gearOf = ({ TotemId }: Totem, gear: number) =>
  tables.Cfg_Pet_Totem_Gear[`${rowOf(TotemId)?.TotemQuality}_${gear}`];

/**
 * Quality belongs to the pet and rarity to its species, and both must reach the step. An unknown
 * species counts as rarity 0.
 */
const meets = ({ IId, Q }: Placeable, step: { PetRarity: number; PetQuality: number }) =>
  Q >= step.PetQuality && (tables.Cfg_Pet2_D[IId]?.Rarity ?? 0) >= step.PetRarity;

/**
 * Looks through all totems and not just one, because a pet may stand in a single place among them
 * all.
 */
const holderOf = (player: Player, petId: string) =>
  state(player).totems.find(({ slots }) => [...slots.values()].some(({ Id }) => Id === petId));

/** Members of one family lend to each other. */
const isKin = (player: Player, lender: number) =>
  KIN.some(({ UserId, FamilyId }) => UserId === lender && FamilyId === attrs(player).FamilyId);
/**
 * Leaving the family empties this list. `followPets` then finds the placed loans gone and takes
 * them off the totems.
 */
const loansFor = (player: Player) => state(player).loans.filter(({ owner }) => isKin(player, owner));

/** Own pets, and the loans that have room for one more user. */
function placeables(player: Player): Placeable[] {
  const own = petsOf(player).map(({ Id, IId, Q }) => ({ Id, IId, Q, owner: attrs(player).UserId }));
  // Own pets come first, an order on which `arrange` relies for ties. With a limit of 2 users, the
  // loan that both members use is left out. Pets that are already placed are still in the list, so
  // callers check `holderOf` themselves.
  return [...own, ...loansFor(player).filter(({ users }) => users.length < tables.Cfg_Pet_Totem_Config.HelpPetUsers)];
}

function infoOf({ TotemId, Gear, slots }: Totem): TotemInfo {
  const TotemPets = [...slots].map(([Pos, { Id, owner }]) => ({ Pos, PetId: Id, OwnerUserId: owner }));
  const TotemPowers = stepsOf(TotemId).map((step) => {
    const fit = [...slots.values()].filter((pet) => meets(pet, step)).length;
    // The number shown stops at what the step needs: with 3 needed, 4 fitting pets give active and
    // 3, while 2 give inactive and 2. One pet can count for several steps.
    return { IsActive: Number(fit >= step.PetNum), PetNum: Math.min(fit, step.PetNum) };
  });
  return { TotemId, Gear, TotemPets, TotemPowers };
}

/** The first member uses the first pet that the player lends. */
export function familyPets(player: Player) {
  const { lent } = state(player);
  const me = attrs(player).UserId;
  const usesOf = (users: number[]) => users.map((UserId) => ({ UserId, TotemId: tables.Cfg_Pet_Totem[0].TotemId }));
  const borrowed = loansFor(player).map(({ Id, IId, Q, owner, users }) => {
    const TotemId = holderOf(player, Id)?.TotemId;
    // The player joins the users of a loan only while it stands in one of the totems; its stored
    // `users` stay as they are.
    const UseUsers = [...usesOf(users), ...(TotemId ? [{ UserId: me, TotemId }] : [])];
    return {
      UserId: owner,
      PetId: Id,
      PetIId: IId,
      Quality: Q,
      PetType: tables.Cfg_Pet2_D[IId]?.Type,
      TotemId,
      UseUsers,
    };
  });
  // Ids whose pet has left the list are skipped, so this also works before `followPets` has tidied
  // up.
  const own = lent.flatMap((id) => petOf(player, id) ?? []);
  // Only the first lent pet shows a user, and only while the player is in the family of the first
  // member.
  return [
    ...borrowed,
    ...own.map(({ Id, IId, Q, Awaken, PetType }, at) => ({
      UserId: me,
      PetId: Id,
      PetIId: IId,
      Quality: Q,
      PetAwaken: Awaken,
      PetType,
      UseUsers: usesOf(at || !isKin(player, KIN[0].UserId) ? [] : [KIN[0].UserId]),
    })),
  ];
}

const sendUses = (player: Player) => player.send(ProtoId.S2CFamilyTotemPetsUpd_ID, { TotemPets: familyPets(player) });
const sendUnread = (player: Player) =>
  player.send(ProtoId.S2CTotemPetPassiveNoticeStatus_ID, { Status: Number(state(player).unread) });

/** Notes what others did with a pet that they have lent. The player knows of his own. */
function note(player: Player, { TotemId }: Totem, pet: Placeable, isGone: boolean): void {
  const lender = KIN.find(({ UserId }) => UserId === pet.owner);
  // An own pet has no lender among the two members, so losing or weakening it leaves no notice.
  if (!lender) return;
  const { WorldName: World, Nick } = lender;
  state(player).unread = true;
  // The newest notice stands first. Sending the unread status is left to `followPets`, which does
  // it once for however many notices were added.
  state(player).notices.unshift({
    TotemId,
    World,
    TimeStamp: secondsOf(player),
    OpType: isGone ? TotemLoss.LentPetLeft : TotemLoss.LentPetWeakened,
    DownPetPlayerName: Nick,
    DownPetName: tables.Cfg_Pet2_D[pet.IId]?.Name ?? '',
    DownPetQuality: pet.Q,
  });
}

/** Follows what has become of the placed and the lent pets, whoever changed them. */
function followPets(player: Player): void {
  const own = state(player);
  const isRecalled = ({ Id }: Placeable) => own.recall?.petId === Id && secondsOf(player) >= own.recall.at;
  // Must be worked out before the next filter, which removes the recalled loan and would leave
  // nothing to find.
  const hasRecalled = own.loans.some(isRecalled);
  const noted = own.notices.length;
  own.loans = own.loans.filter((loan) => !isRecalled(loan));
  // This filter also does the work: it rewrites or empties slots while it picks out the totems
  // that changed. Since a slot may be deleted on the way, it runs over a copy of the entries.
  const changed = own.totems.filter((totem) => {
    const stale = [...totem.slots].filter(([position, was]) => {
      const now = petOf(player, was.Id) ?? loansFor(player).find(({ Id }) => Id === was.Id);
      // Compares with the pet as last seen, so it must come before the slot is overwritten. A fall
      // in quality from 6 to 5 is noted; a rise from 5 to 6 is not, though it still counts as a
      // change.
      if (!now || now.Q < was.Q) note(player, totem, was, !now);
      // A fresh object is stored, so the loan record that was placed is not altered through the
      // slot.
      if (now) totem.slots.set(position, { ...was, IId: now.IId, Q: now.Q });
      else totem.slots.delete(position);
      // For a pet that is gone, `now?.Q` is undefined and so differs from the old quality, which
      // marks the totem as changed.
      return now?.Q !== was.Q || now.IId !== was.IId;
    });
    return stale.length > 0;
  });
  // Collected before the lent list is shortened, because the messages below need the ids that drop
  // out.
  const gone = own.lent.filter((id) => !petOf(player, id));
  own.lent = own.lent.filter((id) => !gone.includes(id));
  // The user data is refreshed before the check below, so it is current even for a player who is
  // not in the game yet. Only the messages wait for that.
  Object.assign(userData(player), { TotemInfos: own.totems.map(infoOf), TotemHelpPets: own.lent });
  if (!isInGame(player)) return;
  for (const totem of changed) player.send(ProtoId.S2CTotemPetChange_ID, { Info: infoOf(totem) });
  for (const DownPetId of gone) player.send(ProtoId.S2CTotemHelpPetChange_ID, { DownPetId });
  if (hasRecalled || gone.length) sendUses(player);
  if (own.notices.length > noted) sendUnread(player);
}

function put(player: Player, totem: Totem, position: number, pet: Placeable): void {
  totem.slots.set(position, pet);
  // Own pets and any loan after the first set no recall, since `recall` stays filled once it has
  // been set.
  if (pet.owner === attrs(player).UserId || state(player).recall) return;
  state(player).recall = { petId: pet.Id, at: secondsOf(player) + LOAN_SECONDS };
  // The timer runs one second longer than the loan. A pet placed at second 1000 is due at 1120 and
  // looked at after 121 seconds, when the comparison in `followPets` holds.
  player.after((LOAN_SECONDS + 1) * 1000, () => followPets(player));
}

function unlock(player: Player, TotemId: number): number {
  const row = rowOf(TotemId);
  if (!isOpen(player, PetFn.totems)) return TAG.closed;
  if (!row || totemOf(player, TotemId)) return TAG.failed;
  const { ConditionFunc = 0, Param1 = 0, Param2 = 0 } = tables.Cfg_LimitCondition_Data[row.UnlockId] ?? {};
  const reached: Record<number, number> = {
    [TotemCondition.Level]: levelOf(player),
    [TotemCondition.Stage]: attrs(player).CurrStage,
    [TotemCondition.Vip]: attrs(player).VipLevel,
  };
  // The negated comparison also locks a condition that `reached` does not know, since undefined is
  // not at least anything. Level 35 against a needed 40 is locked as well, while a row without
  // `UnlockId` asks for nothing.
  const unmet = row.UnlockId && !(reached[ConditionFunc] >= Param1) ? TOTEM_TAG.locked : TAG.done;
  // An item condition is paid and not compared, so its tag takes the place of `unmet`. It comes
  // last, after the checks that could still refuse, so that nothing is paid for a totem that does
  // not open.
  const refusal = ConditionFunc === TotemCondition.Item ? pay(player, { IId: Param1, N: Param2 }) : unmet;
  if (!refusal) state(player).totems.push({ TotemId, Gear: 0, slots: new Map() });
  return refusal;
}

function place(player: Player, totem: Totem, { Pos, PetId, OwnerUserId }: C2STotemPetChange): number {
  // Positions run from 1 to the totem's `MaxPetNum`, and a totem without a row has none.
  if (Pos < 1 || Pos > (rowOf(totem.TotemId)?.MaxPetNum ?? 0)) return TAG.failed;
  // No pet id means that the position is to be emptied, which succeeds even if nothing stood
  // there.
  if (!PetId) {
    totem.slots.delete(Pos);
    return TAG.done;
  }
  const pet = placeables(player).find(({ Id, owner }) => Id === PetId && owner === OwnerUserId);
  // A loan that already has its full number of users is missing from `placeables` too, and so
  // answers `notLent`.
  if (!pet) return OwnerUserId === attrs(player).UserId ? PET_TAG.notOwned : TOTEM_TAG.notLent;
  // This holds for another position of the same totem as well: a pet must be taken off before it
  // can move. A different pet at the target position is simply replaced.
  if (holderOf(player, PetId)) return TOTEM_TAG.placed;
  put(player, totem, Pos, pet);
  return TAG.done;
}

/** The pets that meet the most steps go first, and of equals the player's own. */
function arrange(player: Player, totem: Totem, how: TotemArranging): number {
  if (!(how in TotemArranging)) return TAG.failed;
  // Clearing has to come before the search for free pets, so that those standing in this totem can
  // be chosen again.
  if (how !== TotemArranging.Fill) totem.slots.clear();
  if (how === TotemArranging.Clear) return TAG.done;
  const worth = (pet: Placeable) => stepsOf(totem.TotemId).filter((step) => meets(pet, step)).length;
  const free = placeables(player).filter(({ Id }) => !holderOf(player, Id));
  if (!free.length) return TOTEM_TAG.noneFree;
  // The sort is stable, so pets of equal worth keep the order of `placeables`, with the player's
  // own in front.
  free.sort((a, b) => worth(b) - worth(a));
  for (let position = 1; position <= (rowOf(totem.TotemId)?.MaxPetNum ?? 0); position++) {
    // An occupied position takes nothing from the queue. With three positions and the second held,
    // the best pet goes to 1 and the next best to 3.
    const pet = totem.slots.has(position) ? undefined : free.shift();
    if (pet) put(player, totem, position, pet);
  }
  return TAG.done;
}

/** The fields of the reply to a change of an open totem. */
function changing(player: Player, totemId: number, change: (totem: Totem) => number) {
  const totem = totemOf(player, totemId);
  const Tag = totem ? change(totem) : TOTEM_TAG.locked;
  // A refusal carries only its tag, and success carries no tag at all. The totem is described
  // after the change has run, so `Info` shows the new state.
  if (!totem || Tag) return { Tag };
  sendUses(player);
  return { TotemId: totemId, Gear: totem.Gear, Info: infoOf(totem) };
}

function lend(player: Player, UpPetId: string, DownPetId: string): number {
  const own = state(player);
  // Both ids are taken out first, so a pet that is lent again is not listed twice but moves to the
  // end. It also makes a swap possible when the list is full: with 3 of 3 lent, giving one back
  // leaves 2 and the new one fits.
  const kept = own.lent.filter((id) => id !== DownPetId && id !== UpPetId);
  if (!isOpen(player, PetFn.totems)) return TAG.closed;
  if (DownPetId && !own.lent.includes(DownPetId)) return TOTEM_TAG.notLent;
  if (UpPetId && !petOf(player, UpPetId)) return PET_TAG.notOwned;
  if (UpPetId && kept.length >= tables.Cfg_Pet_Totem_Config.HelpPetMax) return TOTEM_TAG.lendFull;
  own.lent = UpPetId ? [...kept, UpPetId] : kept;
  return TAG.done;
}

const setOf = (id = 0) => {
  const { Attr_1 = 0, Attr_2 = 0, Attr_3 = 0 } = tables.Cfg_Attr_Pet_Data[id] ?? {};
  return { Attr_1, Attr_2, Attr_3 };
};

export default feature({
  client: 's/m/pet/totem',
  strength: (player) =>
    state(player).totems.flatMap((totem) => {
      const { TotemPowers } = infoOf(totem);
      // `infoOf` builds its powers from the same `stepsOf` list, so the two can be matched by
      // index.
      const active = stepsOf(totem.TotemId).filter((_, at) => TotemPowers[at].IsActive);
      // The totem's own attributes count by the gear's `Attr` as a part of `WHOLE`; without a gear
      // row that part is 0.
      const geared = sumOf(setOf(rowOf(totem.TotemId)?.Attr), (gearOf(totem, totem.Gear)?.Attr ?? 0) / WHOLE);
      return [...active.map(({ AttrId }) => setOf(AttrId)), geared];
    }),
  onVeteran: (player) => grant(player, `${TOTEM_ITEM.gear}:300|${TOTEM_ITEM.key}:5`),
  visits: [{ title: 'Totems: two open, and a notice waits', query: { veteran: 1, totems: 1 } }],
  onVisit(player, { totems }) {
    const own = state(player);
    // A player who already has a totem keeps everything as it is, so a repeated visit changes
    // nothing.
    if (!totems || own.totems.length) return;
    const [first, second, ...others] = own.loans;
    own.totems = [
      { TotemId: 1, Gear: 3, slots: new Map() },
      { TotemId: 2, Gear: 1, slots: new Map([first, second, others[0]].map((loan, at) => [at + 1, loan])) },
    ];
    // A recall time of 0 is already past, so the next `followPets` takes the second loan off its
    // totem and writes the notice that this visit is to show.
    own.recall = { petId: second.Id, at: 0 };
  },
  afterChange: followPets,
  onLogin(player) {
    sendUnread(player);
  },
  answers: {
    C2STotemUnlock(player, { TotemId }, respond) {
      const Tag = unlock(player, TotemId);
      // The change does nothing here; going through `changing` sends the uses and builds the same
      // reply as for the other requests.
      respond(Tag ? { Tag } : changing(player, TotemId, () => TAG.done));
    },
    C2STotemPetChange(player, request, respond) {
      const reply = changing(player, request.TotemId, (totem) => place(player, totem, request));
      respond(reply);
    },
    C2STotemPetAutoChange(player, { TotemId, Type }, respond) {
      const reply = changing(player, TotemId, (totem) => arrange(player, totem, Type));
      respond(reply);
    },
    C2STotemGearUp(player, { TotemId }, respond) {
      const reply = changing(player, TotemId, (totem) =>
        raise(player, totem, 'Gear', {
          // The cost is read from the row of the next gear, and at the last gear there is none.
          step: (gear) => gearOf(totem, gear + 1),
          cost: ({ NeedNum }) => `${rowOf(TotemId)?.ItemId}:${NeedNum}`,
        }),
      );
      respond(reply);
    },
    C2STotemHelpPetChange(player, { UpPetId, DownPetId }, respond) {
      const Tag = lend(player, UpPetId, DownPetId);
      respond(Tag ? { Tag } : { UpPetId, DownPetId });
      // The list of uses goes out after the reply, and after a refusal too.
      sendUses(player);
    },
    C2STotemPetPassiveNotice(player, _, respond) {
      // Reading clears the unread mark but keeps the notices, so the next request gets the whole
      // list again.
      state(player).unread = false;
      respond({ Notices: state(player).notices });
    },
  },
});
