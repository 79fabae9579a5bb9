/*
 * Connects the client's forge requests with the steps that change a part's record. Requests for a
 * single part pass through one gate, which checks that the function is open and a piece is worn,
 * runs the step and sends the changed record. After changes, the login data is rebuilt from the
 * records and compared with what the client was last told, so that only differences are sent. Test
 * visits can fill the bag and develop the parts in advance.
 */
import { ForgeFn } from '#s/m/eqpDev/ids';
import { GEM_TYPES } from '#s/m/eqpDev/kinds';
import { type Player, slice } from '#sandbox/feature';
import { wornGear } from '#sandbox/features/bag';
import { isInGame, setAttrs, userData } from '#sandbox/features/role';
import { feature, grant, isOpen, TAG } from '#sandbox/services';
import { FORGE_MATERIALS, gemId, risenId, runeId } from '#table/eqpDev';
import { ProtoId } from '#types/proto';
import * as steps from './developing';
import { build, combine, riseStar } from './making';
import {
  type ForgedPart,
  forgedParts,
  forgedSkills,
  forgeShare,
  pieceOn,
  soulsOf,
  tellParts,
  wornSuitsOf,
} from './parts';

/** What was worn, and which suits that made, when the client was last told. */
const told = slice(() => ({ gear: '', suits: '' }));

const recordOf = (player: Player, part: number) => forgedParts(player).find(({ Part }) => Part === part);

/** Runs a step on a part that wears a piece, and tells the client the part's new record. */
function develop(player: Player, fn: ForgeFn, part: number, step: (record: ForgedPart) => number): number {
  // The step changes this record in place, so the same object can be sent afterwards. A step that
  // refuses must leave it untouched, because nothing is sent then.
  const record = recordOf(player, part);
  if (!isOpen(player, fn)) return TAG.closed;
  if (!record || !pieceOn(player, part)) return TAG.failed;
  const tag = step(record);
  if (!tag) tellParts(player, [record]);
  return tag;
}

/** Keeps the login data true, and tells the client what wearing or casting has changed. */
function followChanges(player: Player): void {
  const parts = forgedParts(player);
  const JingLian = wornSuitsOf(player);
  Object.assign(userData(player), {
    EquipDuJins: parts.map(({ gilding }) => gilding).filter(({ DuJinLevel }) => DuJinLevel > 0),
    EquipShenDuan: parts.map(({ divine }) => divine).filter(({ Level }) => Level > 0),
    EquipZhuHuns: soulsOf(player),
    EquipJingLians: JingLian,
  });
  // A copy is needed, since the next statement overwrites the remembered state itself.
  const before = { ...told(player) };
  const now = Object.assign(told(player), { gear: String(wornGear(player).length), suits: JSON.stringify(JingLian) });
  // The first run only remembers: `suits` is empty before it, while even an empty list is written
  // as `[]`.
  if (!isInGame(player) || !before.suits) return;
  if (now.suits !== before.suits) player.send(ProtoId.S2CEquipJingLian_ID, { JingLian });
  if (now.suits !== before.suits || now.gear !== before.gear) tellParts(player, []);
}

function supplyVeteran(player: Player): void {
  grant(player, [
    FORGE_MATERIALS.map((IId) => ({ IId, N: 999 })),
    GEM_TYPES.map((type) => ({ IId: gemId(type, 2), N: 2 })),
    { IId: runeId(3), N: 6 },
    [1, 2, 3, 4, 5, 6, 7].map((part) => ({ IId: risenId(3, 1, part), N: 1 })),
    [8, 9, 10].map((part) => ({ IId: risenId(3, 2, part), N: 1 })),
  ]);
}

/** Every line of the forge is under way on every part. */
function forgeAll(player: Player): void {
  for (const part of forgedParts(player)) {
    // Spreads the progress over the parts: part 1 has 9 and gets refining level 13, gilding 5 and
    // divine level 15, while part 10 has 0 and gets 4, 0 and no divine forging.
    const rest = 10 - part.Part;
    part.Level = 22 + (rest % 3);
    part.SteelLevel = 4 + rest;
    part.soul.MingHunID = rest > 4 ? 1 : 3;
    part.soul.Level = 1 + (rest % 4);
    part.gilding.DuJinLevel = Math.ceil(rest / 2);
    if (rest > 5) {
      part.divine.Level = 2 * rest - 3;
      part.divine.Grade = Number(rest > 6);
    }
    // Runs the real step, so it pays from the bag and is bound by the same conditions; a refusal
    // is passed over and leaves the part unwashed.
    steps.wash(player, part, { Part: part.Part, Locks: [], Luck: 2, UseJade: false });
    if (part.Part > 1) steps.inlay(player, part);
  }
  // Set after the loop, directly and without payment.
  forgedParts(player)[0].Stones = [7, 4, 1].map((level) => gemId(2, level));
}

