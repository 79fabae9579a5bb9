import { art, Btn, Card, DialogPage, Text, VirtualList, view } from '#kit';
import { NeedCell } from '#prefab/com/growth';
import { PetEqS } from '#s/m/pet/equip/v/window/PetEqS';

const slot = (
  <Card size={[186, 340]}>
    <sprite name="SpriteBg1" src={art('cell-chosen')} size={[186, 340]} />
    <Text name="name" role="name" size={[160, 32]} y={138} />
    <NeedCell y={42} scale={1.15} />
    <Text name="words" fontSize={20} width={154} anchor={[0.5, 1]} y={-38} />
    <sprite name="Useing" src={art('tag')} size={[92, 30]} y={-146}>
      <Text role="count" fontSize={19} text="使用中" />
    </sprite>
  </Card>
);

export default view(PetEqS, (self) => (
  <DialogPage name="PetEqS" size={[650, 532]} gap={18}>
    <VirtualList horizontal ref={self.lytStuffs} render={self.render} item={slot} size={[590, 350]} gap={12} />
    <Btn name="takeOff" tone="paper" text="卸下" onTap={self.takeOff} />
  </DialogPage>
));
