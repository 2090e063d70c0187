import { settings } from '#settings';
import shareImage from '../static/shareImage.png';

/** Labels by a number that the server sends. */
type Labels = Readonly<Record<number, string>>;

export const PAYMENT: Labels = { 2: '微信支付', 1: '支付宝支付' };

export const ORDERBUTTONTYPE: Labels = { 0: '取消订单', 1: '商品售后', 2: '查看物流' };

export const ORDER_TYPE: Labels = {
  0: '全部',
  1: '待付款',
  2: '已取消',
  3: '待发货',
  4: '配送中',
  5: '已签收',
  6: '申请售后',
  7: '已完成',
  8: '已发货',
  9: '已拒签',
  10: '已退款',
};

/** Why a line of the cart can't be bought, by its `shoppingCartType`. */
export const EXPIREDGOODTYPE: Labels = { 0: '已下架', 2: '已售罄' };

/** What came of placing an order, by its `status`. */
export const ORDERFAILTYPE: Labels = { 1: '成功', 2: '商品数量不足', 3: '下单失败' };

export const SPECIFICATIONTYPE: Labels = { 1: '绘本', 2: '课程', 3: '拓展' };

export const NORMALGOODSLEFTTYPE: Labels = { 0: '', 1: '仅剩', 2: '库存紧张，即将售罄' };

export const ROADSTATUS: Labels = { 1: '在途中', 2: '派件中', 3: '已签收', 4: '派送失败' };

/** Learning reports of the sibling apps. */
export const REPORT_URL = settings.reportPages;

export const FEEDBACK_URL = settings.feedbackPage;

/** Goes in front of the picture paths that the server sends. */
export const BASE_URL_COVER = settings.covers;

/** The platform's numbers for kinds of connection. */
export const NETWORKINFO = {
  CONNECTION_UNKNOW: 0,
  CONNECTION_NONE: 1,
  CONNECTION_ETHERNET: 2,
  CONNECTION_WIFI: 3,
  CONNECTION_CELL2G: 4,
  CONNECTION_CELL3G: 5,
  CONNECTION_CELL4G: 6,
} as const;

/** Shared links begin so; the path of a page and its query follow. */
export const BASE_URL_SHARE = settings.sharedPages;

/** Scenes of WeChat: a chat, the moments. */
export const SHARE_TYPE = { friend: 'WXSceneSession', friendCircle: 'WXSenceTimeline' } as const;

/** Carriers, by the codes of the tracking service. */
export const EXPRESS_TYPE: Readonly<Record<string, string>> = {
  UC56: '优速',
  YUNDA: '韵达',
  SFEXPRESS: '顺丰',
  YTO: '圆通',
  ZTO: '中通',
};

/** Stages of the talent shows, by the tag of their works. */
export const TAG_ID_MAP: Readonly<Record<number, 'primary' | 'secondary' | 'final' | 'star'>> = {
  38: 'primary',
  39: 'secondary',
  40: 'final',
  43: 'star',
};

export const TAG_ID_TITLE_MAP: Readonly<Record<string, string>> = {
  primary: '初选视频',
  secondary: '复选视频',
  star: '2021表演之星参选作品',
};

export const PROMOTE_STATE_MAP = {
  toBeConfirmed: 0,
  signUpSuccessfully: 1,
  promptedSecondary: 2,
  promptedFinal: 3,
} as const;

/** Goes in front of the names of the island's book covers, by `bookVersion`. */
export const ISLAND_COVER: Readonly<Record<number, string>> = settings.islandCovers;

/** Buttons that are logged. A digit at the end of a name tells it from the same text on an earlier page. */
export const CLICK_LOG_MAP: Readonly<Record<string, readonly string[]>> = {
  '/pages/index/index': ['首页', '轮播图', '校区入口', '商城入口'],
  '/pages/class/class': ['课程'],
  '/pages/book/book': ['拓展', '推荐绘本', '绘本分类', '筛选'],
  '/pages/personal/Personal': ['我的'],
  '/pages/account/Login': ['微信登录', '苹果登录', '手机验证码登录', '账号密码登录'],
  '/pages/class-detail/class-detail': [
    '播放',
    '购买',
    '课程介绍',
    '课程目录',
    '授课学校推荐',
    '更多课程推荐',
  ],
  '/pages/organization-detail/index': ['学校介绍', '招生信息', '预约咨询'],
  '/pages/reservation-consultation/reservation-consultation': ['一键预约'],
  '/pages/mall/mall-homepage/mall-homepage': ['轮播图', '分类入口'],
  '/pages/mall/mall-goods-list/mall-goods-list': ['我能兑换', '全额兑换'],
  '/pages/mall/mall-goods-detail/mall-goods-detail': ['加入购物车', '立即兑换', '立即购买'],
  '/pages/shopping-cart/ShoppingCart': ['去下单'],
  '/pages/order/OrderConfirm': ['去支付'],
  '/pages/exchange-detail/exchange-detail': ['暂不兑换', '立即兑换2'],
  '/pages/student-show/homepage/homepage': ['发布'],
  '/pages/student-show/work-detail/work-detail': ['点赞', '评论', '分享', '发布4'],
  '/pages/student-show/topic-list/topic-list': ['发布2'],
  '/pages/student-show/dub-rank-list/dub-rank-list': ['发布3'],
};

/** Pages whose entrance is logged. */
export const ENTRANCE_PAGE_LOG_MAP: readonly string[] = [
  '/pages/account/Login',
  '/pages/shopping-cart/ShoppingCart',
  '/pages/study-island/study-island-homepage/study-island-homepage',
  '/pages/webview/WebviewApp',
  '/pages/student-show/homepage/homepage',
  '/pages/student-show/work-detail/work-detail',
  '/pages/student-show/topic-list/topic-list',
];

/** Pages on which the time spent is logged. */
export const STAY_PAGE_LOG_MAP: readonly string[] = [
  '/pages/class-detail/class-detail',
  '/pages/book-detail/index',
  '/pages/organization-detail/index',
  '/pages/mall/mall-goods-detail/mall-goods-detail',
  '/pages/student-show/homepage/homepage',
  '/pages/student-show/work-detail/work-detail',
  '/pages/student-show/topic-list/topic-list',
];

/** Pictures of shared talent-show cards, by stage; `nationalPerformance` serves all but `star`. */
export const SHARE_IMAGE_URL = { star: shareImage, nationalPerformance: shareImage } as const;

/** The mini program that shows a work shared to WeChat. */
export const MINIPROGRAM = { id: settings.miniProgram, videoPage: 'pages/videoDetail/index' } as const;

/** Where lessons keep their sounds and videos on the phone. */
export const DOWNLOAD_FOLDER = '_downloads/xy/';

/** What a course is made of, and so where it is learnt. */
export const PRODUCT_TYPE = {
  NORMAL: 0,
  ML: 1,
  CW: 2,
  XY: 3,
  XY2: 4,
  PL1: 6,
  PL2: 7,
  PL3: 8,
  Quillora: 10,
  PACKAGE1: 101,
  PACKAGE2: 102,
} as const;

/** Pages on which a page change that still runs holds up no other. */
export const WHITE_LIST: readonly string[] = [
  '/pages/transfer-page/transfer-page',
  '/pages/student-show/topic-list/topic-list',
];
