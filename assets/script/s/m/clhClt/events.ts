declare module '#m/net/EId' {
  interface Events {
    /** All that waited in a group has been claimed. */
    ON_GL_OK: [];
    /** The prize of a task has been claimed, of whatever list. */
    ON_GL_PRIZ: [];
  }
}

export {};
