import type { Samples } from '#m/ui/samples';
import { BreakKind } from '#s/com/equip/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { SkinM } from '#s/m/skin/SkinM';
import { Msg } from '#types/proto';
import { FairyM } from './FairyM';
import { FairyTab, MergedPage } from './ids';
import { showWornPiece } from './v/gear/FCEqIt';
import { FyCxFJ } from './v/gear/FyCxFJ';
import { FyCxSX } from './v/gear/FyCxSX';
import { FayFSl } from './v/merged/FayFSl';
import { FayGet } from './v/tips/FayGet';
import { FextSkt } from './v/tips/FextSkt';
import { FSkTip } from './v/tips/FSkTip';
import { FairyP } from './v/window/FairyP';

const veteran = { veteran: 1 };
const merged = { veteran: 1, merged: 1 };
const dressed = { ...merged, fairyGear: 1, dressed: 1 };
const OWNED = 8106;

const tab = (query: Record<string, number>, index: FairyTab, extra = 0) => ({
  query,
  open: () => FairyP.Show(index, extra),
});

function ascended() {
  const [skin] = SkinM.I.gGoldSkinLiByType(FuncType.FairyCx);
  return { skin, line: new Msg.SkinsExtData({ Id: skin.id, FuncId: FuncType.FairyCx, Status: 1, Grade: 2, Level: 1 }) };
}

export default {
  FairyP: tab(veteran, FairyTab.level),
  FayUp: tab(veteran, FairyTab.level, OWNED),
  FaySta: tab(veteran, FairyTab.star, OWNED),
  FayClxEmpty: tab(veteran, FairyTab.merged),
  FayClx: tab(dressed, FairyTab.merged),
  FayFSl: { query: merged, open: () => FayFSl.Show(1) },
  FyCxEq: tab(dressed, FairyTab.merged, MergedPage.equipment),
  FyCxEqBare: tab({ ...merged, dreamLand: 0 }, FairyTab.merged, MergedPage.equipment),
  FyCxSt: tab(dressed, FairyTab.merged, MergedPage.strengthen),
  FyCxIn: tab(dressed, FairyTab.merged, MergedPage.inlay),
  FyCxInBare: tab(merged, FairyTab.merged, MergedPage.inlay),
  FyCxSX: { query: merged, open: () => FyCxSX.Show() },
  FyCxFJ: { query: dressed, open: () => FyCxFJ.Show(BreakKind.Equipment) },
  InfEqTX: { query: dressed, open: () => showWornPiece(1) },
  FyCxBI: tab(dressed, FairyTab.ascension),
  FairyRank: tab(merged, FairyTab.rank),
  FairyArtifact: tab(merged, FairyTab.artifact),
  FSkTip: {
    query: merged,
    open() {
      const [skill] = FairyM.I.getFairyBattle(FairyM.I.getFairyList()[0]).Skills;
      FSkTip.Show((tip) => tip.upUi({ ...skill, skinExtInfo: ascended().line }));
    },
  },
  FextSkt: {
    query: merged,
    open() {
      const { skin, line } = ascended();
      FextSkt.Show(SkinM.I.gFairyMarsNorSkill(line, FuncType.FairyCx), skin, FuncType.FairyCx);
    },
  },
  FayGet: { open: () => FayGet.Show(0, 1) },
} satisfies Samples;
