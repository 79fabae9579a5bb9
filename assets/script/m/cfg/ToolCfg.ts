/** Labels of the developer timings that `Tool` takes. */
export enum TK {
  Loading = 'LoginView Loading Time',
  RedCheck1 = 'RedCheck1 Time',
}
