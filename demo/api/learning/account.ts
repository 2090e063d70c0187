/*
 * Signs children in and reads or changes their profile, password and phone number, all on the
 * child objects of the demo world. Calls made before sign-in find the child by phone number or
 * refresh token; calls of a signed-in child go through world.child(request). A handler checks
 * everything first and writes last, so one that throws Refused leaves the child as it was.
 */
import type { account as calls, ClassRecord } from '#learning/lib/api/contract/account';
import { account as login } from '../../account.ts';
import { type Handlers, Refused } from '../serve.ts';
import type { Child } from '../world/child.ts';
import type { World } from '../world/index.ts';
import { schools } from '../world/schools.ts';

const classes: ClassRecord[] = [
  { classId: '1', className: '启蒙B班', teacherUserName: 'Grace', closeDate: '2030-06-30T00:00:00' },
];

/**
 * Shared by sign-in and refresh so that both answer alike; the world's accessToken goes out under
 * the name token.
 */
const tokensFor = (world: World, child: Child) => {
  const { accessToken: token, refreshToken } = world.tokensFor(child);
  return { token, refreshToken };
};
const userOf = (child: Child) => ({
  isFirstLogin: !child.finishedRegister,
  studentId: child.studentId,
});

export const account: Handlers<typeof calls, World> = {
  refreshTokens({ refreshToken }, world) {
    // The token reads as kind, dot, student id: 'refresh.12' gives 'refresh' and '12'. A token of
    // another kind is refused even when its student exists.
    const [kind, studentId] = refreshToken.split('.');
    const child = world.children.find((one) => one.studentId === studentId);
    if (kind !== 'refresh' || !child) throw new Refused('登录已失效，请重新登录');
    return tokensFor(world, child);
  },
  loginByPassword({ userName, password }, world) {
    const child = world.childByPhone(userName);
    // An unknown number and a wrong password get the same message, so the answer doesn't tell
    // which of them failed.
    if (!child || child.password !== password) throw new Refused('用户名或密码错误');
    return { ...tokensFor(world, child), ...userOf(child) };
  },
  fetchTokenUser: (_, world, request) => userOf(world.child(request)),
  fetchUserInfo(_, world, request) {
    const { info } = world.child(request);
    // The defaults replace undefined alone, so a picture that is null already stays null.
    const { studentId, gender, englishName, fullName, picture = null, mobile = '', birthday = '' } = info;
    return {
      userInfo: { studentId, picture, gender, mobile, birthday, englishName, fullName },
      classTeacherList: classes,
    };
  },
  fetchInstitution(_, world, request) {
    const { institutionId } = world.child(request).info;
    const school = schools.find((one) => one.institutionId === institutionId);
    return { institutionName: school?.institutionName ?? '' };
  },
  fetchPersonalCenter: () => ({ classTeacherList: classes }),
  async uploadAvatar({ base64Code }, world, request) {
    const child = world.child(request);
    // fetch also reads data URLs, which turns the encoded picture into a Blob without decoding by
    // hand. Both awaits come before the assignment, so the old picture stays if reading fails.
    child.info.picture = world.keep(await (await fetch(base64Code)).blob());
  },
  sendSmsCode({ mobile, type }, world) {
    // Just type 1 needs a number that belongs to a child. Other types pass with an unknown number,
    // as updateMobile needs a code for a number that nobody has yet.
    if (type === 1 && !world.childByPhone(mobile)) throw new Refused('该账号未绑定手机号');
    world.codesSent.add(mobile);
    return true;
  },
  resetPassword({ mobile, code, newPassword }, world) {
    const child = world.childByPhone(mobile);
    if (!child) throw new Refused('用户不存在');
    // The result is ignored, so it takes a throw from checkCode to keep the new password from
    // being set.
    world.checkCode(mobile, code);
    child.password = newPassword;
    return true;
  },
  updateMobile({ mobile, password, code }, world, request) {
    const child = world.child(request);
    if (child.password !== password) throw new Refused('密码错误');
    // A number that nobody has falls back to the child itself and passes, as does the child's own
    // number. One that belongs to another child is refused.
    if ((world.childByPhone(mobile) ?? child) !== child) throw new Refused('手机号已被使用');
    world.checkCode(mobile, code);
    child.info.mobile = mobile;
    return true;
  },
  updatePassword({ oldPassword, newPassword }, world, request) {
    const child = world.child(request);
    if (child.password !== oldPassword) throw new Refused('旧密码错误');
    child.password = newPassword;
    return true;
  },
  // Goes by the present number: once updateMobile gives the child of the demo login another one,
  // the answer changes from [3] to [-3, 3].
  fetchProducts: (_, world, request) => (world.child(request).info.mobile === login.userName ? [3] : [-3, 3]),
  logProductEntry() {},
};
