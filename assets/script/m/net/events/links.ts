import type { LinkParam } from '#m/mgr/Link';

declare module '#m/net/EId' {
  interface Events {
    /** Raised keyed by the function's `UI`, then plain. */
    On_LinkTo: [link: LinkParam];
    On_Activity_Popup_Up: [];
    /** Which marks the login view still waits for, as a text for its progress line. */
    On_Barrier_Progress: [text: string];
    On_ResolutionChange: [];
  }
}
