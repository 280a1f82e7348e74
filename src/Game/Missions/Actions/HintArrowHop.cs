using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the arrow drop onto its place again and again, and turns it slowly.</summary>
public sealed class HintArrowHop : Component
{
    private const float Height = 0.55f;                     // metres
    private const float HopTime = 0.7f;                     // seconds
    private const float TurnTime = 4;

    protected override void OnUpdate()
    {
        var way = (float)(World.Clock.UnscaledTime / HopTime % 1) * 2 - 1;
        Transform.LocalPosition = Vector3.UnitY * (Height * (1 - way * way));
        Transform.LocalRotation = Vectors.Turn(0, (float)(World.Clock.UnscaledTime / TurnTime % 1) * 360, 0);
    }
}
