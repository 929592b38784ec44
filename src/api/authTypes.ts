/** What a sign-in brings, whichever way it went. */
export interface AuthTokenRecord {
  accessToken: string;
  idToken: string;
  refreshToken: string;
  username: string;
  /** Seconds since 1970. */
  idTokenExpiredAt: number;
}

interface DeviceInfo {
  deviceId: string;
  deviceName: string;
  platform: string;
  application: string;
}

export interface Referral {
  code: string;
  type?: string;
}

export interface SignInBody {
  email: string;
  password: string;
  device: DeviceInfo;
  referral?: Referral;
}

export interface SignUpBody extends SignInBody {
  username: string;
  fullname: string;
}
