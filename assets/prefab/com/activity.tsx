/** What the pages of activities share. */
import type { NodeProps, Settings } from '#engine/markup';
import { BIG, boxOf, Picture, Plate, place, RoundBtn, Text, tappable, use, view } from '#kit';
import { TimeDw } from '#s/com/TimeDw';
import { ActHead } from '#s/m/newAct/com/v/ActHead';

const HEIGHT = 240;
const PATTERNS = { minutes: 'd天H时i分', seconds: 'd天H时i分s秒' };

/** What the countdown tells up to the end. Without it, the last day alone has seconds. */
export type Counts = keyof typeof PATTERNS;
export interface HeadParts extends Pick<Settings<ActHead>, 'ref'> {
  counts?: Counts;
  /** What it reads in the end; null leaves the last second. */
  endText?: string | null;
  /** It tells the time left alone, or none at all, instead of leading to the activity's times. */
  time?: 'left' | 'none';
  /** With the button of the rules. */
  rules?: boolean;
}

/** `src` is a `banner` of the art kit or a land. */
export function ActivityHead({
  ref,
  src,
  counts,
  endText = '活动已经结束',
  time,
  rules,
  ...props
}: NodeProps & HeadParts & { src: string }) {
  const head = view(
    ActHead,
    (self) => (
      <Picture name="head" src={src} ref={self.banner} size={boxOf(props, [BIG.width, HEIGHT])}>
        {time !== 'none' && (
          <Plate name="time" size={[330, 40]} pin={{ left: 14, top: 12 }}>
            <Text
              ref={self.timeLb}
              role="light"
              fontSize={21}
              size={[270, 32]}
              x={-18}
              with={[use(TimeDw, { ref: self.countdown })]}
            />
            {!time &&
              tappable(
                <node name="tips" node={self.tips} size={[56, 56]} x={140}>
                  <sprite src="i/com/fn/time" size={[36, 36]} />
                </node>,
                { onTap: self.showTimes },
              )}
          </Plate>
        )}
        {rules && (
          <RoundBtn kind="help" name="rules" node={self.rules} onTap={self.showRules} pin={{ right: 12, top: 12 }} />
        )}
      </Picture>
    ),
    { ref, ...(counts && { timeFm: PATTERNS[counts], endText }) },
  );
  return place(head, props);
}
