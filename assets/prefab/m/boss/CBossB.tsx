/*
 * Draws the bar shared by the boss scenes: a goal card at the lower right and the battle controls.
 * The CBossB component gets both through bindings, and a scene places the whole with CommonBar,
 * passing a ref to reach it.
 */
import type { Settings } from '#engine/markup';
import { Badge, Btn, Card, place, Text, tappable, use, view } from '#kit';
import { Edge } from '#prefab/m/main/parts';
import { CBossB } from '#s/m/boss/v/com/CBossB';
import { Controls } from './com/controls';

/**
 * The card starts inactive. Only the goal icon claims, through claimGoal; the button under it
 * calls showGoals instead.
 */
const bar = view(CBossB, (self) => (
  <node name="CBossB">
    <Edge side="bottomRight">
      <Card name="FgtRwd" node={self.right_Node} size={[176, 200]} x={264} y={-156} active={false}>
        {tappable(
          <sprite name="btn_rwd" src="i/m/boss/bar/goal" size={[76, 76]} y={56}>
            <Badge node={self.rdNod} x={30} y={28} />
          </sprite>,
          { onTap: self.claimGoal },
        )}
        <Text name="fgtNum" ref={self.fgtNum} role="number" fontSize={22} y={6} />
        <Text ref={self.rwdTip} fontSize={19} size={[164, 26]} y={-22} />
        <Btn name="rwdBtn" form="s" tone="jade" text="达标奖励" width={144} y={-66} onTap={self.showGoals} />
      </Card>
    </Edge>
    <Controls ref={self.controls} />
  </node>
));

/**
 * The default export and CommonBar use this one view, so a change to it reaches both.
 */
export default bar;

/** The bar within a scene's own layout. */
export const CommonBar = ({ ref }: { ref: Settings<CBossB>['ref'] }) => place(bar, { with: [use(CBossB, { ref })] });
