import { Card, DialogPage, Rich, Scroll, Strip, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { RwdPev } from '#s/com/v/RwdPev';

export default view(RwdPev, (self) => (
  <DialogPage size={[650, 500]}>
    <Scroll size={[590, 340]} ground={<Card deep />} inset={8} padding={20}>
      <ItemRow node={self.cells} wrap width={560} side={104} gap={26} />
    </Scroll>
    <Strip node={self.tipFrame} size={[590, 56]}>
      <Rich ref={self.tip} width={560} fontSize={20} lineHeight={24} />
    </Strip>
  </DialogPage>
));
