import { Skeleton } from '#engine';
import { skeleton } from '#engine/markup';
import { art, COLOR, Plate, Scroll, Text, tappable, turning, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { UpStaS } from '#s/m/eqpDev/v/starUp/UpStaS';

export default view(UpStaS, (self) => (
  <node name="UpStaS">
    <Veil name="nde_bg" with={[use(Tap, { handler: self.colse })]} />
    <sprite src={art('rays')} color={COLOR.gold} size={[520, 520]} with={[turning(24)]} />
    <node
      name="nodeTitle"
      y={200}
      with={[use(Skeleton, { ref: self.title, skeletonData: skeleton('e/prefab/batRst/UpStar') })]}
    />
    <Plate solid size={[610, 190]} y={-14} />
    <Scroll horizontal ref={self.scroll} content={self.nde_prop} size={[570, 150]} gap={20} padding={0} y={-14}>
      <ItemCell named onDark />
    </Scroll>
    {tappable(<Text role="light" text="点击空白处关闭" y={-240} />, { onTap: self.colse, leaves: true })}
  </node>
));
