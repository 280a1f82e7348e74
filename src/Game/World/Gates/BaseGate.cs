using System.Numerics;

namespace Tidemark.Game;

/// <summary>A way from one level into another.</summary>
public abstract class BaseGate : Component
{
    /// <summary>The hero walks in.</summary>
    /// <param name="player">Who.</param>
    /// <param name="position">Where he stands when he comes back.</param>
    /// <param name="entered">Called when the gate lets him through; else he may try again.</param>
    public virtual void EnterToGate(PlayerCharacter player, Vector3 position, Action? entered) => entered?.Invoke();

    /// <summary>He turns round.</summary>
    public virtual void LeaveGate(PlayerCharacter player) { }
}
