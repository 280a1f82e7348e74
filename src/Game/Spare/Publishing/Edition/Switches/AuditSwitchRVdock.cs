namespace Tidemark.Game.Edition;

/// <summary>As <see cref="AuditSwitch"/>, but shows words where the sign is hidden.</summary>
public sealed class AuditSwitchRVdock : Component
{
    [Authored(IsMain = true)] private SceneObject? _adImg;
    [Authored] private SceneObject? _adText;
    [Authored] private SceneObject? _adBg;

    protected override void OnEnabled()
    {
        var isSignShown = !GameTest.isOppoChanel || _adImg is null || GameTest.IsVideoIconShow;
        _adImg?.SetActive(isSignShown);
        _adText?.SetActive(!isSignShown);
        _adBg?.SetActive(!isSignShown);
    }
}
