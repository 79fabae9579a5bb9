/** The wordings that the pages of the sect and the family share. */
import { timeToClock } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { WorldStrFormat } from '#m/uts/texts';
import { MINUTE } from '#m/uts/timeUnits';
import type { AttrModel } from '#s/com/attr/AttrModel';

export const GREEN = '#12a710';
export const RED = '#ff3e40';

export const fullName = ({ World, Nick }: { World: string; Nick: string }) => WorldStrFormat(World) + Nick;
export const roleName = ({ WorldName, Nick }: { WorldName: string; Nick: string }) => WorldStrFormat(WorldName) + Nick;

/** Of ten-thousandths: 700 reads "7%". */
export const percent = (share: number) => `${share / 100}%`;

export function lastSeen(offlineTime: number): string {
  const gone = Now() - offlineTime;
  return gone < MINUTE ? '1分钟前' : `${timeToClock(gone, true)}前`;
}

/** One attribute to a line. */
export const linesOf = ({ attrs }: ReturnType<typeof AttrModel.GetAttribute>, separator = '\n') =>
  attrs
    .map(({ name, showValue, isPer }) => (isPer ? name.replace('{0}', showValue) : `${name} +${showValue}`))
    .join(separator);
