namespace Tidemark.Game;

/// <summary>One step of a mine: taken, or not yet.</summary>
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
