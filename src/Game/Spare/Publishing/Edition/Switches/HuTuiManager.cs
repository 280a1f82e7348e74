namespace Tidemark.Game.Edition;

/// <summary>Holds the place for the publisher's other games, where they may be shown.</summary>
public sealed class HuTuiManager : Component
{
    [Authored(IsMain = true)] private SceneObject? _hutuiGo;

    protected override void OnStarted() => GameTest.MySetActive(_hutuiGo, GameTest.OpenHutui);
}