export default feature({
  client: 's/m/eqpDev',
  strength: forgeShare,
  skills: forgedSkills,
  visits: [
    { title: 'Forge: just opened', query: { level: 12 } },
    { title: 'Forge: every part is developed', query: { veteran: 1, forged: 1 } },
  ],
  onVeteran: supplyVeteran,
  onVisit(player, query) {
    // A first record above level 0 shows that the forging was done, so a repeated visit doesn't
    // overwrite later progress.
    if (query.forged !== '1' || forgedParts(player)[0].Level > 0) return;
    player.quietly(() => forgeAll(player));
    followChanges(player);
  },
  onLogin: (player) => tellParts(player, forgedParts(player)),
  // Gives back the free washes that `wash` counts.
  onNewDay: (player) => setAttrs(player, { EquipForegFree: 0 }),
  afterChange: followChanges,
  answers: {
    C2SEquipStrength(player, { Part }, respond) {
      const Tag = develop(player, ForgeFn.strengthen, Part, (part) => steps.strengthen(player, part));
      respond({ Tag, Part });
    },
    C2SEquipStrengthOneKey(player, _, respond) {
      // The step picks its parts itself, so it can't pass through `develop`; the check for opening
      // and the sending of records are done here.
      const { Tag, risen } = isOpen(player, ForgeFn.strengthen)
        ? steps.strengthenAll(player)
        : { Tag: TAG.closed, risen: [] };
      tellParts(player, risen);
      respond({ Tag, Parts: risen.map(({ Part }) => Part) });
    },
    C2SEquipWash(player, request, respond) {
      const Tag = develop(player, ForgeFn.wash, request.Part, (part) => steps.wash(player, part, request));
      respond({ Tag, Part: request.Part });
    },
    C2SEquipWashUp: (player, { Part }, respond) =>
      respond({ Tag: develop(player, ForgeFn.wash, Part, steps.advanceWash), Part }),
    C2SEquipSteel(player, request, respond) {
      const { Part } = request;
      // Noted as a number before the step, because the record itself changes in place.
      const before = recordOf(player, Part)?.SteelLevel;
      const Tag = develop(player, ForgeFn.refine, Part, (part) => steps.refine(player, part, request));
      // The tag is also done when the roll fails, so only a changed level means success.
      respond({ Tag, Part, Success: recordOf(player, Part)?.SteelLevel !== before });
    },
    C2SEquipGemInlay(player, { Part }, respond) {
      const Tag = develop(player, ForgeFn.inlay, Part, (part) => steps.inlay(player, part));
      respond({ Tag, Part });
    },
    C2SEquipGemUp(player, { Part, ItemId }, respond) {
      const Tag = develop(player, ForgeFn.inlay, Part, (part) => steps.raiseGem(player, part, ItemId));
      respond({ Tag, Part });
    },
    C2SEquipZhuHun(player, { EquipPart, MingHunID }, respond) {
      const Tag = develop(player, ForgeFn.soul, EquipPart, (part) => steps.castSoul(player, part, MingHunID));
      // The list is read after the step and sent even on a refusal, so it shows the souls as they
      // now stand.
      respond({ Tag, ZhuHun: soulsOf(player) });
    },
    C2SEquipDuJin(player, { EquipPart }, respond) {
      const Tag = develop(player, ForgeFn.gilding, EquipPart, (part) => steps.gild(player, part));
      // On a refusal `NewLevel` is simply the present level.
      respond({
        Tag,
        EquipPart,
        NewLevel: recordOf(player, EquipPart)?.gilding.DuJinLevel,
      });
    },
    C2SEquipShenDuan(player, { Part, Step }, respond) {
      const Tag = develop(player, ForgeFn.divine, Part, (part) => steps.forgeDivinely(player, part, Step));
      respond({ Tag, Step, Info: recordOf(player, Part)?.divine });
    },
    // These three don't go through `develop`: the functions they call make the whole answer, tag
    // included.
    C2SEquipRise: (player, request, respond) => respond(riseStar(player, request)),
    C2SEquipBuild: (player, request, respond) => respond(build(player, request)),
    C2SItemStick: (player, request, respond) => respond(combine(player, request)),
  },
});
