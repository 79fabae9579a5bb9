/*
 * Gives RoleUI a bare node and four comma-separated captions in BtnStrs.
 */
import { view } from '#kit';
import { RoleUI } from '#s/m/role/v/window/RoleUI';

export default view(RoleUI, () => <node name="RoleUI" />, { BtnStrs: '角色,技能,凶兽,Zorvan' });
