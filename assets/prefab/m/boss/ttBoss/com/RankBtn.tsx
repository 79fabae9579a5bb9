import { Button } from '#engine';
import { use } from '#kit';
import { Caption } from '#prefab/m/main/parts';

/** The rank button over a fight in the sky tower. */
export default (
  <node name="RankBtn" size={[88, 92]} with={[use(Button)]}>
    <sprite src="i/com/medal/rank" size={[74, 74]} />
    <Caption text="队伍排行" y={-42} />
  </node>
);
