using System.Globalization;
using Tidemark.Game.Edition;

namespace Tidemark.Game;

public sealed partial class GameHudManager
{
    private const float MainTime = 90;                  // seconds between two gifts above the ground, unless the publisher says so
    private const float DungeonTime = 120;

    private float _giftTime;

    private static float ReadSeconds(string name, float otherwise) =>
        int.TryParse(Tessel.Current.Core.GetGameParameter(name), NumberStyles.Integer, CultureInfo.InvariantCulture, out var seconds) && seconds > 0 ? seconds : otherwise;

    private void AdvanceGifts()
    {
        if (ShowingZhuDongScene || World.Preferences.GetInt(islandGo) == 0 || GameCtrl.inst.IsVisibleTutorial)
            return;
        _giftTime += World.Clock.DeltaTime;
        // Who is busy with another screen is not disturbed, nor who is on his way into a level.
        if (_giftTime <= (GetIsMain() ? ReadSeconds("jg", MainTime) : ReadSeconds("dxc", DungeonTime)) || UIScreenLayout.Screens.Count > 0 || IsCovered)
            return;
        // Nor does it come between two levels, under their curtain.
        if (World.Find<SplashTransitionBackground>() is { Enabled: true })
            return;
        _giftTime = 0;
        ZhuDongScreen.Show(new ZhuDongScreen.Parameters());
    }
}
