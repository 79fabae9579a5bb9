declare module '#m/net/EId' {
  interface Events {
    On_Musice_State: [];
  }
}

export {};
