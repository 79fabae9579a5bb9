/** What the audit can find in a window; `tools/audit/README.md` explains each. */
export type FindingKind =
  | (
      | 'error'
      | 'unanswered'
      | 'empty'
      | 'dead'
      | 'behind'
      | 'small'
      | 'outside'
      | 'overlap'
      | 'dotted'
      | 'raw'
      | 'stand-in'
      | 'leak'
      | 'stale'
      | 'gain'
    )
  | ('doubled' | 'untrue' | 'stuck' | 'markup');

/** One way to open a window. It serves `npm run shot -- <key>` and `npm run audit` alike. */
export interface Sample {
  /** Prefer the player's own way in, with the sandbox's data, to hand-made data. */
  open(...args: never[]): unknown;
  /** 'game': the player must be logged in and the lobby shown. 'login': the `query` leads to a screen before the game. */
  needs?: 'game' | 'login';
  /** The page's query, which puts the sandbox into the state to show: `{ veteran: 1 }`. It implies `needs: 'game'`. */
  query?: Record<string, string | number>;
  /** The names of views that the audit is to look at although `open` does not bring them: those of the lobby. */
  look?: string[];
  /** Findings that are meant, each with its reason. `at` is a part of the finding's line: a node's name, or a text. */
  except?: { kind: FindingKind; at: string; because: string }[];
}

/** The default export of a feature's `samples.ts`. Only the development build holds these files. */
export type Samples = Record<string, Sample>;

/** A `samples.ts` may export this as `unopened`: by path, why no sample can open a layout. */
export type Unopened = Record<string, string>;
