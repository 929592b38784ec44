import type { Backend } from '../backend/server.ts';
import { phoneJourney } from './journey.ts';

const memberNamed = ({ state }: Backend, username: string) =>
  [...state.members.values()].find((member) => member.username === username)!;

phoneJourney(
  'Change the own profile',
  async ({ backend, see, press, type, back, system }) => {
    const ann = memberNamed(backend, 'ann.whitfield');
    await press('tab_menus');
    await press('menu.own_profile');
    await see('user_header');
    await press('user_tab.user-about');
    await press('Edit: Contact');
    await type('edit_contact.phone', '912345678');
    await press('edit_contact.save');
    await see('This number is already used');
    await type('edit_contact.phone', '912345679');
    await press('edit_contact.save');
    await see('(+84) 912345679');
    await press('Edit: Basic Info');
    await press('edit_basic_info.relationship');
    await press('Engaged');
    await press('edit_basic_info.save');
    await see('Engaged');
    if (system === 'android') await back();
    else await press('header.back');
    await see('user_header');
    if (ann.phone !== '912345679') throw new Error('The number has not arrived.');
  },
  {
    arrange: (backend) => {
      Object.assign(memberNamed(backend, 'nguyen.thi.lan'), { phone: '912345678', countryCode: '+84' });
      Object.assign(memberNamed(backend, 'ann.whitfield'), {
        phone: undefined,
        countryCode: undefined,
        relationshipStatus: 'SINGLE',
      });
    },
  },
);
