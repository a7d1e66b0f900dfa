import {
  type AccountCheck,
  type AccountRequest,
  type AccountStatus,
  checkAccount,
  checkAccountAfterNewsletter,
  checkAccountPlainly,
  consentByFlag,
  consentByRegion,
  type NewsletterRequest,
} from './account';
import { type ProfileClientSettings, privateSettings, sharedSettings } from './profileSettings';

/** What differs between the sign-in helpers of the library's instances. */
export type LoginProfile = {
  settings(): ProfileClientSettings;
  /** Default lifetime of a session, in days. */
  sessionDays: number;
  /** True if the host's feature switches decide about loyalty data and the newer sign-up. */
  followsFeatures: boolean;
  /** Offers the newsletter and verification e-mails, and notifies the site's other pages of a sign-out. */
  isCurrent: boolean;
  /** True if the caller receives null when the session has expired. */
  reportsExpiry: boolean;
  checkAccount(check: AccountCheck, request: AccountRequest): Promise<AccountStatus | undefined>;
  newsletterConsent(request: NewsletterRequest): object;
  facebookScript: string;
  mobileOneTapComponent(pageComponent: string): string;
  marksNewUsers: boolean;
};

const main: LoginProfile = {
  settings: sharedSettings,
  sessionDays: 90,
  followsFeatures: true,
  isCurrent: true,
  reportsExpiry: true,
  checkAccount,
  newsletterConsent: consentByRegion,
  facebookScript: 'all.js',
  mobileOneTapComponent: (pageComponent) => `Mobile.GoogleOneTap.${pageComponent}`,
  marksNewUsers: true,
};

const air: LoginProfile = {
  ...main,
  sessionDays: 2,
  isCurrent: false,
  reportsExpiry: false,
  checkAccount: checkAccountAfterNewsletter,
  newsletterConsent: consentByFlag,
};

export const loginProfiles = {
  main,
  air,
  widget: { ...main, reportsExpiry: false, facebookScript: 'sdk.js' },
  mytrips: {
    ...air,
    settings: privateSettings,
    followsFeatures: false,
    checkAccount: checkAccountPlainly,
    mobileOneTapComponent: () => 'mobileweb-google-onetap',
    marksNewUsers: false,
  },
} satisfies Record<string, LoginProfile>;
