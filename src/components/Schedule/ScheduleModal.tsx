import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { DateInput } from '../../baseComponents/Input/DateInput/DateInput';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { useModalStore } from '../../store/modalStore';
import { getEarliestSlot } from './getEarliestSlot';

/** Milliseconds for which a success is shown. */
const successTime = 3000;

export interface ScheduleState {
  /** ISO; empty without one. */
  scheduledAt: string;
  isSubmiting: boolean;
  isSubmitingSuccess: boolean;
  errorSubmiting: string;
}

interface ScheduleModalProps {
  contentId: string;
  title: string;
  /** A hook: what is chosen, and what has come of it. */
  useSchedule: () => ScheduleState;
  setScheduledAt: (time: string) => void;
  handleSchedule: () => void;
  /** As the sheet closes: the next attempt begins anew. */
  resetSchedule: () => void;
  /** Once the success has been seen, or the sheet is closed before. */
  doAfterScheduleSuccess: () => void;
}

const close = () => useModalStore.getState().actions.hideModal();

function Outcome({ error }: { error: string }) {
  const t = useT();
  const color = error ? colorPalette.red[40] : colorPalette.green[40];
  return (
    <View role={error ? 'alert' : 'status'} style={tw('items-center gap-large p-big')}>
      <Icon icon={error ? 'CircleExclamation' : 'CircleCheck'} size={38} tintColor={color} />
      <TextComponentV45 variant="bodyMRegular" className="text-center">
        {error || t('article:successful_schedule')}
      </TextComponentV45>
    </View>
  );
}

/** Lets an author choose the half hour at which a content is published. */
export function ScheduleModal(props: ScheduleModalProps) {
  const { contentId, title, useSchedule, setScheduledAt, handleSchedule } = props;
  const t = useT();
  const { scheduledAt, isSubmiting, isSubmitingSuccess, errorSubmiting } = useSchedule();
  const current = usePostsStore(postsSelector.getPost(contentId))?.scheduledAt;
  const [hasDate, setHasDate] = useState(scheduledAt !== '');
  const [hasTime, setHasTime] = useState(scheduledAt !== '');
  const earliest = getEarliestSlot();
  const value = dayjs(scheduledAt || earliest);

  const raise = useEffectEvent(() => {
    if (scheduledAt && value.isBefore(earliest)) setScheduledAt(earliest.toISOString());
  });
  useEffect(() => raise(), [scheduledAt]);
  const finish = useEffectEvent(props.doAfterScheduleSuccess);
  useEffect(() => {
    if (!isSubmitingSuccess) return undefined;
    const timer = setTimeout(close, successTime);
    return () => {
      clearTimeout(timer);
      finish();
    };
  }, [isSubmitingSuccess]);
  const reset = useEffectEvent(props.resetSchedule);
  useEffect(() => () => reset(), []);

  if (isSubmitingSuccess || errorSubmiting) return <Outcome error={errorSubmiting} />;

  const confirmDate = (picked: Date) => {
    const day = dayjs(picked);
    setHasDate(true);
    setScheduledAt(value.year(day.year()).month(day.month()).date(day.date()).toISOString());
  };
  const confirmTime = (picked: Date) => {
    const time = dayjs(picked);
    const next = value.hour(time.hour()).minute(time.minute()).second(0).millisecond(0);
    setHasTime(true);
    // Android's picker knows no lowest time.
    const isTooEarly = Platform.OS === 'android' && next.isBefore(earliest);
    setScheduledAt((isTooEarly ? value : next).toISOString());
  };
  const field = {
    value: value.toDate(),
    minDate: earliest,
    minuteInterval: 30,
    style: tw('flex-1'),
  } as const;
  return (
    <View testID="schedule_modal">
      <View
        style={tw(
          'flex-row items-center justify-between border-b border-colorBorderDivider px-large pb-small',
        )}
      >
        <TextComponentV45 role="heading" variant="h5SemiBold">
          {title}
        </TextComponentV45>
        <IconButtonComponent.Quaternary icon="Xmark" aria-label={t('common:btn_close')} onPress={close} />
      </View>
      <TextComponentV45 variant="bodyMRegular" className="bg-neutral-2 px-large py-small">
        {t('post:text_noted_schedule')}
      </TextComponentV45>
      <View style={tw('flex-row gap-large p-large')}>
        <DateInput
          {...field}
          testID="schedule_modal.date"
          mode="date"
          label={t('common:text_date')}
          keepPlaceholder={!hasDate}
          onConfirm={confirmDate}
        />
        <DateInput
          {...field}
          testID="schedule_modal.time"
          mode="time"
          label={t('common:text_time')}
          keepPlaceholder={!hasTime}
          onConfirm={confirmTime}
        />
      </View>
      <ButtonComponentV45
        testID="schedule_modal.schedule"
        size="large"
        useI18n
        loading={isSubmiting}
        disabled={!hasDate || !hasTime || scheduledAt === (current ?? '')}
        onPress={handleSchedule}
        className="mx-large mb-large"
      >
        article:text_schedule
      </ButtonComponentV45>
    </View>
  );
}
