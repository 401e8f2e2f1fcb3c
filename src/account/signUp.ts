/** Registers accounts with the maker's cloud. */
import { brand } from '../brand/brand';
import { fetchFromWeb } from '../data';
import { DEVICE_TYPE } from '../platform/device';
import { isObject } from '../values/parse';

export interface Place {
  address: string;
  suburb: string;
  state: string;
  country: string;
}

export interface HomeUser extends Place {
  email: string;
  password: string;
  firstName: string;
  lastName: string;
}

export interface Installer extends HomeUser {
  installerCode: string;
  company: string;
  phone: string;
  supportEmail: string;
  supportPhone: string;
  purchasedFrom: string;
}

const placeOf = ({ address, suburb, state, country }: Place) => ({
  Address: address,
  Suburb: suburb,
  State: state,
  Country: country,
});

/** The cloud's answer; undefined when it has none. */
async function post(address: string, body: object): Promise<{ success: boolean; reason: string } | undefined> {
  try {
    const request = {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    };
    const response = await fetchFromWeb(address, request);
    const reply: unknown = await response.json();
    return isObject(reply) ? { success: reply.Success === true, reason: String(reply.Message ?? '') } : undefined;
  } catch {
    return undefined;
  }
}

export const signUpUser = (user: HomeUser) =>
  post(brand.userRegAPIURL, {
    Email: user.email,
    DeviceType: DEVICE_TYPE,
    FirstName: user.firstName,
    LastName: user.lastName,
    Password: user.password,
    ...placeOf(user),
    Brand: brand.brandName.toLowerCase(),
    Devices: [],
  });

export const signUpInstaller = (installer: Installer) =>
  post(brand.installerRegAPIURL, {
    Title: 'Any',
    Email: installer.email,
    FirstName: installer.firstName,
    LastName: installer.lastName,
    Password: installer.password,
    InstallerCode: installer.installerCode.trim(),
    Company: installer.company,
    Phone: installer.phone,
    SupportEmail: installer.supportEmail,
    SupportPhone: installer.supportPhone,
    PurchasedFrom: installer.purchasedFrom,
    ...placeOf(installer),
  });
