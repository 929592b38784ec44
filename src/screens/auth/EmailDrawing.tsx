import confirmed from '../../../assets/images/auth/email_confirmed.png';
import sent from '../../../assets/images/auth/email_sent.png';
import expired from '../../../assets/images/auth/link_expired.png';
import { Image } from '../../baseComponents/Image/Image';

const drawings = { sent, confirmed, expired };

/** How it stands with the e-mail that confirms an address. */
export const EmailDrawing = ({ state }: { state: keyof typeof drawings }) => (
  <Image source={drawings[state]} className="self-center" style={{ width: 200, height: 200 }} />
);
