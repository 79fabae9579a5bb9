import { DialogPage, Picture, Plate, place, Row, Text, VirtualList, view } from '#kit';
import { CardFace } from '#prefab/com/cards';
import { Power } from '#prefab/com/widgets';
import Skill from '#prefab/m/fayBoy/com/FyBySk';
import { FyBTyI } from '#s/m/fayBoy/v/com/FyBTyI';
import { PBoyTy } from '#s/m/player/info/v/boys/PBoyTy';

export default view(PBoyTy, (self) => {
  const face = view(FyBTyI, (cell) => <CardFace still self={cell} name="FyBTyI" />);
  const toy = <node size={[186, 246]}>{place(face, { scale: 0.93 })}</node>;
  return (
    <DialogPage
      name="PBoyTy"
      size={[660, 900]}
      gap={8}
      over={<Text node={self.noNod} role="heading" text="尚未收集玩具" y={-160} />}
    >
      <Picture src="i/m/fayBoy/toyBox" size={[600, 220]}>
        <Plate size={[576, 112]} y={-40}>
          <Row name="skillNd" node={self.skillNd} gap={24}>
            {Skill}
          </Row>
        </Plate>
      </Picture>
      <Power ref={self.batNd} />
      <VirtualList ref={self.list} render={self.onReaderList} item={toy} lanes={3} gap={12} size={[600, 524]} />
    </DialogPage>
  );
});
