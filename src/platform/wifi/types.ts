/** The strength runs from 0 to 100. Android keeps both names back without the position's permission. */
export type AccessPoint = { ssid?: string; bssid?: string; strength?: number };

/** The access point that the phone is connected to; nothing off Wi-Fi, or when it cannot be read. */
export type ReadWifi = () => Promise<AccessPoint | undefined>;
