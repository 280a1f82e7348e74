namespace Tidemark.Game;

/// <summary>Hides an object, such as the site of the house, if the settings of the game do without the home.</summary>
public sealed class UseHomeHandler : Component
{
    [Authored(IsMain = true)] private SceneObject? _useHomeHandlerBase;

    protected override void OnCreated()
    {
        if (!GameSettings.Instance.UseHome)
            _useHomeHandlerBase?.SetActive(false);
    }
}
