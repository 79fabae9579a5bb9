export enum AnniversaryKind {
  vote = 122_402,
  cake,
  tree,
}
