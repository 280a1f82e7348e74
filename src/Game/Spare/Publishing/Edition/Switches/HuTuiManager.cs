namespace Tidemark.Game.Edition;

/// <summary>Shows the place for the publisher's other games, or hides it if they may not be shown.</summary>
public sealed class HuTuiManager : Component
{
    [Authored(IsMain = true)] private SceneObject? _hutuiGo;

    protected override void OnStarted() => GameTest.MySetActive(_hutuiGo, GameTest.OpenHutui);
}
