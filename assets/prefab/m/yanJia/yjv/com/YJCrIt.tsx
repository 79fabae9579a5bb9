/*
 * Draws one cell for a core or a suit, as the lists of YJCore and YJSuit both use it.
 */
import { art, Badge, Text, view } from '#kit';
import { YJCrIt } from '#s/m/yanJia/v/YJCrIt';

/**
 * The chosen frame has the size and place of the border and must follow it. Only the badge starts
 * inactive; the frame and the worn tag depend on the script.
 */
export default view(YJCrIt, (self) => (
  <node name="YJCrIt" size={[130, 122]}>
    <sprite ref={self.border} src={art('cell-0')} size={[90, 90]} y={14} />
    <sprite ref={self.icon} y={14} scale={0.9} />
    <sprite name="sel" node={self.n_Sel} src={art('cell-chosen')} size={[90, 90]} y={14} />
    <Text ref={self.lab_Lv} role="count" fontSize={18} align="right" x={40} y={-16} />
    <sprite name="worn" node={self.n_Wear} src={art('tag')} size={[50, 24]} x={-20} y={46}>
      <Text role="count" fontSize={16} text="使用" />
    </sprite>
    <Text ref={self.lab_Name} role="name" fontSize={20} y={-46} />
    <Badge node={self.n_Red} x={40} y={52} active={false} />
  </node>
));
