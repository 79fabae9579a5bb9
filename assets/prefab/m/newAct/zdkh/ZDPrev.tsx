import type { NodeProps } from '#engine/markup';
import { Card, DialogPage, Heading, Scroll, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ZDPrev } from '#s/m/newAct/zdkh/v/odds/ZDPrev';

const well = (node: NodeProps['node'], height: number) => (
  <Scroll size={[590, height]} inset={10} padding={8} ground={<Card deep />}>
    <ItemRow node={node} side={98} wrap width={560} />
  </Scroll>
);

export default view(ZDPrev, (self) => (
  <DialogPage name="ZDPrev" size={[650, 758]} gap={14}>
    <Heading text="大奖" />
    {well(self.t_content, 136)}
    <Heading text="其他奖励" />
    {well(self.b_content, 380)}
  </DialogPage>
));
