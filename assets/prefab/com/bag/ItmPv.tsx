import { ArrowBtn, art, Card, DialogPage, Picture, Row, Text, VirtualList, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { ItmPv } from '#s/com/item/v/ItmPv';
import PreviewCell from './com/ItmPvI';

export default view(
  ItmPv,
  (self) => (
    <DialogPage size={[650, 800]} gap={10}>
      <Picture src="i/com/vista/heaven" size={[590, 470]}>
        <sprite name="dais" src={art('dais')} y={-140} />
        <node name="avatar" node={self.ndAvatar} scale={1.3} y={-124} />
        <Power ref={self.power} y={-198} />
      </Picture>
      <Row name="caption" node={self.caption} height={44} gap={12}>
        <sprite name="quality" ref={self.spQuality} />
        <Text name="name" ref={self.lblName} role="name" fontSize={31} />
      </Row>
      <Card deep size={[590, 176]}>
        <VirtualList horizontal ref={self.lsIcons} render={self.renderCell} item={PreviewCell} size={[474, 160]} />
        <ArrowBtn to="left" node={self.ndLeftArrows} onTap={self.scrollLeft} x={-264} />
        <ArrowBtn to="right" node={self.ndRightArrows} onTap={self.scrollRight} x={264} />
      </Card>
    </DialogPage>
  ),
  { title: '预览' },
);
