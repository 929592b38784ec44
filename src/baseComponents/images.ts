import img_activate_wallet_fail from '../../assets/images/activate-wallet-fail.png';
import img_activate_wallet_success from '../../assets/images/activate-wallet-success.png';
import img_cover_default from '../../assets/images/cover_default.png';
import graphic_empty from '../../assets/images/graphic_empty.png';
import img_group_avatar_default from '../../assets/images/group_avatar_default.png';
import img_groups from '../../assets/images/groups.png';
import ic_star_white from '../../assets/images/ic_star_white.png';
import img_achivement_1 from '../../assets/images/img_achivement_1.png';
import img_achivement_1_header from '../../assets/images/img_achivement_1_header.png';
import img_achivement_2 from '../../assets/images/img_achivement_2.png';
import img_achivement_2_header from '../../assets/images/img_achivement_2_header.png';
import img_achivement_3 from '../../assets/images/img_achivement_3.png';
import img_achivement_3_header from '../../assets/images/img_achivement_3_header.png';
import img_achivement_4 from '../../assets/images/img_achivement_4.png';
import img_achivement_4_header from '../../assets/images/img_achivement_4_header.png';
import img_achivement_5 from '../../assets/images/img_achivement_5.png';
import img_achivement_5_header from '../../assets/images/img_achivement_5_header.png';
import img_achivement_6 from '../../assets/images/img_achivement_6.png';
import img_achivement_6_header from '../../assets/images/img_achivement_6_header.png';
import img_achivement_locked from '../../assets/images/img_achivement_locked.png';
import img_active_wallet_slide_1 from '../../assets/images/img_active_wallet_slide_1.png';
import img_active_wallet_slide_2 from '../../assets/images/img_active_wallet_slide_2.png';
import img_active_wallet_slide_3 from '../../assets/images/img_active_wallet_slide_3.png';
import img_arrow_down_left from '../../assets/images/img_arrow_down_left.png';
import img_arrow_down_right from '../../assets/images/img_arrow_down_right.png';
import img_banner_discover_communities from '../../assets/images/img_banner_discover_communities.webp';
import img_banner_swap_token from '../../assets/images/img_banner_swap_token.png';
import img_banner_swap_token_vi from '../../assets/images/img_banner_swap_token_vi.png';
import img_bg_get_tqav from '../../assets/images/img_bg_get_tqav.png';
import img_bg_get_tqav_vi from '../../assets/images/img_bg_get_tqav_vi.png';
import img_box_empty from '../../assets/images/img_box_empty.png';
import img_bsc_wallet from '../../assets/images/img_bsc_wallet.png';
import img_chain_recovery_key from '../../assets/images/img_chain_recovery_key.png';
import img_congrats from '../../assets/images/img_congrats.png';
import img_create_profile_step_1 from '../../assets/images/img_create_profile_step_1.png';
import img_delete from '../../assets/images/img_delete.png';
import img_donate_success from '../../assets/images/img_donate_success.png';
import img_dot_primary from '../../assets/images/img_dot_primary.png';
import img_earning_journey from '../../assets/images/img_earning_journey.png';
import img_email_warning from '../../assets/images/img_email_warning.png';
import img_empty_box from '../../assets/images/img_empty_box.png';
import img_empty_data from '../../assets/images/img_empty_data.png';
import img_empty_draft from '../../assets/images/img_empty_draft.png';
import img_empty_group from '../../assets/images/img_empty_group.png';
import img_empty_nft from '../../assets/images/img_empty_nft.png';
import img_empty_search_post from '../../assets/images/img_empty_search_post.png';
import img_error from '../../assets/images/img_error.png';
import img_id_card from '../../assets/images/img_id_card.png';
import img_link_invalid from '../../assets/images/img_link_invalid.png';
import img_medal from '../../assets/images/img_medal.png';
import img_medal_disable from '../../assets/images/img_medal_disable.png';
import img_medal_locked from '../../assets/images/img_medal_locked.png';
import img_metamask from '../../assets/images/img_metamask.png';
import img_nft_empty from '../../assets/images/img_nft_empty.png';
import img_no_data_wallet from '../../assets/images/img_no_data_wallet.png';
import img_empty_result_quiz from '../../assets/images/img_no_result.png';
import img_passport from '../../assets/images/img_passport.png';
import img_qav_token from '../../assets/images/img_qav_token.png';
import img_right_col from '../../assets/images/img_right_col.png';
import img_scan from '../../assets/images/img_scan.png';
import img_scan_frame from '../../assets/images/img_scan_frame.png';
import img_thumbnail_default from '../../assets/images/img_thumbnail_default.png';
import img_thumbnail_take_part_in_a_quiz from '../../assets/images/img_thumbnail_take_part_in_a_quiz.png';
import img_token_swap from '../../assets/images/img_token_swap.png';
import img_total_amount from '../../assets/images/img_total_amount.png';
import img_total_medal from '../../assets/images/img_total_medal.png';
import img_tranfer_nft_fail from '../../assets/images/img_tranfer_nft_fail.png';
import img_tranfer_nft_success from '../../assets/images/img_tranfer_nft_success.png';
import img_upload_qr from '../../assets/images/img_upload_qr_image.png';
import img_user_default_background from '../../assets/images/img_user_default_background.png';
import img_verify_failed from '../../assets/images/img_verify_failed.png';
import img_verify_header from '../../assets/images/img_verify_header.png';
import img_verify_successfully from '../../assets/images/img_verify_successfully.png';
import img_login_with_apple from '../../assets/images/login_with_apple.png';
import img_login_with_facebook from '../../assets/images/login_with_facebook.png';
import img_login_with_google from '../../assets/images/login_with_google.png';
import logo from '../../assets/images/logo.png';
import logo_talvimo from '../../assets/images/logo_talvimo.png';
import logo_talvimo_reverse from '../../assets/images/logo_talvimo_reverse.png';
import no_image_avalable from '../../assets/images/no_image_avalable.png';
import logo_orve from '../../assets/images/orve_logo.png';
import logo_orve_black_white from '../../assets/images/orve_logo_black_white.png';
import logo_orve_simple from '../../assets/images/orve_logo_simple.png';
import polygon_shape from '../../assets/images/polygon_shape.png';
import publish_seo_content from '../../assets/images/publish_seo_content.png';
import qav_logo_circle from '../../assets/images/qav_logo_circle.png';
import search_users from '../../assets/images/search_users.png';
import img_bg_sign_in from '../../assets/images/sign_in_bg.png';
import image_transaction_fail from '../../assets/images/transaction_failed.png';
import image_transaction_success from '../../assets/images/transaction_success.png';
import img_user_avatar_default from '../../assets/images/user_avatar_default.png';
import bg_gradient from '../../assets/images/v4.5/bg_gradient.webp';
import lucky_wheel_banner from '../../assets/images/v4.5/campaign_airdrop_banner.png';
import img_bg from '../../assets/images/v4.5/img_bg.png';
import img_growth_chart from '../../assets/images/v4.5/img_growth_chart.png';
import lucky_wheel from '../../assets/images/v4.5/lucky_wheel.png';

