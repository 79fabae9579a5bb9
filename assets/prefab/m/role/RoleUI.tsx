import { view } from '#kit';
import { RoleUI } from '#s/m/role/v/window/RoleUI';

export default view(
  RoleUI,
  (self) => (
    <node name="RoleUI">
      {['equipment', 'skills', 'beasts', 'companion'].map((name, tab) => (
        <node name={name} node={self.tabNodes[tab]} />
      ))}
    </node>
  ),
  { BtnStrs: '角色,技能,凶兽,Zorvan' },
);
