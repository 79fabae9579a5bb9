import { ScrollView } from '#engine';
import * as badges from '#m/uts/badges';
import * as calendar from '#m/uts/calendar';
import * as callGuards from '#m/uts/callGuards';
import * as colors from '#m/uts/colors';
import * as device from '#m/uts/device';
import * as durations from '#m/uts/durations';
import * as gameTexts from '#m/uts/gameTexts';
import * as identityCard from '#m/uts/identityCard';
import * as itemTexts from '#m/uts/itemTexts';
import * as labels from '#m/uts/labels';
import * as motion from '#m/uts/motion';
import * as numbers from '#m/uts/numbers';
import * as onlineTime from '#m/uts/onlineTime';
import * as packedNumbers from '#m/uts/packedNumbers';
import * as pictures from '#m/uts/pictures';
import * as placeholders from '#m/uts/placeholders';
import * as rainbow from '#m/uts/rainbow';
import * as records from '#m/uts/records';
import * as serverClock from '#m/uts/serverClock';
import * as sortedLists from '#m/uts/sortedLists';
import * as sprites from '#m/uts/sprites';
import { isDevMode } from '#m/uts/Tool';
import * as texts from '#m/uts/texts';

/** Scroll views move twice as far as the finger. */
const DRAG_FACTOR = 2;

function gather() {
  return {
    ...badges,
    ...calendar,
    ...callGuards,
    ...colors,
    ...device,
    ...durations,
    ...gameTexts,
    ...identityCard,
    ...itemTexts,
    ...labels,
    ...motion,
    ...numbers,
    ...onlineTime,
    ...packedNumbers,
    ...pictures,
    ...placeholders,
    ...rainbow,
    ...records,
    ...serverClock,
    ...sortedLists,
    ...sprites,
    ...texts,

    /** Switched by the developer battle console. */
    isOpenBatDebug: false,

    deBugMode(): boolean {
      return this.isOpenBatDebug && isDevMode();
    },
  };
}

let gathered: ReturnType<typeof gather> | undefined;

/** The general helpers behind one door: `Utils.I.x` is the function `x` of one of the small modules beside this file. */
export class Utils {
  static get I(): ReturnType<typeof gather> {
    gathered ??= gather();
    return gathered;
  }

  static readonly lower_bound = sortedLists.lower_bound;

  /** Runs once at start-up, before the first view is built. */
  static init(): void {
    ScrollView.dragFactor = DRAG_FACTOR;
    device.initPixel();
  }
}
