import achievement from './en/achievement.json';
import article from './en/article.json';
import auth from './en/auth.json';
import badge from './en/badge.json';
import blockUser from './en/block_user.json';
import chain from './en/chain.json';
import comment from './en/comment.json';
import common from './en/common.json';
import communities from './en/communities.json';
import contentReportReasons from './en/content_report_reasons.json';
import deleteAccount from './en/delete_account.json';
import discardAlert from './en/discard_alert.json';
import discover from './en/discover.json';
import donation from './en/donation.json';
import editPhoto from './en/edit_photo.json';
import ekyc from './en/ekyc.json';
import emojiCategories from './en/emoji_categories.json';
import error from './en/error.json';
import fileType from './en/file_type.json';
import groups from './en/groups.json';
import home from './en/home.json';
import input from './en/input.json';
import internetConnection from './en/internet_connection.json';
import languages from './en/languages.json';
import menu from './en/menu.json';
import newFeature from './en/new_feature.json';
import notice from './en/notice.json';
import notification from './en/notification.json';
import onboarding from './en/onboarding.json';
import pin from './en/pin.json';
import platformTeam from './en/platform_team.json';
import post from './en/post.json';
import previewJoinableGroup from './en/previewJoinableGroup.json';
import profile from './en/profile.json';
import quiz from './en/quiz.json';
import reaction from './en/reaction.json';
import report from './en/report.json';
import rightCol from './en/right_col.json';
import search from './en/search.json';
import seo from './en/seo.json';
import series from './en/series.json';
import settings from './en/settings.json';
import sticker from './en/sticker.json';
import tabs from './en/tabs.json';
import tags from './en/tags.json';
import toast from './en/toast.json';
import updateRequired from './en/update_required.json';
import upload from './en/upload.json';
import user from './en/user.json';
import web from './en/web.json';
import yourContent from './en/your_content.json';

/** All English texts, by namespace. */
export const localeEn = {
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
