using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the arrow hop, and turns it from side to side so that it does not look flat.</summary>
public sealed class HintArrowHop : Component
{
    private const float Height = 0.6f;                      // metres
    private const float HopTime = 0.75f;                    // seconds
    private const float SwingTime = 3;
    private const float Swing = 28;                         // degrees to each side

    protected override void OnUpdate()
    {
        var time = World.Clock.UnscaledTime;
        var way = (float)(time / HopTime % 1) * 2 - 1;
        Transform.LocalPosition = Vector3.UnitY * (Height * (1 - way * way));
        Transform.LocalRotation = Vectors.Turn(0, Swing * MathF.Sin((float)(time / SwingTime % 1) * MathF.Tau), 0);
    }
}
