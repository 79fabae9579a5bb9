import type { Row } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { FuncType } from '#s/m/grade/FuncType';
import { CompanionKind, FormationState, PositionState, QmdjFn } from '#s/m/qmdj/ids';
import { allShares, shareInUse } from '#s/m/qmdj/shares';
import { formations, type OwnedFormation } from '#sandbox/features/growth/formations';
import { ownedSkin } from '#sandbox/features/growth/ownedSkins';
import { feed } from '#sandbox/features/growth/pills';
import { petsOf } from '#sandbox/features/pet/pets';
import {
  countOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  raise,
  rowsOf,
  slice,
  sumOf,
  TAG,
  tables,
} from '#sandbox/services';
import { PLAIN_GOD } from '#table/mars';
import { QMDJ_ITEM, QMDJ_TAG } from '#table/qmdj';
import { Msg, ProtoId, type ZhenFa } from '#types/proto';

type FormationRow = Row<'Cfg_QMDJ_ZhenFa_Data'>;
type Step = (owned: OwnedFormation, row: FormationRow) => number;

const told = slice(() => ({ data: '' }));

const levelRow = (id: number, level: number) => tables.Cfg_QMDJ_ZhenFaLevel_Data[`${id}_${level}`];
const positionsOf = (id: number) => rowsOf(tables.Cfg_QMDJ_ZhenWei_Data).filter(({ Id }) => Id === id);
const fresh = (): OwnedFormation => ({ Lev: 1, Star: 0, DrugLevel: 0, open: new Set() });

function hasCompanion(player: Player, { PType, PId, Param1 }: Row<'Cfg_QMDJ_ZhenWei_Data'>): boolean {
  if (PType === CompanionKind.pet) return petsOf(player).some(({ IId, Q }) => IId === PId && Q >= Param1);
  return PId === PLAIN_GOD ? isOpen(player, FuncType.Warrior) : Boolean(ownedSkin(player, PId));
}

function recordOf(player: Player, Id: number): ZhenFa {
  const { owned, inUse } = formations(player);
  const { open, ...figures } = owned.get(Id) ?? {};
  const stateOf = (row: Row<'Cfg_QMDJ_ZhenWei_Data'>) => {
    if (open?.has(row.Pos)) return PositionState.open;
    return open && hasCompanion(player, row) ? PositionState.canOpen : PositionState.locked;
  };
  const Active = inUse === Id ? FormationState.inUse : Number(owned.has(Id));
  return new Msg.ZhenFa({ Id, Active, ...figures, ZhenWei: positionsOf(Id).map((row) => ({ Active: stateOf(row) })) });
}

function tell(player: Player, onlyNews = false): void {
  const PlayerZhenFa = rowsOf(tables.Cfg_QMDJ_ZhenFa_Data).map(({ Id }) => recordOf(player, Id));
  const data = JSON.stringify(PlayerZhenFa);
  if (!onlyNews || data !== told(player).data) player.send(ProtoId.S2CGetQiMenDunJiaData_ID, { PlayerZhenFa });
  told(player).data = data;
}

/** Takes a step on an activated formation, and sends the new data ahead of the reply. */
function change(player: Player, Id: number, step: Step) {
  const owned = formations(player).owned.get(Id);
  const row = tables.Cfg_QMDJ_ZhenFa_Data[Id];
  const Tag = owned && row ? step(owned, row) : QMDJ_TAG.inactive;
  if (!Tag) tell(player);
  return { Tag, Id };
}

function activate(player: Player, id: number): number {
  const row = tables.Cfg_QMDJ_ZhenFa_Data[id];
  if (!row) return TAG.failed;
  if (!isOpen(player, QmdjFn.formations)) return TAG.closed;
  const tag = formations(player).owned.has(id) ? QMDJ_TAG.active : pay(player, row.NeedItem);
  if (tag) return tag;
  formations(player).owned.set(id, fresh());
  // The first is used at once, without the player looking for the button that does it.
  formations(player).inUse ||= id;
  tell(player);
  return TAG.done;
}

