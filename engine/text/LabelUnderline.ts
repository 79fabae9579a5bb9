import { TextDecoration } from './TextDecoration';

/** Underlines the label or rich text on its node. */
export class LabelUnderline extends TextDecoration {}
