namespace Tidemark.Game.Edition;

/// <summary>Shows the publisher's other games where that is allowed.</summary>
public sealed class HuTuiManager : Component
{
    [Authored(IsMain = true)] private SceneObject? _hutuiGo;

    protected override void OnStarted() => GameTest.MySetActive(_hutuiGo, GameTest.OpenHutui);
}
