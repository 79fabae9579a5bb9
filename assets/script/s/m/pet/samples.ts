/*
 * Opens the windows and pages of the pet feature one by one in a prepared state, so that each can
 * be looked at and checked by itself. Most entries go through `raised`, which picks a pet that has
 * skills, makes it the viewed one and hands it to the entry's own opener. Windows that read the
 * viewed pet and windows that take a pet as an argument therefore show the same one. The devour
 * samples also have to fill their page after it has appeared.
 */
import type { Sample, Samples } from '#m/ui/samples';
import { TaskQueue } from '#m/uts/TaskQueue';
import { ItdSkl } from '#s/com/pet/v/ItdSkl';
import { PickPets } from '#s/com/pet/v/PickPets';
import { SklTip } from '#s/com/pet/v/SklTip';
import { PET_ITEM } from '#table/pet';
import type { Pet2 } from '#types/proto';
import { CodexTab, DevourKind, GrowthKind, PetTab, RaisingTab, RecyclingTab } from './kinds';
import { PetM } from './PetM';
import { PetN } from './PetN';
import { CrdPry } from './v/codex/CrdPry';
import { PetCrd } from './v/codex/PetCrd';
import { PetCpd } from './v/compose/PetCpd';
import { PetDtl } from './v/details/PetDtl';
import { OneTun } from './v/devour/devourRules';
import { OneKTn } from './v/devour/OneKTn';
import { PetTun } from './v/devour/PetTun';
import { SlSPet } from './v/devour/SlSPet';
import { TunDtl } from './v/devour/TunDtl';
import { DSGLBig } from './v/evolve/DSGLBig';
import { DSGLChose } from './v/evolve/DSGLChose';
import { PetSwap } from './v/main/PetSwap';
import { ClnTip } from './v/raise/ClnTip';
import { PYang } from './v/raise/PYang';
import { SucTip } from './v/raise/SucTip';
import { PetFre } from './v/recycle/PetFre';
import { PetTrf } from './v/recycle/PetTrf';
import { PetSSk } from './v/skills/PetSSk';
import { PSkRcy } from './v/skills/PSkRcy';
import { TunSuc } from './v/success/TunSuc';
import { Pet } from './v/window/Pet';

const RABBIT = 7001;
const BLUE_BIRD = 7012;

/** Opens with the pet that has been fed, taught and given a pill as the viewed one. */
const raised = (open: (pet: Pet2) => void): Sample => ({
  query: { veteran: 1, raisedPets: 1 },
  open() {
    // An empty S has length 0 and is passed over. The cast relies on the raisedPets query to
    // supply such a pet; without one the next line would throw.
    const pet = PetM.I.petLis.find(({ S }) => S.length) as Pet2;
    // Set before `open` runs, so that a window which reads viewedId while it is being built finds
    // this pet.
    PetM.I.viewedId = pet.Id;
    open(pet);
  },
  except: [{ kind: 'gain', at: '', because: 'the pet does not fight, and the role has the strength of those that do' }],
});

/** The devour page with a main pet and one secondary. */
function devouring(then?: () => void): void {
  Pet.Show(PetTab.devour);
  // The page may not exist yet right after Pet.Show, so this tries again after a delay of 50 until
  // PetTun.I is set. `then` runs only once the page is filled, which lets a further window open on
  // top of a finished choice.
  const choose = () => {
    // The first rabbit becomes the main pet and the second the one to be devoured, so the game
    // must hold at least two.
    const [main, secondary] = PetM.I.ptByid(RABBIT);
    const page = PetTun.I;
    if (!page) return void TaskQueue.I.setTimeout(choose, 50);
    // Both fields are assigned before ChangeQ is called, so it works on the complete pair.
    Object.assign(page, { curDat: main, curfuDat: [secondary] }).ChangeQ();
    then?.();
  };
  choose();
}

/**
 * PetFre1 puts its `except` after the spread and so replaces the list from `raised` instead of
 * adding to it. SklTip reads S[1], so the raised pet needs at least two skills, and CrdPry needs a
 * third entry for its species. TunSuc, ClnTip and SucTip pass changed copies, which show a before
 * and after without touching the real pet: TunSuc, for one, sets Q - 1 beside Q. PetEvolving and
 * PetFirst bring their own query and leave viewedId alone.
 */
export default {
  PetLnS: raised(() => Pet.Show()),
  PetSkPg: raised(() => Pet.Show(PetTab.skills)),
  PetTun: raised(() => Pet.Show(PetTab.devour)),
  PetTunChosen: raised(() => devouring()),
  PetLvPg: raised(() => PYang.Show()),
  PetCln: raised(() => PYang.Show(RaisingTab.wash)),
  PetRbn: raised(() => PYang.Show(RaisingTab.rebirth)),
  PCard: raised(() => PetCrd.Show()),
  PCompd: raised(() => PetCrd.Show(CodexTab.fragments)),
  DSGL: raised(() => DSGLBig.Show(0, BLUE_BIRD)),
  PetRst: raised(() => PetTrf.Show()),
  PetBreak: raised(() => PetTrf.Show(RecyclingTab.undoDevour)),
  PetFre1: {
    ...raised(({ Id }) => PetTrf.Show(RecyclingTab.release, Id)),
    except: [{ kind: 'dead', at: 'picker/next', because: 'the chosen pet is the last of its list' }],
  },
  PetSht: raised(() => PetTrf.Show(RecyclingTab.undoAwakening)),
  PetSzh: raised(() => PetTrf.Show(RecyclingTab.conversion)),
  PetDtl: raised((petData) => PetDtl.Show({ petData }, true)),
  SlSPet: raised(() => devouring(SlSPet.Show)),
  TunDtl: raised((pet) => TunDtl.Show(DevourKind.pill, pet)),
  OneKTn: raised(() => OneKTn.Show(OneTun(true))),
  PetSSk: raised(PetSSk.Show),
  PSkRcy: raised(PSkRcy.Show),
  ItdSkl: raised(() => ItdSkl.Show(1)),
  SklTip: raised(({ S }) => SklTip.Show(S[0].I, S[1].I)),
  CrdPry: raised(() => CrdPry.Show(PetM.I.gtMBPetInfo(BLUE_BIRD)[2])),
  PetCpd: raised(() => PetCpd.ShowFor(PET_ITEM.page)),
  DSGLChose: raised(() => DSGLChose.Show(BLUE_BIRD)),
  PickPets: raised(() => PickPets.Ask({ title: '选择宠物', most: 3, pets: () => PetM.I.petLis, onConfirm() {} })),
  PetSwap: raised(({ Id }) => PetSwap.Show(Id)),
  PetFre: raised(PetFre.Show),
  PetGet: raised((pet) => PetN.I.showNewPets([pet, pet])),
  TunSuc: raised((pet) => TunSuc.Show([{ ...pet, Q: pet.Q - 1, MaxGrow: pet.Grow }, pet], GrowthKind.quality)),
  ClnTip: raised((pet) => ClnTip.Show(pet, { ...pet, PetType: pet.PetType + 1 })),
  SucTip: raised((pet) => SucTip.Show({ ...pet, R: 1, L: 1 })),
  PetEvolving: { query: { level: 40, evolvingPet: 1 }, open: () => Pet.Show() },
  PetFirst: { query: { level: 8 }, open: () => Pet.Show() },
} satisfies Samples;
