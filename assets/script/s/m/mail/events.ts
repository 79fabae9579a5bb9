declare module '#m/net/EId' {
  interface Events {
    On_Mail_Change: [];
  }
}

export {};
