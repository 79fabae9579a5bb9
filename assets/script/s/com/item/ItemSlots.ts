import { Component } from '#engine';

/** On a holder that `ViewBlock` fills with item cells: how they are to look. */
export class ItemSlots extends Component {
  side = 0;
  /** The names stand on a dark ground, not on paper. */
  onDark = false;
  /** So many have room. More are drawn smaller. */
  fits = 0;
}
