/*
 * Lets the player look for someone by nickname and choose from the matches, using the same person
 * row as the giving dialog.
 */
import { Btn, Card, COLOR, DialogPage, Field, Row, Text, VirtualList, view } from '#kit';
import { SrhMCB } from '#s/m/mulCB/v/send/SrhMCB';
import row from './com/MCBSIt';

/**
 * The field takes at most 12 characters. The empty hint sits inside the list and is bound as a
 * node, so SrhMCB can hide it once there are rows.
 */
export default view(SrhMCB, (self) => (
  <DialogPage name="SrhMCB" size={[650, 640]}>
    <Row gap={14}>
      <Field ref={self.input} placeholder="请输入玩家昵称" width={420} box={{ maxLength: 12 }} />
      <Btn name="search" text="搜索" width={150} onTap={self.sendEvent} />
    </Row>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={row}
      size={[590, 476]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    >
      <node name="empty" node={self.empty}>
        <sprite src="i/m/newAct/com/empty-log" y={50} />
        <Text role="heading" color={COLOR.caption} text="输入昵称，寻找道友" y={-50} />
      </node>
    </VirtualList>
  </DialogPage>
));
