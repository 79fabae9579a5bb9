/*
 * Shows a dialog for picking a piece: the six places on top, the candidates in a list, and the
 * ways to get more below.
 */
import { Card, DialogPage, Heading, Row, Text, VirtualList, view } from '#kit';
import { YJEqSl } from '#s/m/yanJia/v/YJEqSl';
import { PieceRow } from '../parts';
import Candidate from './com/YJEqLI';

/**
 * The sources row starts empty and is handed over as n_Source for the script to fill.
 */
export default view(
  YJEqSl,
  (self) => (
    <DialogPage size={[650, 765]}>
      <PieceRow node={self.nT_scrCont} gap={6} />
      <Heading text="可选部件" line={180} />
      <VirtualList
        ref={self.list}
        render={self.renderRow}
        item={Candidate}
        size={[590, 400]}
        inset={10}
        ground={<Card deep />}
      />
      <Row height={40}>
        <Text text="获取途径：" />
        <Row name="sources" node={self.n_Source} height={40} gap={24} />
      </Row>
    </DialogPage>
  ),
  { title: '偃甲部件' },
);
