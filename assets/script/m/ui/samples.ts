/** One way to open a window with sample data. It serves `npm run shot -- <key>` and the leak journey alike. */
export interface Sample {
  open(...args: never[]): unknown;
  /** 'game': the player must be logged in and the lobby shown. */
  needs?: 'game';
}

/** The default export of a feature's `samples.ts`. Only the development build holds these files. */
export type Samples = Record<string, Sample>;
