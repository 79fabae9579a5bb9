/** The kinds of skill that the shared skill item and skill tip each show in their own way. */
export enum SKILLTYPE {
  /** Of a dragon skin. */
  SK_SL = 1,
  /** The merged fairy's awakening. */
  SK_JX,
  /** Of a hero. */
  SK_YX,
  /** Of an alien beast. */
  SK_YS,
  /** Of a role skin. */
  SK_SZ,
  /** Of an outfit of the kind `RYXZ`. */
  SK_RYXZ,
  /** Of a sword formation. */
  SK_JZ,
}
