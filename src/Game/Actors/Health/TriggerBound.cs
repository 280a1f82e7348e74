using System.Numerics;

namespace Tidemark.Game;

/// <summary>A ring on the ground, one metre wide, that shows how far an attack reaches.</summary>
public sealed class TriggerBound : Component
{
    public void SetRadius(float radius) => Transform.LocalScale = new Vector3(2 * radius);
}
