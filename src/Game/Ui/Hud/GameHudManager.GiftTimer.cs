using System.Globalization;
using Tidemark.Game.Edition;

namespace Tidemark.Game;

public sealed partial class GameHudManager
{
    private const float MainTime = 90;                  // seconds between two gifts above the ground; the publisher can set another time
    private const float DungeonTime = 120;

    private float _giftTime;
    private Routine? _giftWait;

    private static float ReadSeconds(string name, float otherwise) =>
        int.TryParse(Tessel.Current.Core.GetGameParameter(name), NumberStyles.Integer, CultureInfo.InvariantCulture, out var seconds) && seconds > 0 ? seconds : otherwise;

    private void AdvanceGifts()
    {
        if (ShowingZhuDongScene || World.Preferences.GetInt(islandGo) == 0 || GameCtrl.inst.IsVisibleTutorial)
            return;
        _giftTime += World.Clock.DeltaTime;
        if (_giftTime > (GetIsMain() ? ReadSeconds("jg", MainTime) : ReadSeconds("dxc", DungeonTime)) && _giftWait is not { IsRunning: true })
            _giftWait = StartRoutine(GiveWhenQuiet());
    }

    private IEnumerator<Wait> GiveWhenQuiet()
    {
        yield return Wait.For(QuietMoment.AwaitNext());
        _giftTime = 0;
        ZhuDongScreen.Show(new ZhuDongScreen.Parameters());
    }
}
