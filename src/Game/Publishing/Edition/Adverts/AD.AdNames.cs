namespace Tidemark.Game.Edition;

public static partial class AD
{
    /// <summary>The names under which the publisher keeps his adverts.</summary>
    public static class AdNames
    {
        public const string Banner = "banner";
        public const string LoadMsg = "load_msg";
        public const string Hutui = "mini_video";
        public const string game_win = "game_win";
        public const string restart_game = "restart_game";
        public const string level_up = "level_up";
        public const string game_out = "game_out";
        public const string game_in = "game_in";
        public const string game_fail = "game_fail";
        public const string dj_mfzs = "dj_mfzs";
        public const string double_mfzs = "double_mfzs";
        public const string level_fail_mfzs = "level_fail_mfzs";
        public const string upgrade_dj_mfzs = "upgrade_dj_mfzs";
        public const string fast_mfzs = "fast_mfzs";
        public const string buff_mfzs = "buff_mfzs";
        public const string level_up_mfzs = "level_up_mfzs";
        public const string add_energy_mfzs = "add_energy_mfzs";
        public const string box_mfzs = "box_mfzs";
        public const string mission_mfzs = "mission_mfzs";
        public const string coin_mfzs = "coin_mfzs";
        public const string gift_mfzs = "gift_mfzs";
        public const string shop_mfzs = "shop_mfzs";
        public const string level_win_mfzs = "level_win_mfzs";
        public const string out_mfzs = "out_mfzs";
        public const string dashilibao = "rotary_mfzs";
        public const string chaozhilibao = "pass_mfzs";
        public const string wuqichaozhi = "skin";
        public const string pifuchaozhi = "skin_mfzs";
        public const string tryweapon = "sign_mfzs";
        public const string revive_video = "revive_video";
        public const string P2 = "role_mfz";
        public const string pigbank = "bank_mfz";
        public const string level_win = "level_win";
        public const string level_fail = "level_fail";
        public const string skin_mfzs = "skin_mfzs";
        public const string item_mfzs = "item_mfzs";
        public const string home_mfzs = "home_mfzs";
    }
}
