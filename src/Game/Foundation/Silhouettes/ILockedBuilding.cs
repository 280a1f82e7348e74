namespace Tidemark.Game;

/// <summary>A building that appears when its site is paid for.</summary>
public interface ILockedBuilding
{
    /// <summary>Raised when the site is paid for.</summary>
    event Action? Full;

    Transform Transform { get; }

    /// <summary>The finished building.</summary>
    SceneObject Object { get; }
}
