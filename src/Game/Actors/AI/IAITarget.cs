using System.Numerics;

namespace Tidemark.Game;

/// <summary>Anything that a character can walk to.</summary>
public interface IAITarget
{
    /// <summary>Where a character that comes from the source has to walk.</summary>
    Vector3 GetTargetPoint(Transform source);
}
