import { Label } from '#engine';
import { at, type Settings } from '#engine/markup';
import { place, Text, type TextProps, use } from '#kit';
import { TimeDw } from '#s/com/TimeDw';

type ClockProps = Omit<TextProps, 'ref'> &
  Pick<Settings<TimeDw>, 'ref' | 'prefix' | 'suffix'> & {
    /** Bare seconds, in place of "05:00". */
    seconds?: boolean;
    format?: string;
  };

/** A text that is a `TimeDw`. */
export function Clock({ ref, prefix = '', suffix = '', seconds, format = 'i:s', ...text }: ClockProps) {
  const settings = { ref, prefix, suffix, bTmFm: !seconds, timeFm: format, endLb: seconds ? '0' : '00:00' };
  return place(<Text name="clock" role="count" fontSize={22} {...text} />, {
    with: [use(TimeDw, { ...settings, timeLb: at('', Label) })],
  });
}
