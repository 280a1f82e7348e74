namespace Tidemark.Game;

/// <summary>Turns a widget, or a part of a model such as a saw.</summary>
public sealed class Rotator : Component
{
    [Authored(IsMain = true)] private float _speed = -0.1f;      // degrees in each tick, 60 times a second

    protected override void OnUpdate() => Transform.LocalRotation *= Vectors.Turn(0, 0, _speed);
}
