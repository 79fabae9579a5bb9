import { ArrowBtn, BigPage, Picture, Text, VirtualList, view } from '#kit';
import { PCompd } from '#s/m/pet/v/codex/PCompd';
import Fragment from './PetChp';

export default view(PCompd, (self) => (
  <BigPage name="PCompd" grows="list">
    <Picture src="i/m/pet/fragments" height={240} />
    <VirtualList ref={self.SV} render={self.render} item={Fragment} stretch={0.4} size={[652, 740]}>
      <Text name="empty" node={self.empty} role="heading" text="暂无宠物碎片" active={false} />
      <ArrowBtn to="down" name="next" node={self.Bt_JT} onTap={self.OnNext} pin={{ bottom: -32 }} active={false} />
    </VirtualList>
  </BigPage>
));
