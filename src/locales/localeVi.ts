import achievement from './vi/achievement.json';
import article from './vi/article.json';
import auth from './vi/auth.json';
import badge from './vi/badge.json';
import blockUser from './vi/block_user.json';
import chain from './vi/chain.json';
import comment from './vi/comment.json';
import common from './vi/common.json';
import communities from './vi/communities.json';
import contentReportReasons from './vi/content_report_reasons.json';
import deleteAccount from './vi/delete_account.json';
import discardAlert from './vi/discard_alert.json';
import discover from './vi/discover.json';
import donation from './vi/donation.json';
import editPhoto from './vi/edit_photo.json';
import ekyc from './vi/ekyc.json';
import emojiCategories from './vi/emoji_categories.json';
import error from './vi/error.json';
import fileType from './vi/file_type.json';
import groups from './vi/groups.json';
import home from './vi/home.json';
import input from './vi/input.json';
import internetConnection from './vi/internet_connection.json';
import languages from './vi/languages.json';
import menu from './vi/menu.json';
import newFeature from './vi/new_feature.json';
import notice from './vi/notice.json';
import notification from './vi/notification.json';
import onboarding from './vi/onboarding.json';
import pin from './vi/pin.json';
import platformTeam from './vi/platform_team.json';
import post from './vi/post.json';
import previewJoinableGroup from './vi/previewJoinableGroup.json';
import profile from './vi/profile.json';
import quiz from './vi/quiz.json';
import reaction from './vi/reaction.json';
import report from './vi/report.json';
import rightCol from './vi/right_col.json';
import search from './vi/search.json';
import seo from './vi/seo.json';
import series from './vi/series.json';
import settings from './vi/settings.json';
import sticker from './vi/sticker.json';
import tabs from './vi/tabs.json';
import tags from './vi/tags.json';
import toast from './vi/toast.json';
import updateRequired from './vi/update_required.json';
import upload from './vi/upload.json';
import user from './vi/user.json';
import web from './vi/web.json';
import yourContent from './vi/your_content.json';

/** All Vietnamese texts, by namespace. */
export const localeVi = {
  achievement,
  article,
  auth,
  badge,
  block_user: blockUser,
  chain,
  comment,
  common,
  communities,
  content_report_reasons: contentReportReasons,
  discard_alert: discardAlert,
  discover,
  donation,
  edit_photo: editPhoto,
  ekyc,
  emoji_categories: emojiCategories,
  error,
  file_type: fileType,
  groups,
  home,
  input,
  internet_connection: internetConnection,
  languages,
  menu,
  new_feature: newFeature,
  notice,
  notification: { ...notification, ...platformTeam },
  onboarding,
  pin,
  post,
  previewJoinableGroup,
  profile,
  quiz,
  reaction,
  report,
  right_col: rightCol,
  search,
  seo,
  series,
  settings: { ...settings, delete_account: deleteAccount },
  sticker,
  tabs,
  tags,
  toast,
  update_required: updateRequired,
  upload,
  user,
  web,
  your_content: yourContent,
};
