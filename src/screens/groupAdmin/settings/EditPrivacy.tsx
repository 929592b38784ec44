import { useEffect, useState } from 'react';

import type { PrivacyImpactRecord } from '../../../api/groupTypes';
import { PrivacyOptions } from '../../../components/group/SelectPrivacy';
import type { GroupPrivacyType } from '../../../config/groupPrivacy';
import { currentModal } from '../../../store/currentModal';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import type { Place } from '../../../store/groups/reloadPlace';
import { showAlert, useModalStore } from '../../../store/modalStore';
import { usePlace } from '../../community/place';
import { usePrivacyChoice } from '../usePrivacyChoice';
import { ChangePrivacy } from './ChangePrivacy';
import { EditSheet } from './EditSheet';
import { impactOf, TypePrivacyImpact } from './privacyImpact';

/** Asks before a change that turns the invite link off, or does more beside itself. */
function confirm(impact: TypePrivacyImpact, record: PrivacyImpactRecord, save: () => Promise<boolean>) {
  const { showModal, hideModal } = useModalStore.getState().actions;
  if (impact !== TypePrivacyImpact.INVITE_LINK) {
    const sheet = <ChangePrivacy impact={impact} record={record} onChange={() => void save()} />;
    showModal({ isOpen: true, ContentComponent: sheet });
    return;
  }
  hideModal();
  showAlert({
    useV45: true,
    title: 'groups:text_the_invite_link_will_be_turned_off',
    content: 'groups:text_the_invite_link_will_be_turned_off_description',
    confirmLabel: 'common:btn_confirm',
    cancelBtn: true,
    cancelLabel: 'common:btn_cancel',
    onConfirm: () => void save(),
  });
}

/** Changes who may find a community or group, and who may look inside. */
export function EditPrivacy({ place }: { place: Place }) {
  const { groupId } = place;
  const oldPrivacy = usePlace(place)?.privacy;
  const [chosen, setChosen] = useState<GroupPrivacyType>();
  const { hasFailed, ...choice } = usePrivacyChoice(groupId);
  const { editGroupDetail, getPreviewPrivacy, previewPrivacyBeforeSave } =
    useGeneralInformation.getState().actions;
  useEffect(() => void getPreviewPrivacy(groupId), [groupId]);

  const save = async () => {
    if (!chosen) return false;
    const close = currentModal();
    const change = () => editGroupDetail(place, { privacy: chosen, oldPrivacy });
    const record = await previewPrivacyBeforeSave(groupId, chosen);
    if (!record) return true; // the toast says why
    const impact = impactOf(chosen, record);
    if (!impact) {
      await change();
      return true;
    }
    if (close()) confirm(impact, record, change);
    return false;
  };
  return (
    <EditSheet
      title="settings:title_edit_privacy"
      canSave={chosen !== undefined && chosen !== oldPrivacy}
      onSave={save}
    >
      <PrivacyOptions
        {...choice}
        onRetry={hasFailed ? () => void getPreviewPrivacy(groupId) : undefined}
        selected={chosen ?? oldPrivacy}
        onSelect={setChosen}
      />
    </EditSheet>
  );
}
