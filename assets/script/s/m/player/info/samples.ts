import { Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Sample, Samples } from '#m/ui/samples';
import { FuncType } from '#s/m/grade/FuncType';
import { passivesOf } from '#s/m/hero/rules';
import { PInfoTab } from './ids';
import { PInfoM } from './PInfoM';
import { PInfoN } from './PInfoN';
import { showPlayer } from './showPlayer';
import { PRahCh } from './v/aliens/PRahCh';
import { PBAwST } from './v/beasts/PBAwST';
import { PBsSkT } from './v/beasts/PBsSkT';
import { PBoyMd } from './v/boys/PBoyMd';
import { PBoyTy } from './v/boys/PBoyTy';
import { CSkTp4 } from './v/heroes/CSkTp4';
import { PHCbSk } from './v/heroes/PHCbSk';
import { PHrBtA } from './v/heroes/PHrBtA';
import { PHroTe } from './v/heroes/PHroTe';
import { PetLas } from './v/lines/PetLas';
import { PetZhL } from './v/lines/PetZhL';
import { PYJBH } from './v/mecha/PYJBH';
import { PYJCore } from './v/mecha/PYJCore';
import { PYJSuit } from './v/mecha/PYJSuit';
import { PInfUI } from './v/PInfUI';
import { PartnerKind } from './v/partners/PPrtnr';
import { PetShS } from './v/skins/PetShS';
import { PFXATp } from './v/skins/PFXATp';
import { PCEqTp } from './v/zorvan/PCEqTp';
import { PCmSkl, WEAPON_SKILL } from './v/zorvan/PCmSkl';

const OWNS_ALL = 200_001;
const OWNS_NOTHING = 200_060;
const query = { veteran: 1 };
const except: Sample['except'] = [
  { kind: 'dead', at: '镶嵌位', because: 'an empty slot of the equipment tab has nothing to choose' },
  { kind: 'dead', at: 'CSkTp4/panel/head', because: 'the tip only shows the skill that it is about' },
  { kind: 'dead', at: 'boyILy/kid', because: 'the only kid is chosen already' },
  { kind: 'dead', at: '/PYJEIt', because: 'a piece can be chosen only on the suit page' },
];
const { fairy, warGod, boys, mecha, hero, alien } = PartnerKind;

const REPLIES = {
  [fairy]: EId.On_Info_PetA,
  [warGod]: EId.On_Info_Grade,
  [boys]: EId.On_Ref_FBboy,
  [mecha]: EId.On_Ref_YanJia,
  [hero]: EId.On_Ref_Hero,
  [alien]: EId.On_Ref_Alien,
} as const;

function next(
  event: (typeof REPLIES)[PartnerKind] | typeof EId.On_Ref_Beast | typeof EId.On_Ref_Ghost | typeof EId.On_Ghost_Sel,
): Promise<void> {
  const listener = {};
  return new Promise<void>((resolve) => E.I.addEach([event], () => resolve(), listener)).then(() =>
    E.I.remAll(listener),
  );
}

const check = (path: string) => PInfUI.I?.node.need(`page/${path}`, Toggle).check();

/** A partner kind's page, and what `then` opens over it. */
function partner(kind: PartnerKind, then?: (player: PInfoM) => unknown): Sample {
  const open = async () => {
    showPlayer(OWNS_ALL, '', PInfoTab.partners);
    await next(EId.On_Info_PetA);
    if (kind !== fairy) {
      check(`PPrtnr/page/kinds/${kind - 1}`);
      await next(REPLIES[kind]);
    }
    await then?.(PInfoM.I);
  };
  return { query, except, open };
}

const line = (kind: PartnerKind, type: FuncType, then?: (type: number) => void) =>
  partner(kind, async () => {
    PInfoN.I.C2SOtherInfoGradeInfo(OWNS_ALL, type);
    await next(EId.On_Info_Grade);
    then?.(type);
  });

function beasts(isCompanion: boolean, then?: (player: PInfoM) => unknown): Sample {
  const open = async () => {
    showPlayer(OWNS_ALL, '', PInfoTab.beasts);
    await next(EId.On_Ref_Beast);
    if (isCompanion) {
      check('PGodPn/page/lines/1');
      await next(EId.On_Ref_Ghost);
    }
    await then?.(PInfoM.I);
  };
  return { query, except, open };
}

const skins = (type: number) => (player: PInfoM) => PetShS.Show(type, player.gSkinId(type));

function showPassive(player: PInfoM): void {
  const [row] = passivesOf(Config.I, player.curHeroId);
  CSkTp4.Show(row, player.gHero(row.HeroId), row.Part);
}

function showPiece(player: PInfoM): void {
  const piece = player.ghosts.wornPiece(player.currZVNData().Equips.EquipData[0]);
  if (piece) PCEqTp.Show(piece, FuncType.Zorvan);
}

export default {
  PFairy: partner(fairy),
  PMars: partner(warGod),
  PFayBoy: partner(boys),
  PYanJia: partner(mecha),
  PHero: partner(hero),
  PRahi: partner(alien),
  PPrtnrNone: { query, except, open: () => showPlayer(OWNS_NOTHING, '', PInfoTab.partners) },
  PetSho: line(fairy, FuncType.FaQi),
  PetShoClass: line(warGod, FuncType.GodClass),
  PetZhL: line(warGod, FuncType.MarsBaby, PetZhL.Show),
  PetLas: line(warGod, FuncType.WarriorPet, PetLas.Show),
  PetShS: partner(warGod, skins(FuncType.Warrior)),
  PetShSBoy: partner(boys, (player) => PetShS.Show(FuncType.FairyBoy, player.getBoySk(), player.getFBoy())),
  PetShSZorvan: {
    ...beasts(true, skins(FuncType.ZorvanSkin1)),
    except: [...except, { kind: 'dead', at: 'view/content/', because: 'the only skin is chosen already' }],
  },
  PFXATp: partner(fairy, (player) => PFXATp.Show(player.gSkinId(FuncType.FairyCx), 1)),
  PBoyMd: partner(boys, PBoyMd.Show),
  PBoyTy: partner(boys, PBoyTy.Show),
  PYJSuit: partner(mecha, PYJSuit.Show),
  PYJCore: partner(mecha, PYJCore.Show),
  PYJBH: partner(mecha, PYJBH.Show),
  PHCbSk: partner(hero, PHCbSk.Show),
  PHrBtA: partner(hero, PHrBtA.Show),
  PHroTe: partner(hero, PHroTe.Show),
  CSkTp4: partner(hero, showPassive),
  PRahCh: partner(alien, () => PRahCh.Show(1, Config.I.Cfg_MP[1]?.Name ?? '')),
  PBeast: beasts(false),
  PBsSkT: beasts(false, (player) => PBsSkT.Show(player.beasts.gSkillPart(1, 1)?.SkillId ?? 0)),
  PBAwST: beasts(false, () => PBAwST.Show(1)),
  PGhoSf: {
    ...beasts(true),
    except: [...except, { kind: 'dead', at: 'laySkill', because: 'a locked companion keeps its skills to itself' }],
  },
  PGhoWp: beasts(true, () => next(EId.On_Ghost_Sel).then(() => check('PGodPn/ghoNod/PGhost/page/sides/1'))),
  PCEqTp: beasts(true, showPiece),
  PCmSkl: beasts(true, (player) => PCmSkl.Show(player.gGUpDataZV(player.currZVNData()), WEAPON_SKILL)),
} satisfies Samples;
