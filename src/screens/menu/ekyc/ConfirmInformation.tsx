import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { EKYC_ID_TYPE } from '../../../config/sharedConstants/user';
import type { TextKey } from '../../../locales/i18n';
import { EkycPage } from './EkycPage';
import type { EkycVerificationInfo } from './profileVerificationStore';

type Field = keyof EkycVerificationInfo;
/** A value, and how much of its row it takes. */
type Item = [title: TextKey, field: Field, share?: number];

const idRows: Record<'card' | 'passport', Item[][]> = {
  card: [
    [['ekyc:id_information:full_name', 'fullname']],
    [
      ['ekyc:id_information:id_type', 'idType', 1.5],
      ['ekyc:id_information:id_number', 'id'],
    ],
    [
      ['ekyc:id_information:issued_by', 'issuedBy', 1.5],
      ['ekyc:id_information:date_of_issue', 'issueDate'],
    ],
  ],
  passport: [
    [['ekyc:id_information:full_name', 'fullname']],
    [
      ['ekyc:id_information:id_type', 'idType'],
      ['ekyc:id_information:id_number', 'id'],
      ['ekyc:id_information:date_of_issue', 'issueDate'],
    ],
    [
      ['ekyc:id_information:date_of_expiry', 'expiry'],
      ['ekyc:id_information:issued_by', 'issuedBy', 2],
    ],
  ],
};

const personalRows: Record<'card' | 'passport', Item[][]> = {
  card: [
    [
      ['ekyc:personal_information:date_of_birth', 'birthday'],
      ['ekyc:personal_information:sex', 'sex'],
    ],
    [
      ['ekyc:personal_information:city', 'city'],
      ['ekyc:personal_information:district', 'district'],
      ['ekyc:personal_information:ward', 'ward'],
    ],
    [['ekyc:personal_information:place_of_residence', 'address']],
  ],
  passport: [
    [
      ['ekyc:personal_information:date_of_birth', 'birthday'],
      ['ekyc:personal_information:place_of_birth', 'birthplace'],
    ],
    [
      ['ekyc:personal_information:sex', 'sex'],
      ['ekyc:personal_information:nationality', 'nationality'],
    ],
    [['ekyc:personal_information:id_card_number', 'passportIdNo']],
  ],
};

const Card = ({ title, children }: { title: TextKey; children: ReactNode }) => (
  <View style={tw('rounded-base border border-colorBorder p-large gap-base')}>
    <TextComponentV45.H5SemiBold role="heading" useI18n>
      {title}
    </TextComponentV45.H5SemiBold>
    {children}
  </View>
);

interface RowsProps {
  rows: typeof idRows;
  info: EkycVerificationInfo;
}

/** The document says itself which kind it is. */
const Rows = ({ rows, info }: RowsProps) =>
  rows[info.idType === EKYC_ID_TYPE.PASSPORT ? 'passport' : 'card'].map((row) => (
    <View key={row[0]![1]} style={tw('flex-row gap-base')}>
      {row.map(([title, field, share = 1]) => (
        <View key={field} style={{ flex: share }}>
          <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
            {title}
          </TextComponentV45.BodySRegular>
          <TextComponentV45.BodyMMedium>{info[field] ?? ''}</TextComponentV45.BodyMMedium>
        </View>
      ))}
    </View>
  ));

interface ConfirmInformationProps {
  verificationInfo?: EkycVerificationInfo;
  loading: boolean;
  onPress: () => void;
}

/** What was read from the document. It can't be changed here. */
export const ConfirmInformation = ({
  verificationInfo: info = {},
  loading,
  onPress,
}: ConfirmInformationProps) => (
  <EkycPage
    title="ekyc:confirm_information_title"
    description="ekyc:confirm_information_description"
    footer={
      <ButtonComponentV45 size="large" useI18n testID="ekyc.confirm" loading={loading} onPress={onPress}>
        common:btn_continue
      </ButtonComponentV45>
    }
  >
    <Card title="ekyc:id_information:title">
      <Rows rows={idRows} info={info} />
    </Card>
    <Card title="ekyc:personal_information:title">
      <Rows rows={personalRows} info={info} />
    </Card>
  </EkycPage>
);
