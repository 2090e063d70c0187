/*
 * Lists the pages that can be opened, with the window settings in which each differs from the
 * defaults, and answers questions about paths from that list. The keys of the table serve twice:
 * at compile time they form the type of a valid path, at run time they decide whether an address
 * is accepted. The page stack first asks `isPagePath` and refuses unknown paths, then takes the
 * animation from `windowOf` when a change brings no motion of its own. Lookups expect a path
 * without query; `isPageAddress` cuts it off first.
 */
import { routeOf } from './query.ts';
import type { PageWindow, TitleBar } from './types.ts';

/**
 * Being a full `PageWindow`, this must gain a value whenever that type gains a required field.
 * `titleBar` is left out on purpose of meaning: a page whose row doesn't name one has none, even
 * if it has a title, as with `/pages/class/class`. The background must stay opaque, because the
 * stack takes "transparent" as a sign to keep the page below in view.
 */
const defaults: PageWindow = {
  title: '',
  navigationBarTextStyle: 'black',
  backgroundColor: '#F8F8F8',
  bounce: 'all',
  disableScroll: false,
  onReachBottomDistance: 50,
  popGesture: 'close',
  animationType: 'slide',
  isQuit: false,
};

/**
 * Empty, yet not the same as absent: its presence asks for a bar with no extras. Many rows share
 * this one object, and `windowOf` doesn't copy it, so a write to it would change all those pages.
 */
const titleBar: TitleBar = {};
const shadowBar: TitleBar = { shadow: true };
/**
 * Spread into the rows of the fullscreen popups, which each add their own animation, else they
 * would slide. `as const` keeps "none" a literal; widened to string, it would fail the `satisfies`
 * check of the table.
 */
const popup = { backgroundColor: 'transparent', popGesture: 'none' } as const;
const show2020 = '星芽英语2020年度汇演';

