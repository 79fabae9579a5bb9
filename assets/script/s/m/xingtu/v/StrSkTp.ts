import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { num2Word } from '#m/uts/numbers';
import { GetStr } from '#s/com/attr/attrTexts';
import { CommonNet } from '#s/com/CommonNet';
import { AttrSheet } from '#s/com/v/AttrSheet';
import type { S2CAttrInfo } from '#types/proto';
import { STAR_REPORT, STARTYPE } from '../ids';
import { XTM } from '../XTM';
import { setOf } from './reports';

const open = (then: (popup: StrSkTp) => void) =>
  UIMgr.I.showPrefab('p/m/xingtu/StrSkTp', GmMgr.I.topUI, (node) => then(node.need('', StrSkTp)));

/** What a kind's star maps add, gear by gear. */
export class StrSkTp extends AttrSheet {
  /** For the super star system, whose report it asks for itself. */
  static Show(): void {
    const key = [STAR_REPORT, String(STARTYPE.SUPSTAR)];
    open((popup) => {
      E.I.addE(
        EId.On_S2CAttrInfo,
        (report) => String(report.Key) === String(key) && popup.draw(report, STARTYPE.SUPSTAR),
        popup,
      );
      CommonNet.I.gAttrInfo(key);
    });
  }

  static ShowReport(report: S2CAttrInfo, type: number): void {
    open((popup) => popup.draw(report, type));
  }

  private draw({ ServerAttrs }: S2CAttrInfo, type: number): void {
    const sections = XTM.I.gearsOf(type).map(({ Id, Gear }) => ({
      title: type === STARTYPE.SUPSTAR ? '' : `${num2Word(Gear)}阶星图`,
      text: GetStr(setOf(ServerAttrs.filter(({ Key }) => Number(Key[2]) === Id)), 1, '\n'),
    }));
    this.showSections(
      `${XTM.I.getNameByType(type)}星位属性`,
      sections.filter(({ text }) => text),
    );
  }
}
