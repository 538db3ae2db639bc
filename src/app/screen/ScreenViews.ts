import type { BaseView } from './BaseView';
import type { ScreenId } from './ScreenId';

/**
 * The view of each screen. Whoever registers one adds it here by declaration merging, so that who opens, closes or looks
 * for a screen has to name the arguments that it takes:
 *
 *     declare module '#app/screen/ScreenViews' {
 *       interface Screens {
 *         [ScreenId.ImageDetail]: ImageDetailView;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled beside the registrations
export interface Screens {}

export type ViewOf<Id extends ScreenId> = Id extends keyof Screens ? Screens[Id] : BaseView;

/** What can stand in for a screen: it is opened with the same arguments. */
export type StandIn<Id extends ScreenId> = BaseView & { open(...args: OpenArguments<Id>): void };

/** What a screen is given when it opens; nothing, unless it says so itself. */
export type OpenArguments<Id extends ScreenId> = Arguments<Parameters<ViewOf<Id>['open']>>;
export type CloseArguments<Id extends ScreenId> = Arguments<Parameters<ViewOf<Id>['close']>>;

type Arguments<Given extends unknown[]> = unknown[] extends Given ? [] : Given;
