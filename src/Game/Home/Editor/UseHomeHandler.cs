namespace Tidemark.Game;

/// <summary>Hides something where the game has no home.</summary>
public sealed class UseHomeHandler : Component
{
    [Authored(IsMain = true)] private SceneObject? _useHomeHandlerBase;

    protected override void OnCreated()
    {
        if (!GameSettings.Instance.UseHome)
            _useHomeHandlerBase?.SetActive(false);
    }
}