/** The pictures that ship with the app. Other modules and stored settings use the names as they are spelled here. */
export const imageRegistry = {
  logo,
  logo_orve,
  logo_orve_simple,
  logo_orve_black_white,
  img_cover_default,
  img_groups,
  img_user_avatar_default,
  img_group_avatar_default,
  img_delete,
  img_right_col,
  ic_star_white,
  img_empty_draft,
  img_empty_search_post,
  img_empty_box,
  img_banner_discover_communities,
  img_bg_sign_in,
  logo_talvimo,
  logo_talvimo_reverse,
  img_thumbnail_default,
  no_image_avalable,
  img_thumbnail_take_part_in_a_quiz,
  img_error,
  img_congrats,
  img_empty_result_quiz,
  search_users,
  img_email_warning,
  img_empty_data,
  img_activate_wallet_success,
  img_activate_wallet_fail,
  img_no_data_wallet,
  image_transaction_success,
  image_transaction_fail,
  img_tranfer_nft_success,
  img_tranfer_nft_fail,
  img_login_with_google,
  img_login_with_apple,
  img_login_with_facebook,
  img_total_medal,
  img_medal,
  img_medal_disable,
  img_achivement_1,
  img_achivement_1_header,
  img_achivement_2,
  img_achivement_2_header,
  img_achivement_3,
  img_achivement_3_header,
  img_achivement_4,
  img_achivement_4_header,
  img_achivement_5,
  img_achivement_5_header,
  img_achivement_6,
  img_achivement_6_header,
  img_medal_locked,
  img_achivement_locked,
  qav_logo_circle,
  img_bg_get_tqav,
  img_bg_get_tqav_vi,
  img_empty_nft,
  img_active_wallet_slide_1,
  img_active_wallet_slide_2,
  img_active_wallet_slide_3,
  img_banner_swap_token,
  img_banner_swap_token_vi,
  img_token_swap,
  img_scan,
  img_upload_qr,
  img_scan_frame,
  img_arrow_down_right,
  img_arrow_down_left,
  img_bsc_wallet,
  img_nft_empty,
  img_metamask,
  img_empty_group,
  img_box_empty,
  img_create_profile_step_1,
  img_user_default_background,
  img_chain_recovery_key,
  img_qav_token,
  polygon_shape,
  graphic_empty,
  img_link_invalid,
  img_bg,
  img_verify_header,
  img_id_card,
  img_passport,
  img_verify_failed,
  img_verify_successfully,
  img_earning_journey,
  img_donate_success,
  img_growth_chart,
  publish_seo_content,
  img_dot_primary,
  img_total_amount,
  bg_gradient,
  lucky_wheel,
  lucky_wheel_banner,
} as const;

export type ImageName = keyof typeof imageRegistry;
