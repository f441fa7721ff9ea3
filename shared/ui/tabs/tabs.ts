/*
 * Holds the data of the main tabs for both editions, and of the tabs for attaching files. TAB_DATA
 * describes the main tabs, and APP_TABS picks and orders them by name, so a name listed there must
 * also be a key of the same edition in TAB_DATA. Main tabs have drawn components as their signs,
 * attachment tabs have glyph names.
 */
import type { ComponentType } from 'react';
import type { GlyphName } from '@/shared/domain/menus';
import type { TextKey } from '@/shared/i18n/texts/en';
import {
  BellFill,
  BellOutline,
  Discover,
  Home,
  HomeFill,
  HomeOutline,
  Menu,
  MoreFill,
  Notification,
  type TabIconProps,
  TutorialFill,
  TutorialOutline,
} from './tabIcons';

export interface TabItem {
  name: string;
  label: TextKey;
  /** The signs of the tab while it is selected, and while it isn't. */
  ComponentFill?: ComponentType<TabIconProps>;
  ComponentOutline?: ComponentType<TabIconProps>;
  /** The names of signs in the icon font, in place of `ComponentFill` and `ComponentOutline`. */
  icon?: GlyphName;
  iconOutline?: GlyphName;
}

/**
 * Without a fourth argument the tab keeps one sign in both states, as the mainland MoreTab does
 * with MoreFill.
 */
const tab = (name: string, label: TextKey, ComponentFill: ComponentType<TabIconProps>, ComponentOutline = ComponentFill) => ({
  name,
  label,
  ComponentFill,
  ComponentOutline,
});

/**
 * Each key repeats the `name` of its tab, so the two must be changed together.
 */
export const TAB_DATA = {
  global: {
    HomeTab: tab('HomeTab', 'home', Home),
    Tourism: tab('Tourism', 'tourism', Discover),
    NotificationTab: tab('NotificationTab', 'notification', Notification),
    MoreTab: tab('MoreTab', 'menu', Menu),
  },
  mainland: {
    HomeTab: tab('HomeTab', 'home', HomeFill, HomeOutline),
    ProfileTab: tab('ProfileTab', 'Profile', HomeFill, HomeOutline),
    Tutorial: tab('Tutorial', 'tutorial', TutorialFill, TutorialOutline),
    NotificationTab: tab('NotificationTab', 'notification', BellFill, BellOutline),
    MoreTab: tab('MoreTab', 'menu', MoreFill),
  },
} satisfies Record<'global' | 'mainland', Record<string, TabItem>>;

/** The main tabs of each edition, in their order. */
export const APP_TABS = {
  global: ['HomeTab', 'Tourism', 'NotificationTab', 'MoreTab'],
  mainland: ['HomeTab', 'Tutorial', 'MoreTab'],
};

/**
 * `satisfies` checks the entries but keeps GALLERY and FILES as the known keys, so a misspelt key
 * doesn't compile.
 */
export const ATTACHMENT_TAB = {
  GALLERY: { name: 'GALLERY', label: 'Gallery', icon: 'images', iconOutline: 'images-outline' },
  FILES: { name: 'FILES', label: 'files', icon: 'document-attach', iconOutline: 'document-attach-outline' },
} satisfies Record<string, TabItem>;
