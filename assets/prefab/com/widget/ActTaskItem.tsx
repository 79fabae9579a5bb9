import type { Element, Settings } from '#engine/markup';
import { art, Badge, Bar, BIG, Btn, Card, COLOR, Rich, Strip, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ActTaskItem } from '#s/com/v/ActTaskItem';

const HEIGHT = 156;
/** What fits into a dialog of 650. */
export const DIALOG_ROW_WIDTH = 590;

/** `choice` is a `<RowChoice />`, for a list whose tasks may have choose-one prizes. */
type TaskRowProps = { width?: number; ref?: Settings<ActTaskItem>['ref']; choice?: Element };

/** The task row as the item of a list: `<VirtualList item={<TaskRow />} />`. It has room for five prizes, in a dialog four. */
export function TaskRow({ width = BIG.width, ref, choice }: TaskRowProps) {
  const left = 18 - width / 2;
  const side = { x: width / 2 - 90, y: -36 };
  const mark = { role: 'heading', fontSize: 27, color: COLOR.caption, active: false, ...side } as const;
  return view(
    ActTaskItem,
    (self) => (
      <Card name="ActTaskItem" ref={self.ground} size={[width, HEIGHT]}>
        <Strip ref={self.titleGround} size={[width - 24, 38]} y={50} />
        <Rich name="tit" ref={self.tTitle} align="left" x={left + 8} y={50} />
        <Text name="tip" ref={self.tipLab} role="caption" align="right" x={-left - 8} y={50} />
        <ItemRow name="Reward" node={self.cells} gap={10} anchor={[0, 0.5]} x={left} y={-22} />
        {choice && <node name="choices" node={self.choices} x={left} y={-22} />}
        {choice && (
          <node name="choicePre" node={self.choicePre} size={[90, 80]} active={false}>
            {choice}
          </node>
        )}
        <Bar ref={self.bar} size={[140, 22]} x={side.x} y={12} label={{ ref: self.txtProgress, fontSize: 17 }} />
        <Btn
          name="go"
          node={self.btnGo}
          tone="jade"
          width={144}
          {...side}
          label={{ ref: self.goText }}
          onTap={self.go}
        />
        <Btn
          name="finish"
          node={self.btnFinish}
          text="快速完成"
          label={{ fontSize: 19 }}
          width={98}
          x={side.x - 124}
          y={side.y}
          active={false}
          onTap={self.finish}
        />
        <Btn name="get" node={self.btnGain} text="领取" width={144} {...side} onTap={self.claim}>
          <Badge name="reddot" node={self.nRed} x={62} y={22} />
        </Btn>
        <sprite name="got" node={self.nGetted} src={art('seal-claimed')} {...side} scale={0.8} active={false} />
        <Text name="never" node={self.nNotEnough} text="未达成" {...mark} />
        <Text name="ended" node={self.nEnded} text="已结束" {...mark} />
      </Card>
    ),
    { ref },
  );
}

export default <TaskRow />;
