import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import type { Sample, Samples } from '#m/ui/samples';
import { FuncType } from '#s/m/grade/FuncType';
import { LADDER, PInfoTab } from './info/ids';
import { PInfoM } from './info/PInfoM';
import { PInfoN } from './info/PInfoN';
import { showPlayer } from './info/showPlayer';
import { PMFETp } from './info/v/fairyGear/PMFETp';
import { PEqpPn } from './info/v/gear/PEqpPn';
import { PetSho } from './info/v/lines/PetSho';
import { PInfUI } from './info/v/PInfUI';
import { PetPTp } from './info/v/pets/PetPTp';
import { PTotem } from './info/v/pets/PTotem';

const RICHEST = 200_001;
const POOREST = 200_060;
const EMPTY_SLOTS: Sample['except'] = [
  { kind: 'dead', at: 'laySkill', because: 'a locked companion keeps its skills to itself' },
  { kind: 'dead', at: '镶嵌位', because: 'an empty slot has nothing to choose' },
];
const on = (tab: PInfoTab, userId = RICHEST, context = '') => ({
  query: { veteran: 1 },
  except: EMPTY_SLOTS,
  open: () => showPlayer(userId, context, tab),
});

/** The listener ends with the window. */
function hear<Args extends unknown[]>(event: EventId<Args>, next: (...values: Args) => void): void {
  E.I.addE(event, next, PInfUI.I ?? undefined);
}

/** Opens the tab, and goes on when its reply is there. */
function after(tab: PInfoTab, reply: EventId<[]>, next: () => void) {
  const open = () => {
    const once = () => {
      E.I.remE(reply, once, once);
      next();
    };
    E.I.addE(reply, once, once);
    showPlayer(RICHEST, '', tab);
  };
  return { query: { veteran: 1 }, except: EMPTY_SLOTS, open };
}

function unfold(header: 'swdBtn' | 'kngBtn'): void {
  const [page] = PInfUI.I?.node.getComponentsInChildren(PEqpPn) ?? [];
  page?.fold(page[header]);
}

function showTotems(): void {
  hear(EId.On_Info_Totem, ({ Pets }) => PTotem.Show(Pets));
  PInfoN.I.C2SOtherTotemInfo(RICHEST);
}

function showSpirit(): void {
  hear(EId.On_Info_Grade, (reply) => PetSho.Show(reply, PInfoM.I.user));
  PInfoN.I.C2SOtherInfoGradeInfo(RICHEST, FuncType.ShouLing);
}

function showFairyPiece(): void {
  hear(EId.On_Info_PetA, () => {
    const piece = PInfoM.I.getItemDataById(PInfoM.I.gPetAPartEquip(1)?.SItemId);
    if (piece) PMFETp.Show(piece);
  });
  PInfoN.I.C2SOtherTPetA(RICHEST);
}

export default {
  PInfUI: on(PInfoTab.card, 200_003),
  PEqpPn: on(PInfoTab.gear),
  PEqpPnBare: on(PInfoTab.gear, POOREST),
  PetOthP: on(PInfoTab.pets),
  PEqpPnSouls: after(PInfoTab.gear, EId.On_Ref_Sword, () => unfold('swdBtn')),
  PEqpPnKings: after(PInfoTab.gear, EId.On_Ref_Sword, () => unfold('kngBtn')),
  PetShoSpirit: after(PInfoTab.card, EId.On_Info_Pet, showSpirit),
  PetPTp: after(PInfoTab.card, EId.On_Info_Pet, () => PInfoM.I.pets && PetPTp.Show(PInfoM.I.pets.Pets[0], '宠物')),
  PTotem: after(PInfoTab.card, EId.On_Info_Pet, showTotems),
  PMFETp: after(PInfoTab.card, EId.On_Info_Pet, showFairyPiece),
  PTemInf: on(PInfoTab.teams, RICHEST, LADDER),
  PTemInfNone: on(PInfoTab.teams, POOREST, LADDER),
  PEvlPn: on(PInfoTab.comparison, 200_030),
} satisfies Samples;
