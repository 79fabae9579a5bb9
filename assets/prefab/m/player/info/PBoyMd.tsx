import { DialogPage, Picture, Plate, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { PBoyMd } from '#s/m/player/info/v/boys/PBoyMd';

export default view(PBoyMd, (self) => (
  <DialogPage name="PBoyMd" size={[650, 700]}>
    <Picture src="i/m/fayBoy/herbs" size={[590, 600]}>
      <Power ref={self.zhanNd} y={252} />
      {[0, 1, 2, 3].map((at) => (
        <node name={`drug${at + 1}`} node={self.btnTog[at]} x={(at - 1.5) * 140} y={96}>
          <sprite name="Background" size={[130, 130]} y={30} />
          <sprite name="SpriteIcon" size={[76, 76]} y={30} />
          <Plate solid size={[128, 68]} y={-66} />
          <sprite name="SpriteName" y={-52} />
          <Text ref={self.lbCost[at]} role="count" y={-83} />
        </node>
      ))}
      <Plate solid size={[566, 250]} y={-162}>
        <Text role="title" fontSize={32} text="仙药属性" y={88} />
        <Attrs ref={self.pryNd} onDark width={530} anchor={[0.5, 1]} y={54} />
      </Plate>
    </Picture>
  </DialogPage>
));
