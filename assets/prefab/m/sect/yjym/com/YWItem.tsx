import { art, Bar, Text, tappable, view } from '#kit';
import { YWItem } from '#s/m/sect/yjym/v/YWItem';

export default view(YWItem, (self) => (
  <node name="YWItem" size={[132, 138]}>
    {tappable(
      <node name="head" size={[92, 92]} y={18}>
        <sprite src={art('cell-5')} size={[88, 88]} />
        <sprite name="bossIcon" ref={self.bossIcon} size={[78, 78]} />
        <node name="maskNode" node={self.maskNode} active={false}>
          <sprite
            name="black"
            ref={self.spr_DJSBlack}
            src={art('white')}
            color="#000000"
            opacity={150}
            size={[78, 78]}
            type="filled"
            fillType="vertical"
          />
          <Text ref={self.lab_DJSTime} role="count" />
        </node>
      </node>,
      { onTap: self.goThere },
    )}
    <Text ref={self.bossName} role="light" fontSize={17} size={[128, 22]} y={-36} />
    <Bar ref={self.hpProgress} tone="red" size={[116, 24]} y={-58} label={{ ref: self.hpText, fontSize: 18 }} />
  </node>
));
