using System.Numerics;

namespace Tidemark.Game;

/// <summary>Anything that a character can walk to.</summary>
public interface IAITarget
{
    /// <summary>The place to go to for the one who asks.</summary>
    Vector3 GetTargetPoint(Transform source);
}
