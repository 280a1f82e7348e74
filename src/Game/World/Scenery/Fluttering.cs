using System.Numerics;

namespace Tidemark.Game;

/// <summary>A butterfly that flutters here and there around its place.</summary>
public sealed class Fluttering : Component
{
    private const float Pace = 0.55f;                       // radians a second

    [Authored(IsMain = true)] private float _radius = 1.8f;
    [Authored] private float _height = 0.9f;                // metres over the ground

    private Vector3 _middle;
    private float _phase;

    protected override void OnCreated()
    {
        _middle = Transform.LocalPosition;
        // Two neighbours do not dance in step.
        _phase = _middle.X * 1.7f + _middle.Z * 2.3f;
    }

    protected override void OnUpdate()
    {
        var time = (float)(World.Clock.Time * Pace % (MathF.Tau * 100)) + _phase;
        var place = PlaceAt(time);
        var way = PlaceAt(time + 0.05f) - place;
        Transform.LocalPosition = place;
        Transform.LocalRotation = Vectors.Turn(-12, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);
    }

    // Waves of different lengths, so that no round is like the last.
    private Vector3 PlaceAt(float time) => _middle + new Vector3(
        _radius * (0.7f * MathF.Sin(time) + 0.3f * MathF.Sin(time * 2.7f)),
        _height + 0.35f * MathF.Sin(time * 3.3f) + 0.12f * MathF.Sin(time * 9.1f),
        _radius * (0.7f * MathF.Cos(time * 0.8f) + 0.3f * MathF.Sin(time * 3.1f)));
}
