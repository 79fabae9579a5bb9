import { Bar, Column, Plate, RoundBtn, Text, tappable, view } from '#kit';
import { SYYGI } from '#s/m/newAct/shenYu/v/widgets/SYYGI';

const small = { role: 'count', fontSize: 17, align: 'left', x: -24 } as const;

export default view(SYYGI, (self) => (
  <node name="SYYGI">
    <Column name="parts" height={214} y={-74} justify="start">
      {tappable(
        <Plate name="fbstage" node={self.fbstage} size={[178, 66]}>
          <sprite name="iconImg" ref={self.iconImg} size={[60, 60]} x={-56} />
          <Text name="txtLabel" ref={self.txtLabel} {...small} y={13} />
          <Text name="timeLabel" ref={self.timeLabel} {...small} y={-13} />
        </Plate>,
        { onTap: self.onStage },
      )}
      {tappable(
        <Plate name="tkstage" node={self.tkstage} size={[178, 66]} active={false}>
          <sprite src="i/m/newAct/shenYu/img_btn_shenyuts" size={[60, 60]} x={-56} />
          <Text name="Label" ref={self.tkText} {...small} y={13} />
          <Text name="time" ref={self.tkTime} {...small} y={-13} />
        </Plate>,
        { onTap: self.onSearch },
      )}
      {tappable(
        <Plate name="dragon" node={self.dragon} size={[178, 66]}>
          <sprite src="i/m/newAct/shenYu/dragVn/stage" size={[60, 60]} x={-56} />
          <Text name="Label" ref={self.dragonText} {...small} y={15} />
          <Text name="time" ref={self.dragonTime} {...small} y={-13} />
          <Bar
            name="ProgressBar"
            ref={self.angerBar}
            tone="red"
            size={[96, 18]}
            x={24}
            y={-12}
            label={{ ref: self.angerText, fontSize: 16 }}
          />
          <RoundBtn kind="help" name="btn_help" scale={0.62} x={76} y={18} onTap={self.showVeinRules} />
        </Plate>,
        { onTap: self.onVein },
      )}
    </Column>
  </node>
));
