namespace Tidemark.Game;

/// <summary>Lets a thing bob and roll as if waves moved it.</summary>
public sealed class Bobbing : Component
{
    [Authored] private float _height = 0.05f;   // metres
    [Authored] private float _roll = 2.5f;      // degrees
    [Authored] private float _pace = 1.6f;      // radians a second

    private System.Numerics.Vector3 _place;
    private System.Numerics.Quaternion _turn;

    protected override void OnCreated() => (_place, _turn) = (Transform.LocalPosition, Transform.LocalRotation);

    protected override void OnUpdate()
    {
        var phase = (float)(World.Clock.Time * _pace % MathF.Tau) + _place.X;
        Transform.LocalPosition = _place with { Y = _place.Y + MathF.Sin(phase) * _height };
        Transform.LocalRotation = _turn * Vectors.Turn(MathF.Sin(phase * 2 + 1) * _roll * 0.4f, 0, MathF.Cos(phase) * _roll);
    }
}
