using System.Numerics;

namespace Tidemark.Game;

/// <summary>Anything that a character can walk to.</summary>
public interface IAITarget
{
    /// <summary>The place to go to for whoever comes from the source.</summary>
    Vector3 GetTargetPoint(Transform source);
}
