import { logFailure } from '../../../../../common/safeLog';
import {
  hasNotificationPermission,
  requestNotificationPermission,
} from '../../../../../platform/notifications';

export async function checkNotificationPermission(callback: (isGranted: boolean) => void): Promise<void> {
  let isGranted = false;
  try {
    isGranted = await hasNotificationPermission();
  } catch (error) {
    logFailure('Notification permission could not be determined', error);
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
    isGranted = await requestNotificationPermission({
      title: texts.MayNotify.replace('#AppName#', () => appName),
      message: texts.WhatNotificationsDo,
      buttonNegative: texts.DontAllow,
      buttonPositive: texts.Allow,
    });
  } catch (error) {
    logFailure('Failed to request the notification permission', error);
  }
  callback(isGranted);
}
