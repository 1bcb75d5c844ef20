/*
 * Answers the request for app downloads with a fixed list, the same for every caller; only the
 * address of the Android package comes from the settings.
 */
import { settings } from '../../settings'
import type { Endpoints } from '../endpoint'

export const mobileApp: Endpoints = {
  appDownload: () => ({
    list: [
      { name: 'ios', value: 'iOS下载', url: 'https://store.example.com/app/marlitovex' },
      { name: 'android', value: 'Android下载', url: settings.presentation.androidPackage },
      { name: 'android_google', value: 'Google Play', url: '' },
      { name: 'ios_ent', value: 'iOS企业版', url: 'https://download.example.com/app/enterprise' },
    ],
  }),
}
