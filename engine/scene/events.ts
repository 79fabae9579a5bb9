import type { TouchEvent } from '../input/TouchEvent';
import type { EditBox } from '../ui/EditBox';
import type { PageView } from '../ui/PageView';
import type { ScrollView } from '../ui/ScrollView';
import type { Slider } from '../ui/Slider';
import type { Toggle } from '../ui/Toggle';
import type { Node } from './Node';

export type TouchType = 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel';

/** What a node can tell, and what the listeners get. Controls speak through their own node. */
export interface NodeEvents {
  touchstart: [event: TouchEvent];
  touchmove: [event: TouchEvent];
  /** The finger was lifted inside the node where it came down. */
  touchend: [event: TouchEvent];
  /** It was lifted elsewhere, or a scroll view has taken the touch over. */
  touchcancel: [event: TouchEvent];
  'child-added': [child: Node];
  'child-removed': [child: Node];
  /** Both fire inside the write. */
  'position-changed': [];
  'size-changed': [];
  /** Its sprite shows another frame. */
  'frame-changed': [];
  toggle: [toggle: Toggle];
  slide: [slider: Slider];
  'scroll-began': [view: ScrollView];
  scrolling: [view: ScrollView];
  'scroll-ended': [view: ScrollView];
  'scroll-to-top': [view: ScrollView];
  'scroll-to-bottom': [view: ScrollView];
  'scroll-to-left': [view: ScrollView];
  'scroll-to-right': [view: ScrollView];
  'page-turning': [view: PageView];
  'editing-did-began': [box: EditBox];
  'text-changed': [box: EditBox];
  'editing-did-ended': [box: EditBox];
  'editing-return': [box: EditBox];
}
