import { addEventScopeProp, logGA4EcommerceEvent } from '../logEvent';
import { setEventProps } from './eventProps';
import { catchAndLog, updateGaSession } from './gaSession';

type Login = { type: string; usertype: string; placement: string; page: string };

export function gaLogin(login: Login): void {
  void catchAndLog('gaLogin', () =>
    logGA4EcommerceEvent(login.usertype === 'new' ? 'sign_up' : 'login', {
      login_type: login.type,
      user_type: login.usertype,
      page_component: login.placement,
      page_category: login.page,
    }),
  );
}

export function setUserSessionGA(userType: string): void {
  updateGaSession({ User_Type: userType });
  setEventProps({ user_login: userType, is_login: userType === 'LoggedIn' });
}

export const setUserTierGA = (tier: string): void => addEventScopeProp('user_tier', tier);
