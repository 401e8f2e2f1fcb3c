/** Panels and pictures of another interface, which shares with this one all that they show and do. */
import { type ComponentType, createContext, createElement, type ReactNode, use } from 'react';

import type { ClimateUnit } from '../../climate/climateUnit';
import type { Zone } from '../../climate/useZone';
import { usePanel } from '../../control/panel';
import type { useLight } from '../../devices/useLight';
import type { IconRecipeBlock } from '../../icons/older';
import type { IconDevice } from '../../icons/older/devices';
import type { Row } from '../../protocol';
import type { Tab } from './SelectTile';

interface Parts {
  /** What can be set, and what is only told. */
  tabs: readonly Tab[];
  /** At the left end of the head row. */
  head?: ReactNode;
  /** How it is, and what could be better. */
  note?: ReactNode;
}

export interface UnitPanelProps extends Parts {
  unit: ClimateUnit;
  /** What the unit says of itself while it is off. */
  offTitle?: string;
  /** Time left until the sleep timer ends. */
  countdown?: string;
  hasPin?: boolean;
  /** Makes an action tell why, where it's refused. */
  guard: (action: () => void) => () => void;
  /** `ActionButton`s. */
  actions: ReactNode;
}

export interface ZonePanelProps extends Parts {
  unit: Zone;
}

export interface LightPanelProps {
  light: ReturnType<typeof useLight>;
  tabs: Readonly<Record<'bright' | 'whites' | 'colour' | 'effects', Tab>>;
}

interface OwnPanels {
  unit?: ComponentType<UnitPanelProps>;
  zone?: ComponentType<ZonePanelProps>;
  light?: ComponentType<LightPanelProps>;
}

export interface RecipesHeadProps {
  /** There is none yet. */
  isEmpty: boolean;
  /** Something of the account's can be part of one. */
  hasFeature: boolean;
}

/** Pictures of the older interface: only who chose that fetches them. */
interface OwnPictures {
  /** Stands over the list of recipes, also in place of an empty one. */
  recipesHead?: ComponentType<RecipesHeadProps>;
  device?: typeof IconDevice;
  recipeBlock?: typeof IconRecipeBlock;
}

export interface HubGateProps {
  /** What is set up there. */
  row: Row;
  /** Stands below for those who share the hub, while the rest is closed to them. */
  forGuests?: ReactNode;
  children: ReactNode;
}

export interface HubGuardProps {
  row: Row;
  /** Whoever shares the hub may do it, too. */
  isForGuests?: boolean;
  children: (guard: (run: () => void) => () => void, isBusy: boolean) => ReactNode;
}

interface OwnGate {
  hubGate?: ComponentType<HubGateProps>;
  hubGuard?: ComponentType<HubGuardProps>;
}

const Context = createContext<OwnPanels & OwnPictures & OwnGate>({});
/** Around the pages of that interface. */
export const OwnPanelsContext = Context.Provider;

/** Undefined where the usual panel shows it. That also edits the members of scenes, in either interface. */
export function useOwnPanel<Name extends keyof OwnPanels>(name: Name): OwnPanels[Name] {
  const own = use(Context);
  return usePanel().inScene ? undefined : own[name];
}

/** Around an installer's work: that interface keeps it behind the hub's password. Here lines that are theirs say so themselves. */
export function HubGate(props: HubGateProps): ReactNode {
  const { hubGate } = use(Context);
  return hubGate ? createElement(hubGate, props) : props.children;
}

/** Stands around a button whose one press needs the hub's password. */
export function HubGuard(props: HubGuardProps): ReactNode {
  const { hubGuard } = use(Context);
  return hubGuard ? createElement(hubGuard, props) : props.children((run) => run, false);
}

/** Undefined where the usual picture shows it. */
export const useOwnPicture = <Name extends keyof OwnPictures>(name: Name): OwnPictures[Name] => use(Context)[name];
