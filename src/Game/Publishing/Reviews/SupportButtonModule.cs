namespace Tidemark.Game;

/// <summary>Opens the page on which players find help.</summary>
public sealed class SupportButtonModule : LoomButtonModule
{
    protected override void OnCreated() => SceneObject.SetActive(Zephkit.Current.Pages.HasSupport);
    protected override void OnEnabled() => Button?.OnClick += OpenSupport;
    protected override void OnDisabled() => Button?.OnClick -= OpenSupport;

    private static void OpenSupport() => Zephkit.Current.Pages.OpenSupport();
}
