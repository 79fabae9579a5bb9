import { ArrowBtn, art, BIG, BigPage, Card, Picture, Plate, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { ClhFX } from '#s/m/clhClt/v/ClhFX';

export default view(ClhFX, (self) => (
  <BigPage name="ClhFX" grows="scene" gap={10}>
    <Picture name="scene" ref={self.scenery} src="i/com/vista/moon" size={[BIG.width, 510]}>
      <sprite src={art('dais')} y={-150} />
      <node name="figure" node={self.figure} y={-110} />
      <Plate solid size={[230, 50]} y={216}>
        <Text name="suitName" ref={self.suitName} role="title" fontSize={32} />
      </Plate>
      <ArrowBtn name="back" to="left" x={-280} onTap={self.back} />
      <ArrowBtn name="forward" to="right" x={280} onTap={self.forward} />
    </Picture>
    <Card size={[BIG.width, 124]}>
      <ItemRow name="pieces" node={self.pieces} side={90} />
    </Card>
    <VirtualList
      name="tasks"
      ref={self.list}
      render={self.renderTask}
      item={<TaskRow />}
      size={[BIG.width, 326]}
      gap={8}
    />
  </BigPage>
));
