/** The documents that a user accepts, by their names in `readData` of the store. */
export const agreements = {
  agreement: { name: '《用户协议》', page: '/pages/user-agreement/UserAgreement' },
  policy: { name: '《隐私政策》', page: '/pages/privacy-policy/PrivacyPolicy' },
} as const;
