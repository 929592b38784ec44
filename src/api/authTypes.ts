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

/** One login of the account. */
export interface LoginLogRecord {
  id: string;
  createdAt: string;
  application?: string;
  platform?: string;
  /** What the client said of itself. */
  name?: string;
  ip?: string;
  location?: string;
}

/** A login that still holds. */
export interface DeviceSessionRecord {
  refreshTokenId: string;
  application?: string;
  location?: string;
  issuedAt?: string;
  updatedAt?: string;
}

/** A device with its logins. The one that asks comes first, and in it the login that asks. */
export interface DeviceRecord {
  id: string;
  deviceId: string;
  platform?: string;
  name?: string;
  sessions?: DeviceSessionRecord[];
}
