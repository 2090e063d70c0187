/*
 * Answers the account calls of the demo API from the world's list of children. The ways of signing
 * in end in loginOf, which joins the tokens with the state of registration. A call that cannot be
 * granted throws Refused before a child is changed, so the order of checks and changes matters.
 * Calls for a signed-in child find it through the request, the others through a phone number, an
 * outside identity or a token.
 */
import type { account as calls } from '#shell/lib/api/contract/account';
import { type Handlers, Refused } from '../serve.ts';
import { type Child, newcomer } from '../world/child.ts';
import type { World } from '../world/index.ts';

const isPhone = (mobile: string) => /^1\d{10}$/.test(mobile);
const isPassword = (password = '') => password.length >= 6 && password.length <= 20;

const loginOf = (world: World, child: Child) => ({
  ...world.tokensFor(child),
  finishedRegister: child.finishedRegister,
});

/**
 * Does not look for an existing child with this phone, so callers must have done that first.
 */
function register(world: World, mobile: string): Child {
  const child = newcomer(String(world.nextId()), mobile);
  world.children.push(child);
  return child;
}

/** Signs in with WeChat or Apple, or says that the identity belongs to nobody yet. */
function outsideLogin(world: World, openId: string) {
  // Without a match the openId goes back to the caller, which needs it for the later bind call.
  const child = world.children.find(({ identities }) => identities.includes(openId));
  return child
    ? { ...loginOf(world, child), studentId: child.studentId }
    : { openId, wechatToken: `wechat.${openId}` };
}

interface Binding {
  userName: string;
  openId: string;
  bindType: 1 | 2;
  password?: string;
  code?: string;
}

/**
 * Type 1 ties the identity to an existing account by password. The other type goes by code and
 * registers a child when the phone is still unknown.
 */
function bind(world: World, { userName, openId, bindType, password, code }: Binding) {
  let child = world.childByPhone(userName);
  if (bindType === 1) {
    if (!child || child.password !== password) throw new Refused('账号或密码错误');
  } else {
    world.checkCode(userName, code);
    child ??= register(world, userName);
  }
  // From now on outsideLogin finds the child by this identity.
  child.identities.push(openId);
  // Here `password` is a boolean that tells whether the account has one.
  return { ...loginOf(world, child), password: child.password !== undefined };
}

export const account: Handlers<typeof calls, World> = {
  login({ userName, password }, world) {
    const child = world.childByPhone(userName);
    if (!child || child.password !== password) throw new Refused('账号或密码错误');
    return { ...loginOf(world, child), mobile: child.info.mobile };
  },
  codeLogin({ mobile, code }, world) {
    // The result of checkCode is not used, so a wrong code can stop the login only by throwing.
    world.checkCode(mobile, code);
    const child = world.childByPhone(mobile);
    if (!child) throw new Refused('该手机号尚未注册');
    return loginOf(world, child);
  },
  register({ mobile, code }, world) {
    world.checkCode(mobile, code);
    if (world.childByPhone(mobile)) throw new Refused('该手机号已经注册');
    return loginOf(world, register(world, mobile));
  },
  wechatLogin: ({ openId }, world) => outsideLogin(world, openId),
  appleLogin: ({ openId }, world) => outsideLogin(world, openId),
  wechatBind: (binding, world) => bind(world, binding),
  appleBind: (binding, world) => bind(world, binding),
  refreshToken({ refreshToken }, world) {
    // The token reads as kind, dot, student id: `refresh.12` belongs to student 12, and another
    // kind before the dot is refused.
    const [kind, studentId] = refreshToken.split('.');
    const child = world.children.find((one) => one.studentId === studentId);
    if (kind !== 'refresh' || !child) throw new Refused('登录已失效，请重新登录');
    return world.tokensFor(child);
  },
  logout() {},
  checkMobile: ({ mobile }, world) => world.childByPhone(mobile) !== undefined,
  sendCode({ mobile }, world) {
    if (!isPhone(mobile)) throw new Refused('手机号格式不正确');
    // No message goes out; the number is only noted as having been sent a code.
    world.codesSent.add(mobile);
    return true;
  },
  bindMobile({ mobile, code }, world, request) {
    const { info } = world.child(request);
    world.checkCode(mobile, code);
    if (world.childByPhone(mobile)) throw new Refused('该手机号已绑定其他账号');
    info.mobile = mobile;
    return true;
  },
  unbindMobile({ mobile, code }, world, request) {
    const { info } = world.child(request);
    if (info.mobile !== mobile) throw new Refused('该手机号未绑定当前账号');
    world.checkCode(mobile, code);
    info.mobile = undefined;
    return true;
  },
  updateMobile({ oldMobile, oldCode, newMobile, newCode }, world, request) {
    const { info } = world.child(request);
    world.checkCode(oldMobile, oldCode);
    world.checkCode(newMobile, newCode);
    info.mobile = newMobile;
    return true;
  },
  resetPassword({ mobile, code, newPassword }, world) {
    world.checkCode(mobile, code);
    const child = world.childByPhone(mobile);
    if (!child) throw new Refused('该手机号尚未注册');
    return setPassword(child, newPassword);
  },
  updatePassword({ oldPassword, newPassword }, world, request) {
    const child = world.child(request);
    // A child that signed up by code has no password yet and may set its first one without naming
    // an old one.
    if (child.password !== undefined && child.password !== oldPassword) throw new Refused('当前密码不正确');
    return setPassword(child, newPassword);
  },
  closeAccount(_, world, request) {
    // indexOf compares by identity, so world.child must give the very object that the list holds.
    world.children.splice(world.children.indexOf(world.child(request)), 1);
    return true;
  },
  checkAccountCloseState: () => ({ noUnpaidOrder: true, noRunningCourse: true }),
};

/**
 * Shared by reset and update. Lengths of 6 and 20 are both allowed, and the flag in `info` is
 * cleared together with the change so that the two do not disagree.
 */
function setPassword(child: Child, password: string): true {
  if (!isPassword(password)) throw new Refused('密码长度应为6至20位');
  child.password = password;
  child.info.unsetPassword = false;
  return true;
}
