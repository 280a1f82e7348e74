namespace Tidemark.Game;

/// <summary>A dot that shows whether an upgrade of a gem mine has reached a level.</summary>
public sealed class GemsMineUpgradeViewPoint : Component
{
    [Authored] private SceneObject _inactivePoint = null!;
    [Authored] private SceneObject _activePoint = null!;

    public bool IsActive
    {
        get => _activePoint.IsActive;
        set
        {
            _activePoint.SetActive(value);
            _inactivePoint.SetActive(!value);
        }
    }
}
