import { del, get, gives, type Id, isTrue, none, nothing, post, put, record } from '../calls.ts';

export interface Address {
  id: number;
  userId: string;
  addressee: string;
  phone: string;
  province: string;
  city: string;
  region: string;
  street: string;
  address: string;
  isDefault: boolean;
}

/** What the address form holds; `id` 0 makes a new address. */
export interface AddressForm extends Omit<Address, 'addressee' | 'address'> {
  name: string;
  addressDetail: string;
}

export interface CartLine {
  id: number;
  /** 1 can be bought; else a key of `EXPIREDGOODTYPE`. */
  shoppingCartType: number;
  specificationId: number;
  /** "2" a picture book, another value a course, none goods of the mall. */
  SpecificationType?: string;
  goodsName: string;
  specificationName: string;
  description: string;
  coverImgUrl: string;
  stock: number;
  price: number;
  originalPrice: number;
  presentPrice: number;
  expressPrice: number;
  coins: number;
  goodsNumber: number;
}

export interface NewCartLine {
  specificationId: Id;
  goodsName: string;
  specificationName: string;
  description: string;
  coverImgUrl: string;
  goodsNumber: number;
  userId?: string;
  coins?: number;
  price: number;
}

export interface OrderedGoods {
  name: string;
  specification: string;
  coverImgUrl: string;
  coins: number;
  /** Price in money. */
  quantity: number;
  /** Pieces. */
  number: number;
}

export interface SubOrder {
  orderId: string;
  subOrderId: string;
  /** A key of `ORDER_TYPE`. */
  orderStatus: number;
  /** A key of `EXPRESS_TYPE`. */
  expressName: string;
  /** Empty until the parcel is sent. */
  expressNo: string;
  list: OrderedGoods[];
}

export interface Order {
  orderId: string;
  orderStatus: number;
  /** 1: an ordinary order. */
  orderType: number;
  subOrders: SubOrder[];
  totalQuantity: number;
  coins: number;
  roadMoney: number;
  addressee: string;
  phone: string;
  province: string;
  city: string;
  region: string;
  address: string;
  dateCreated: string;
  remark: string;
  payExpireTime: string;
  /** A key of `PAYMENT`. */
  payment?: number;
  datePaid?: string;
}

/** A card of the order list: an order, or one of the parts into which the server split it. */
export interface OrderCard {
  orderId: string;
  subOrderId?: string;
  orderStatus: number;
  coverImgs: string[];
  subOrderNnumber: number;
  /** 1: nothing is sent. */
  tag: number;
}

/** `status`: a key of `ORDERFAILTYPE`. With 1 the order stands. */
export interface OrderResult {
  status: number;
  orderId?: string;
}

export interface DirectOrder {
  specificationId: Id;
  number: number;
  addressId: Id;
  remark: string;
  /** For an exchange code: the code, and the school that hands the goods out. */
  codeId?: string;
  institutionId?: string;
}

const byOrder = (orderId: Id) => ({ orderId });

export const order = {
  getAddressList: get('address', none, gives<Address[]>('length')),
  saveAddress: post(
    'address',
    ({ name, addressDetail, ...address }: AddressForm) => ({
      ...address,
      addressee: name,
      address: addressDetail,
    }),
    nothing,
  ),
  deleteAddress: del('address/:id', (id: Id) => ({ id }), nothing),
  getShoppingCardList: get('ShoppingCard/getall', none, gives<CartLine[]>('length')),
  clearShoppingCart: post(
    'ShoppingCard/clear',
    (idList: Id[], userId?: string) => ({ idList, userId }),
    isTrue,
  ),
  /** `number`: 1 adds a piece, -1 takes one away. */
  updateShoppingCart: post('ShoppingCard/update', (number: 1 | -1, id: Id) => ({ number, id }), isTrue),
  /** True: prices have changed. */
  checkBeforeShoppingCartOrder: put('order/check', (list: Id[]) => ({ list }), gives<boolean>()),
  shoppingCartOrderConfirm: post(
    'order/ShoppingCartOrder',
    record<{ addressId: Id; remark: string; shoppingCardIds: Id[] }>,
    gives<OrderResult>('status'),
  ),
  orderDirect: post('order/create', record<DirectOrder>, gives<OrderResult>('status')),
  getMyOrderList: get(
    'order/userOrders?orderStatus=:orderStatus',
    (orderStatus: number) => ({ orderStatus }),
    gives<OrderCard[][]>('length'),
  ),
  getOrderInfo: get('order/orderInfo', byOrder, gives<Order>('orderId', 'subOrders')),
  cancelOnWaitingOrder: post('order/CancelOrder', byOrder, isTrue),
  updateAddressInWaitingOrder: put(
    'order/address',
    (OrderId: Id, address: Omit<Address, 'street'> & { street?: string }) => ({
      OrderId,
      Id: address.id,
      UserId: address.userId,
      Phone: address.phone,
      Province: address.province,
      City: address.city,
      Region: address.region,
      Street: address.street ?? '',
      Address: address.address,
      IsDefault: address.isDefault,
      Addressee: address.addressee,
    }),
    nothing,
  ),
  /** True: the order is paid. */
  getOrderPayment: get('payment/query?orderId=:orderId', byOrder, gives<boolean>()),
};

export const cart = {
  addToShoppingCart: post('ShoppingCard/add', record<NewCartLine>, nothing),
};

export const payment = {
  miravoCoins: post('payment/coins', record<{ OrderId: Id; ReturnUrl: string }>, nothing),
};
