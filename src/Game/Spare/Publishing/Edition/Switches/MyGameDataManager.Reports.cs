using System.Globalization;

namespace Tidemark.Game.Edition;

public sealed partial class MyGameDataManager
{
    /// <summary>Reports how many videos were watched for one of these gifts.</summary>
    public static void GameTj(string name, int count)
    {
        var reported = name switch
        {
            "wuqichaozhi" => "weapons",
            "chaozhilibao" => "premium",
            "xinshou" => "starter",
            "xiaozuanshi" => "gems_small",
            "vip" => "VIP",
            "pifuchaozhi" => "characters",
            "dashilibao" => "master",
            "dazuanshi" => "gems_big",
            "tehui" => "gems_daily",
            _ => null,
        };
        if (reported is not null)
            MyGameTj.self_store(reported, count.ToString(CultureInfo.InvariantCulture));
    }
}
