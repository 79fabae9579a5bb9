import { BigPage, Picture, Plate, Row, Text, VirtualList, view } from '#kit';
import { Power, SmoothBar } from '#prefab/com/widgets';
import { FyByTy } from '#s/m/fayBoy/v/FyByTy';
import Toy from './com/FyBTyI';
import Skill from './com/FyBySk';

export default view(FyByTy, (self) => (
  <BigPage name="FyByTy" grows="list" gap={6}>
    <Picture src="i/m/fayBoy/toyBox" height={290}>
      <Plate size={[470, 138]} x={76} y={60}>
        <Text name="master" ref={self.levelLb} role="title" fontSize={36} y={40} />
        <SmoothBar ref={self.stars} tone="amber" width={410} y={-3} />
        <Text name="hint" ref={self.hintLb} role="light" fontSize={20} size={[450, 28]} y={-40} />
      </Plate>
      <sprite src="i/m/fayBoy/master" size={[136, 136]} x={-240} y={60} />
      <Plate size={[622, 112]} y={-74}>
        <Row name="skillNd" node={self.skillNd} gap={36}>
          {Skill}
        </Row>
      </Plate>
    </Picture>
    <Power ref={self.zhanNd} />
    <VirtualList ref={self.list} render={self.renderToy} item={Toy} lanes={3} gap={14} padding={8} size={[652, 644]} />
  </BigPage>
));
