import { notificationApi } from '../../api/notificationApi';
import { createStore, putInto, resetStore, type Set } from '../../store/createStore';
import { latestRequest } from '../../store/latestRequest';
import { ofMember } from '../../store/ofMember';

const initialState = {
  loading: false,
  error: false,
  /** Several communities; 0 when the place has a name. */
  totalCommunity: 0,
  communityName: '',
  /** Of a reported member. */
  reportedName: '',
  ioReportType: '',
};
type State = typeof initialState;

const text = (value: unknown) => (typeof value === 'string' ? value : '');

const reportDetailActions = (set: Set<State>) => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    getReportDetail: (notificationId: string) => {
      put({ ...initialState, loading: true }, 'getReportDetail');
      return requests.send({
        ask: async () => notificationApi.getNotificationById(notificationId),
        take: ({ data }) => {
          const { io = [], po = [] } = data?.latestActivity ?? {};
          const [place] = po;
          const name = place?.type === 'channel' ? place.data?.channelName : place?.data?.name;
          put(
            {
              loading: false,
              error: !place,
              totalCommunity: po.length > 1 ? po.length : 0,
              communityName: po.length > 1 ? '' : text(name),
              reportedName: text(io[0]?.data?.fullname),
              ioReportType: io[0]?.type ?? '',
            },
            'getReportDetailSuccess',
          );
        },
        fail: () => put({ loading: false, error: true }, 'getReportDetailError'),
      });
    },
  };
};

interface ReportDetail extends State {
  actions: ReturnType<typeof reportDetailActions>;
  reset: () => void;
}

const getNotiReportDetail = (set: Set<ReportDetail>): ReportDetail => ({
  ...initialState,
  actions: reportDetailActions(set as Set<State>),
  reset: () => resetStore(initialState, set),
});

/** What became of something that the member has reported. */
export const useNotiReportDetail = ofMember('getNotiReportDetail', createStore(getNotiReportDetail));
