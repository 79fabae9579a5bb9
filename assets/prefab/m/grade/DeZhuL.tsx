/*
 * Stacks the soul-pouring dialog: picture with level, progress bar, attributes, cost and button.
 * The children carry no positions, so their order here sets their order on the page.
 */
import { Btn, DialogPage, Picture, Plate, Text, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { SmoothBar } from '#prefab/com/widgets';
import { DeZhuL } from '#s/m/grade/v/pills/DeZhuL';
import { AtTop, ButtonBadge } from './marks';

/**
 * The full ribbon starts inactive and is bound apart from btnPour. The badge has its own node too,
 * so it can hide while the button stays.
 */
export default view(DeZhuL, (self) => (
  <DialogPage name="DeZhuL" size={[650, 632]}>
    <Picture src="i/m/grade/soul" size={[590, 240]}>
      <Plate solid size={[150, 46]} y={-88}>
        <Text name="level" ref={self.level} role="title" fontSize={32} />
      </Plate>
    </Picture>
    <SmoothBar ref={self.bar} tone="blue" size={[540, 28]} />
    <Attrs ref={self.attrs} width={590} />
    <Cost ref={self.cost} />
    <Btn name="pour" node={self.btnPour} form="l" text="注灵" onTap={self.pour}>
      <ButtonBadge node={self.red} on={236} />
    </Btn>
    <AtTop node={self.full} />
  </DialogPage>
));