/** Every page of the app, the entry page first. A path that isn't here can't be opened. */
const table = {
  '/pages/base/base': { isQuit: true, bounce: 'none', disableScroll: true },
  '/pages/index/video': {},
  '/pages/guide/Guide': {},
  '/pages/class/class': { title: '星芽课堂' },
  '/pages/book/book': { title: '星芽绘本' },
  '/pages/personal/basic-info/BasicInfo': { backgroundColor: '#EFFBFE' },
  '/pages/personal/collect/Collect': { onReachBottomDistance: 200 },
  '/pages/personal/viewed-record/viewed-record': { bounce: 'none' },
  '/pages/personal/report/Report': {},
  '/pages/personal/setting/Setting': { bounce: 'vertical' },
  '/pages/account/account-security': { bounce: 'none' },
  '/pages/personal/member-intro/MemberIntro': { title: '星芽学员', titleBar: shadowBar },
  '/pages/personal/change-password/ChangePassword': {
    title: '修改登录密码',
    titleBar: { shadow: true, button: '使用验证码' },
  },
  '/pages/personal/create-password/CreatePassword': { title: '创建登录密码', titleBar: shadowBar },
  '/pages/personal/recover-password/RecoverPassword': { title: '找回登录密码', titleBar: shadowBar },
  '/pages/personal/phone-binding/PhoneBinding': {},
  '/pages/personal/clock-record/clock-record': { title: '打卡记录', titleBar },
  '/pages/personal/timetable/timetable': { title: '课程表' },
  '/pages/scan/index': { title: 'scan', titleBar },
  '/pages/shopping-cart/ShoppingCart': {},
  '/pages/shopping-cart/OffSaleWhitePage': { title: '商品下架提示', titleBar },
  '/pages/cash-desk/CashDesk': { title: '收银台', titleBar: { close: true } },
  '/pages/order/MyOrder': { title: '我的订单', titleBar },
  '/pages/order/OrderDetail': { title: '订单详情', navigationBarTextStyle: 'white' },
  '/pages/order/OnWaitingOrder': { title: '订单详情' },
  '/pages/order/OrderConfirm': { title: '确认订单', titleBar },
  '/pages/order/OrderProgress': { title: '订单进程', titleBar },
  '/pages/address/AddressList': {},
  '/pages/address/AddressEdit': { title: '编辑收货地址', titleBar },
  '/pages/organization/index': { title: '机构列表' },
  '/pages/book-detail/index': { title: '绘本详情', bounce: 'none' },
  '/pages/extension-detail/extension-detail': { bounce: 'none' },
  '/pages/avatar-cropper/AvatarCropper': {
    title: '裁剪',
    titleBar: { background: '#000000' },
    navigationBarTextStyle: 'white',
    bounce: 'none',
  },
  '/pages/account/Login': { title: '登录注册-星芽乐园', bounce: 'none' },
  '/pages/account/PasswordSet': { bounce: 'none' },
  '/pages/account/InfoFilling': { bounce: 'none' },
  '/pages/account/AccountBind': { bounce: 'none' },
  '/pages/account/PhoneBind': { bounce: 'none' },
  '/pages/account/account-delete': {},
  '/pages/webview/WebviewReport': {},
  '/pages/webview/WebviewApp': { bounce: 'none', disableScroll: true },
  '/pages/webview/WebviewWeb': {},
  '/pages/user-agreement/UserAgreement': {},
  '/pages/account/logout-agreement': {},
  '/pages/privacy-policy/PrivacyPolicy': {},
  '/pages/class-detail/class-detail': { title: '课程详情', bounce: 'none', popGesture: 'none' },
  '/pages/organization-detail/index': { title: '机构详情' },
  '/pages/course-pack/course-unit-list/CourseUnitList': { bounce: 'none', popGesture: 'none' },
  '/pages/course-pack/course-link-list/course-link-list': { bounce: 'none', animationType: 'fade-in' },
  '/pages/transfer-page/transfer-page': { popGesture: 'none' },
  '/pages/personal/daily-clock/daily-clock': { bounce: 'none' },
  '/pages/popup-fullscreen/popup-new-clock': { ...popup, animationType: 'fade-in' },
  '/pages/popup-fullscreen/popup-day-reward': { ...popup, animationType: 'fade-in' },
  '/pages/popup-fullscreen/popup-work-comment': { ...popup, animationType: 'none' },
  '/pages/personal/clock-result/clock-result': { title: '星芽英语', bounce: 'none' },
  '/pages/personal/mail/mail': { title: '站内信', bounce: 'none' },
  '/pages/activity/activity-homepage/activity-homepage': { title: show2020 },
  '/pages/activity/activity-sign-up/activity-sign-up': { title: '活动报名', titleBar },
  '/pages/activity/activity-host-school/activity-host-school': { bounce: 'none' },
  '/pages/activity/activity-personal/activity-personal': { title: show2020, bounce: 'none' },
  '/pages/activity/activity-release-videos/activity-release-videos': {
    title: '发布视频',
    titleBar,
    bounce: 'none',
  },
  '/pages/activity/activity-ranking-list/activity-ranking-list': {
    title: '复选热力值排行榜',
    bounce: 'none',
  },
  '/pages/activity/activity-work-list/activity-work-list': { title: show2020, bounce: 'none' },
  '/pages/activity/activity-work-detail/activity-work-detail': { title: show2020, bounce: 'none' },
  '/pages/activity/my-release/my-release': { title: show2020, bounce: 'none' },
  '/pages/activity/publish-show/publish-show': { title: show2020, bounce: 'none' },
  '/pages/mall/mall-homepage/mall-homepage': { bounce: 'none' },
  '/pages/mall/mall-goods-detail/mall-goods-detail': { title: '商品详情', bounce: 'none' },
  '/pages/mall/mall-goods-list/mall-goods-list': { bounce: 'none' },
  '/pages/personal/trading-record/tradingRecord': { bounce: 'none' },
  '/pages/personal/class-record/classRecord': { bounce: 'none' },
  '/pages/personal/all-class-record/allClassRecord': { bounce: 'none' },
  '/pages/personal/class-record-detail/classRecordDetail': { bounce: 'none' },
  '/pages/personal/other-record/otherRecord': { bounce: 'none' },
  '/pages/reservation-consultation/reservation-consultation': { bounce: 'none' },
  '/pages/management-notice/management-notice': {},
  '/pages/study-island/study-island-homepage/study-island-homepage': { bounce: 'none' },
  '/pages/study-island/study-island-finish/study-island-finish-act': { bounce: 'none' },
  '/pages/study-island/study-island-finish/study-island-finish-textbook': { bounce: 'none' },
  '/pages/exchange-detail/exchange-detail': { bounce: 'none' },
  '/pages/student-show/homepage/homepage': {},
  '/pages/student-show/work-detail/work-detail': {},
  '/pages/study-island/textbook-category/textbook-category': { bounce: 'none' },
  '/pages/study-island/activity-list/activity-list': { bounce: 'none' },
  '/pages/h5/exchange-empty/exchange-empty': {},
  '/pages/student-show/topic-list/topic-list': { bounce: 'none', navigationBarTextStyle: 'white' },
  '/pages/student-show/publish-show/publish-show': {},
  '/pages/student-show/my-release/my-release': { bounce: 'none' },
  '/pages/student-show/personal-work-list/personal-work-list': {
    bounce: 'none',
    navigationBarTextStyle: 'white',
  },
  '/pages/activity/activity-homepage-star/activity-homepage-star': {
    title: '星芽英语2021表演之星',
    bounce: 'none',
  },
  '/pages/dub/dub': { title: 'duv', bounce: 'none', navigationBarTextStyle: 'white' },
  '/pages/dub/release': { title: 'duv发布', bounce: 'none', navigationBarTextStyle: 'white' },
  '/pages/student-show/choose-dub/choose-dub': { title: '选择配音内容', bounce: 'none' },
  '/pages/student-show/dub-rank-list/dub-rank-list': {
    title: '配音排行榜',
    bounce: 'none',
    navigationBarTextStyle: 'white',
  },
  '/pages/not-found/not-found': { title: '未找到页面', bounce: 'none' },
} satisfies Record<`/pages/${string}`, Partial<PageWindow>>;

