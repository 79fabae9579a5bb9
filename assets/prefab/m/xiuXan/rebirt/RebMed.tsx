/*
 * Shows a dialog that offers to finish the listed tasks at once for a pill, with a row for
 * combining shards into one. Taps go straight to openSources, combine and use on self.
 */
import { prefab } from '#engine/markup';
import { art, Badge, Btn, Card, Column, DialogPage, Heading, Row, Text, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { RebMed } from '#s/m/xiuXan/v/rebirt/RebMed';

/**
 * The contet column is left empty here; the row prefab travels in the third argument instead, so
 * the script has what it needs to fill it. The shards row has its own node, which lets it be shown
 * or hidden as a whole.
 */
export default view(
  RebMed,
  (self) => (
    <DialogPage name="RebMed" size={[650, 822]} gap={14}>
      <Heading text="可直接完成以下任务" line={120} />
      <Column name="contet" node={self.contet} size={[590, 316]} />
      <Card deep size={[590, 150]}>
        <sprite src={art('cell-5')} size={[108, 108]} x={-216}>
          <sprite ref={self.propSp} size={[90, 90]} />
        </sprite>
        <Text role="heading" fontSize={32} text="消耗转生丹" align="left" x={-140} y={24} />
        <Text ref={self.numRih} role="number" fontSize={28} align="left" x={-140} y={-24} />
        <Btn name="gainNd" tone="jade" form="s" width={140} text="获取途径" x={200} onTap={self.openSources} />
      </Card>
      <Row name="shards" node={self.shardNd} height={52} gap={16}>
        <Cost ref={self.shards} text="碎片合成" />
        <Btn name="btnStick" tone="paper" form="s" text="合成" onTap={self.combine} />
      </Row>
      <Btn name="btnReb" form="l" text="一键完成" onTap={self.use}>
        <Badge node={self.rdImg} x={104} y={28} />
      </Btn>
    </DialogPage>
  ),
  { taskRow: prefab('p/m/xiuXan/rebirt/com/TskImS') },
);
