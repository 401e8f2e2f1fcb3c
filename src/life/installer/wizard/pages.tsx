/** The page behind each step of the wizard. */
import type { ComponentType } from 'react';

import { QRPage, QuickPage } from './firstPages';
import { LastWordPage } from './LastWordPage';
import { LoginPage } from './LoginPage';
import { CommitPage, DonePage, PairPage, SummaryPage } from './lastPages';
import { UnitPage, ZonePage } from './memberPages';
import type { PageProps, ReadyProps } from './props';
import { BrandPage, ClimatePage, StartPage, UnitsPage } from './systemPages';

/** Nothing of the system needs to be known for them. */
export const firstPages: Readonly<Record<string, ComponentType<PageProps>>> = {
  Login: LoginPage,
  Quick: QuickPage,
};

export const readyPages: Readonly<Record<string, ComponentType<ReadyProps>>> = {
  QRCamera: QRPage,
  Start: StartPage,
  Brand: BrandPage,
  VRF: UnitsPage,
  Climate: ClimatePage,
  Zone: ZonePage,
  FCU: UnitPage,
  Checkpoint: SummaryPage,
  Commit: CommitPage,
  Congrat: DonePage,
  PairTempSensBatch: PairPage,
  Felicite: LastWordPage,
};
