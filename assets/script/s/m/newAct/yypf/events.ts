export {};

declare module '#m/net/EId' {
  interface Events {
    /** The server has taken a feedback. */
    On_FeedBack: [];
  }
}
