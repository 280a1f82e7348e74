using Tidemark.Game.Edition;

namespace Tidemark.Game;

internal sealed class HudSample : IScreenSample
{
    // The HUD of the other samples lacks what belongs to a level, such as the task card.
    public async void Open()
    {
        var world = World.Current;
        await world.UnloadSceneAsync(world.ActiveScene);
        world.LoadScene("SampleHud");
        TimerIcon.Create(TimerIconType.PlayerBoost, null, 60, 40);
        TimerIcon.Create(TimerIconType.Vip, null, 60, 15);
        GameTest.isSkipVideoAd = true;
        TimerButton.Create(TimerIconType.Timer, null, 60, null, AD.AdNames.gift_mfzs);
    }
}
