namespace Tidemark.Game;

/// <summary>Hides the building site of the hero's house if the settings of the game switch the home off.</summary>
public sealed class UseHomeHandler : Component
{
    [Authored(IsMain = true)] private SceneObject? _useHomeHandlerBase;

    protected override void OnCreated()
    {
        if (!GameSettings.Instance.UseHome)
            _useHomeHandlerBase?.SetActive(false);
    }
}
