import { logFailure } from '../../../../../common/safeLog';
import { askToNotify, mayNotify } from '../../../../../platform/notifications';

export async function checkNotificationPermission(callback: (isGranted: boolean) => void): Promise<void> {
  let isGranted = false;
  try {
    isGranted = await mayNotify();
  } catch (error) {
    logFailure('The phone did not tell whether the app may notify', error);
  }
  callback(isGranted);
}

export async function requestNotificationPermissionAndroid(
  callback: (isGranted: boolean) => void,
): Promise<void> {
  const texts = globalThis.iLn.PaymentResources;
  const appName = globalThis.torvikSetting.ApplicationSettings.AppName ?? '';
  let isGranted = false;
  try {
    isGranted = await askToNotify({
      title: texts.MayNotify.replace('#AppName#', () => appName),
      message: texts.WhatNotificationsDo,
      buttonNegative: texts.DontAllow,
      buttonPositive: texts.Allow,
    });
  } catch (error) {
    logFailure('The phone did not ask for notifications', error);
  }
  callback(isGranted);
}
