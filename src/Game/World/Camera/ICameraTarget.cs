using System.Numerics;

namespace Tidemark.Game;

/// <summary>What the gameplay camera follows.</summary>
public interface ICameraTarget
{
    /// <summary>How far away the camera stands.</summary>
    float Distance { get; }

    Vector3 Position { get; }
}
