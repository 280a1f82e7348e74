namespace Tidemark.Game.Edition;

/// <summary>Shows the sign of a video only where such signs are allowed.</summary>
public sealed class AuditSwitch : Component
{
    [Authored(IsMain = true)] private SceneObject? _adImg;

    protected override void OnEnabled()
    {
        if (_adImg is not null)
            GameTest.MySetActive(_adImg, GameTest.IsVideoIconShow);
    }
}
