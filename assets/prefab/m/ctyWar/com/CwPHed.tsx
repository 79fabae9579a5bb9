import { Text, tappable, view } from '#kit';
import { CwPHed } from '#s/m/ctyWar/v/war/CwPHed';

export default view(CwPHed, (self) =>
  tappable(
    <node name="CwPHed" size={[126, 120]}>
      <sprite name="detail" node={self.detail} src="i/com/g/role_moren" size={[68, 68]} y={8} />
      <node name="head" node={self.head} scale={0.78} y={8} />
      <Text ref={self.nick} role="light" fontSize={18} color="#ffb9a8" size={[126, 24]} y={-44} />
    </node>,
    { onTap: self.tapped },
  ),
);
