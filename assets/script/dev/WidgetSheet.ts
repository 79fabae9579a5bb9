/*
 * Fills one of each shared widget with literal sample values in `init`. Most are set once and then
 * left to themselves. The exception is the number selector, whose callback drives the smooth
 * progress bar.
 */
import type { Node, Sprite } from '#engine';
import { WinBig } from '#m/ui/WinBig';
import { Now } from '#m/uts/serverClock';
import type { NumSel } from '#s/com/NumSel';
import type { PPyVaI } from '#s/com/PPyVaI';
import { BarText, type PrgBase } from '#s/com/PrgBase';
import type { PrgPro } from '#s/com/PrgPro';
import type { Progress5 } from '#s/com/Progress5';
import type { RHead } from '#s/com/RHead';
import type { RichTextClick } from '#s/com/RichTextClick';
import type { SSLBBtn } from '#s/com/SSLBBtn';
import type { TimeDw } from '#s/com/TimeDw';
import { Resume } from '#s/com/v/Resume';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SkillIcon } from '#s/uts/SkillIcon';
import { TitleIcon } from '#s/uts/TitleIcon';

/** Every shared widget with sample data: the line that fills each one. */
export class WidgetSheet extends WinBig {
  power!: ZhanLiNode;
  /**
   * The empty default does not make these optional: `init` indexes three heads and two titles, so
   * the layout must bind at least that many.
   */
  heads: RHead[] = [];
  titles: Node[] = [];
  skill!: Sprite;
  countdown!: TimeDw;
  bar!: PrgBase;
  track!: Progress5;
  smooth!: PrgPro;
  compare!: PPyVaI;
  amount!: NumSel;
  links!: RichTextClick;
  share!: SSLBBtn;
  glowing!: Node;

  override init(): void {
    // The button of the power display opens an explanatory text.
    this.power.init({ numFP: 1_286_400, btnCallFunc: () => Resume.Show('战力由属性折算而来。') });
    this.heads[0].draw();
    this.heads[1].draw(4, 102);
    this.heads[2].draw(7, 103);
    TitleIcon.setTitleAmin(3001030, this.titles[0]);
    TitleIcon.setTitleAmin(3004001, this.titles[1]);
    SkillIcon.I.setSprite(3, this.skill);
    this.countdown.stTime(Now(), 0, null, 5400);
    this.bar.uptPrg(36, 80, BarText.Share);
    // The value 50 falls between the marks 40 and 60, which shows the track partway through a
    // section.
    this.track.setBarData(50, 100, [20, 40, 60, 100]);
    this.smooth.setNewData(720, 1000);
    // Switched off only after the first value is in, so it bears on the later changes that come
    // from the selector.
    this.smooth.RightNow = false;
    this.compare.setdt({ pName: '暴击', self: 1250, other: 800, max: 2000, isRate: true });
    // Each count is worth ten points on the bar: 72 gives 720 of 1000, the same figure as the bar
    // starts with, and 100 fills it.
    this.amount.SetData((count) => this.smooth.setNewData(count * 10, 1000), 72, 1, 100);
    this.links.string("道具不够？<color=#12a710 click='|45|'><u>打开背包</u></c>看看");
    this.share.init({ ActId: 1, GoodID: 1, CostNum: 6, Items: '1:60', Price: 10, ItemStr: '2:600' });
    RedDot.Add(RId.True, this.glowing, null, 1, true);
  }
}
