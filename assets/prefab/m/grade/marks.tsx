/** The small marks that the pages of advancement and circles have in common. */
import type { NodeProps } from '#engine/markup';
import { Badge, Ribbon } from '#kit';

/** The badge in the corner of a button of that width. */
export function ButtonBadge({ on = 176, ...props }: NodeProps & { on?: number }) {
  return <Badge name="img_hongdian" x={on / 2 - 10} y={24} {...props} />;
}

export function AtTop({ text = '已满级', ...props }: NodeProps & { text?: string }) {
  return <Ribbon name="full" text={text} active={false} {...props} />;
}
