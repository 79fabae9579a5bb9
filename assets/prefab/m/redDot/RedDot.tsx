import type { NodeProps } from '#engine/markup';
import { use } from '#kit';
import { DOT_PICTURE, RedDot } from '#s/m/redDot/RedDot';

/** A dot that follows the badge `id`. Put it on a button's corner. */
export function Dot({ id, ...props }: NodeProps & { id: number }) {
  return <sprite name="RedDot" src={DOT_PICTURE} {...props} with={[use(RedDot, { badgeId: id })]} />;
}

export default <Dot id={0} />;
