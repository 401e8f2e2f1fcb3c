/** What hubs on the local network say of themselves: the answer of `localServices`. */
export interface FoundHub {
  uid: string;
  ip: string;
  /** "HalvioV2" or "Halvio" for an AC controller, "Lumbrel" devices, "Sprell" irrigation, "Voltrin" power monitor, "Split", "HotWater", "VRF". */
  services: readonly string[];
}

/** "HUB_RESPONSE,Mac_a1b2c3d4e,192.168.1.40,HalvioV2,Lumbrel,||", an entry for each hub. */
export function hubsFound(discovery: string): FoundHub[] {
  return discovery.split('||').flatMap((entry) => {
    const [, mac = '', ip = '', ...services] = entry.split(',');
    if (!mac.startsWith('Mac_')) return [];
    return { uid: mac.slice(4), ip, services: services.filter((service) => service !== '' && service !== 'X') };
  });
}

export const isFound = (discovery: string, uid: string): boolean => uid !== '' && discovery.includes(`,Mac_${uid}`);