/**
 * Follows the table by itself: a new row makes its path valid in `pages.push` and the like. This
 * works because the table uses `satisfies`; a type annotation would widen the keys to
 * `/pages/${string}`, and misspelt paths would compile.
 */
export type PagePath = keyof typeof table;
/** Where a page change can lead. */
export type PageAddress = PagePath | `${PagePath}?${string}`;

/**
 * Must be a key of the table. The stack treats this path specially: opening it removes all other
 * pages, and the back key leads here from a last page that isn't `isQuit`. Its own row sets
 * `isQuit`, so there the key leaves the app.
 */
export const entryPage = '/pages/base/base';

/** Whether a page stands at this path (without query). */
export const isPagePath = (path: string): path is PagePath => Object.hasOwn(table, path);
/**
 * The filter drops nothing, as each key is in the table; it only narrows `string[]` to
 * `PagePath[]` without a cast. The order is that of the rows, entry page first.
 */
export const pagePaths: readonly PagePath[] = Object.keys(table).filter(isPagePath);

/** The same for a path that may have a query. */
export const isPageAddress = (to: string): to is PageAddress => isPagePath(routeOf(to).path);

/**
 * The row comes second so that it wins: for `/pages/personal/collect/Collect`,
 * `onReachBottomDistance` is 200 instead of 50 and the rest stays default. An unknown path spreads
 * undefined, which adds nothing, and so gets the plain defaults without an error; so does a known
 * path with its query still attached. Each call builds a new outer object.
 */
export const windowOf = (path: string): PageWindow => ({
  ...defaults,
  ...(isPagePath(path) ? table[path] : undefined),
});
