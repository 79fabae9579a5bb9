export enum RatingOp {
  rate = 1,
  feedback,
  later,
}
