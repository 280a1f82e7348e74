namespace Tidemark.Game;

/// <summary>A dot for one level of an upgrade of a gem mine. It shows whether that level is reached.</summary>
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
