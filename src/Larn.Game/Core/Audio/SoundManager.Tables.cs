/*
 * Names the music and effects that SoundManager can play and ties scenes to their music. PlayBgm
 * and PlaySe turn a member into its cue by ToString, so renaming one here asks for another cue.
 * StopSceneBgm consults SceneBgm to learn whether the current piece may go on into the next scene.
 */
namespace Larn.Game.Core.Audio;

public sealed partial class SoundManager
{
    /// <summary>Each member is the name of its cue.</summary>
    public enum EBgmTable
    {
        /// <summary>
        /// None stays first: the field for the current piece starts out as the zero value, and
        /// PlayBgm starts nothing for it.
        /// </summary>
        None, bgm_menu_title01, bgm_menu_home01, bgm_menu_card01, bgm_menu_gacha01, bgm_menu_adv01, bgm_menu_adv02, bgm_menu_result01,
        bgm_menu_gacha_staging01,
    }

    /// <summary>Each member is the name of its cue.</summary>
    public enum ESeTable
    {
        se_menu_button_ok01, se_menu_button_decide01, se_menu_button_cancel01, se_menu_button_slide01,
        se_menu_popup_normal01, se_menu_popup_special01, se_menu_countup01, se_menu_levelup01, se_menu_login01, se_menu_loginbonus01,
        se_menu_card_sale01, se_menu_card_success01, se_menu_card_success02,
        se_menu_result_display01, se_menu_result_achieve01, se_menu_result_drop01, se_menu_titlecall01,
        se_menu_card_enhance01_1, se_menu_card_enhance01_2, se_menu_card_enhance01_3, se_menu_card_enhance01_4,
        se_menu_card_skilllevelup01, se_menu_card_skilllevelup02,
        se_menu_card_evolve01_1, se_menu_card_evolve01_2, se_menu_card_evolve01_3,
        se_menu_gacha_promotion01, se_menu_gacha_already01, se_menu_gacha_normal01, se_menu_gacha_rare01, se_menu_gacha_s_rare01,
        se_menu_gacha_ss_rare01, se_menu_titlelogo01, se_menu_gacha_change01_1, se_menu_gacha_change01_2, se_menu_gacha_spot01,
        se_menu_gacha_whiteout01, se_menu_gacha_star01, se_menu_card_enhance01_fall01, se_menu_card_evolve01_4,
        se_adv_buzzer01, se_adv_applause01, se_adv_door01, se_adv_steps01, se_adv_cane01,
    }

    /// <summary>
    /// Scenes that share a piece keep it running between them: from Home to Shop the result equals
    /// the current piece, so nothing stops. A scene left to the default yields None, which ends
    /// whatever plays unless the music was marked to go on.
    /// </summary>
    private static EBgmTable SceneBgm(ESceneType scene) => scene switch
    {
        ESceneType.Title or ESceneType.DataDL or ESceneType.EventPushSelect => EBgmTable.bgm_menu_title01,
        ESceneType.Home or ESceneType.Menu or ESceneType.Shop or ESceneType.Present or ESceneType.Friend or ESceneType.Mission
            or ESceneType.LoginBonus => EBgmTable.bgm_menu_home01,
        ESceneType.Card => EBgmTable.bgm_menu_card01,
        ESceneType.Gacha => EBgmTable.bgm_menu_gacha01,
        ESceneType.Result => EBgmTable.bgm_menu_result01,
        _ => EBgmTable.None,
    };
}
