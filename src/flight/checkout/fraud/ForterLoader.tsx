import { useEffect } from 'react';
import { logFailure } from '../../../common/safeLog';
import { selectFraudData } from '../../store/fraud';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getFraudSecuritySessionData, updateForterToken } from './forterData';
import { fraudCheckPage } from './fraudPages';
import { HiddenPage } from './HiddenPage';

/** Runs the fraud checks in a hidden page and keeps the device ids that they report, for the next booking. */
export function ForterLoader() {
  const dispatch = useAppDispatch();
  const data = useAppSelector(selectFraudData);
  useEffect(() => {
    dispatch(getFraudSecuritySessionData()).catch((error) =>
      logFailure('The data of the fraud check was not loaded', error),
    );
  }, [dispatch]);
  if (!data) return null;
  return (
    <HiddenPage
      makePage={() => fraudCheckPage(data)}
      reports={{
        accertify: (id) => {
          globalThis.ACCERTIFY_TID = id;
        },
        forterToken: (token) => dispatch(updateForterToken(token)),
      }}
    />
  );
}