/** Formations: activation, levels, stars, positions, pills, and the one in use. */
export default feature({
  client: 's/m/qmdj',
  strength: (player) =>
    [...formations(player).owned.keys()].map((id) => {
      const record = recordOf(player, id);
      return [...allShares(tables, record), shareInUse(tables, record)].map(([setId, times]) => sumOf(setId, times));
    }),
  onVeteran(player) {
    const charts = rowsOf(tables.Cfg_QMDJ_ZhenFa_Data).map(({ NeedItem }) => `${String2Item(NeedItem).id}:40`);
    grant(player, [charts.slice(0, 3), charts.slice(-1), `${QMDJ_ITEM.flag}:999|${QMDJ_ITEM.pill}:200`]);
  },
  visits: [{ title: 'Formations: the first at its top, the third in use', query: { veteran: 1, formations: 1 } }],
  onVisit(player, query) {
    if (!query.formations) return;
    const top = { Lev: rowsOf(tables.Cfg_QMDJ_ZhenFaLevel_Data).at(-1)?.Level ?? 1, DrugLevel: 60 };
    const state = formations(player);
    state.owned.set(1, { ...fresh(), ...top, Star: rowsOf(tables.Cfg_QMDJ_ZhenFaStarUp_Data).length });
    state.owned.set(3, { Lev: 4, Star: 3, DrugLevel: 8, open: new Set([1, 2]) });
    state.inUse = 3;
  },
  // Positions follow the companions, whom other features give and take.
  afterChange: (player) => formations(player).owned.size && tell(player, true),
  answers: {
    C2SGetQiMenDunJiaData: (player) => tell(player),
    C2SZhenFaActive: (player, { Id }, respond) => respond({ Tag: activate(player, Id), Id }),
    C2SZhenFaLevUp(player, { Id }, respond) {
      const step: Step = (owned) =>
        raise(player, owned, 'Lev', {
          step: (level) => levelRow(Id, level + 1) && levelRow(Id, level),
          cost: ({ LevItemId, LevItemNum }) => ({ IId: LevItemId, N: LevItemNum }),
        });
      respond(change(player, Id, step));
    },
    C2SZhenFaStarUp(player, { Id }, respond) {
      const step: Step = (owned, { NeedItem }) =>
        raise(player, owned, 'Star', {
          step: (star) => tables.Cfg_QMDJ_ZhenFaStarUp_Data[star + 1],
          cost: ({ StarUpItemNum }) => ({ IId: String2Item(NeedItem).id, N: StarUpItemNum }),
        });
      respond(change(player, Id, step));
    },
    C2SZhenFaUse(player, { Id }, respond) {
      const step: Step = () => {
        formations(player).inUse = Id;
        return TAG.done;
      };
      respond(change(player, Id, step));
    },
    C2SZhenWeiActive(player, { Id, Pos }, respond) {
      const step: Step = ({ open }) => {
        const row = tables.Cfg_QMDJ_ZhenWei_Data[`${Id}_${Pos}`];
        if (open.has(Pos)) return QMDJ_TAG.open;
        if (!row || !hasCompanion(player, row)) return QMDJ_TAG.locked;
        open.add(Pos);
        return TAG.done;
      };
      respond({ ...change(player, Id, step), Pos });
    },
    C2SZhenFaEatDrug(player, { Id }, respond) {
      const step: Step = (owned, { DrugItemId }) => {
        const room = (levelRow(Id, owned.Lev)?.EatDrugMax ?? 0) - owned.DrugLevel;
        if (room <= 0) return QMDJ_TAG.full;
        return feed(player, DrugItemId, countOf(player, DrugItemId) || 1, room, (count) => {
          owned.DrugLevel += count;
        });
      };
      respond(change(player, Id, step));
    },
  },
});
