using System.Numerics;

namespace Tidemark.Game;

/// <summary>An animal that circles around its place, such as a gull over the shore or a fish in the sea.</summary>
public sealed class Circling : Component
{
    private const float Dodge = 4;              // metres a second at which the animal gets out of the hero's way

    [Authored] private float _radius = 9;
    [Authored] private float _roundTime = 14;   // seconds for one round; below 0 the other way round
    [Authored] private float _lift = 0.6f;      // metres up and down
    [Authored] private float _lean = 18;        // degrees into the turn
    [Authored] private float _berth;            // metres that the animal keeps away from the line between the camera and the hero; 0 if it may hide him
    [Authored] private string _state = "";      // animation that plays all the time

    private Vector3 _middle;
    private float _aside;

    protected override void OnCreated() => _middle = Transform.LocalPosition;

    protected override void OnEnabled()
    {
        if (_state.Length > 0)
            GetComponent<Animator>()?.Play(_state);
    }

    protected override void OnUpdate()
    {
        var turn = MathF.Tau * (float)(World.Clock.Time / _roundTime % 1);
        var (sin, cos) = MathF.SinCos(turn);
        Transform.LocalPosition = _middle + new Vector3(sin * _radius, MathF.Sin(turn * 3) * _lift, cos * _radius);
        var side = MathF.Sign(_roundTime);
        Transform.LocalRotation = Vectors.Turn(0, float.RadiansToDegrees(turn) + 90 * side, -_lean * side);
        if (_berth > 0)
            KeepAside();
    }

    /// <summary>Keeps the animal from covering the hero in the picture.</summary>
    private void KeepAside()
    {
        if (World.Find<IGameplayCamera>()?.Camera is not { } camera || Location.Instance?.PlayerCharacter is not { } hero)
            return;
        var (eye, place) = (camera.Transform.Position, Transform.Position);
        var view = Vectors.Direction(hero.Transform.Position - eye);
        var sight = eye + view * Vector3.Dot(place - eye, view);
        var (apart, right) = (place - sight, camera.Transform.Right);
        var across = Vector3.Dot(apart, right);
        var room = _berth * _berth - (apart - across * right).LengthSquared();
        var side = MathF.Sign(Vector3.Dot(Transform.Parent!.TransformPoint(_middle) - sight, right));
        var wanted = room > 0 ? side * MathF.Max(MathF.Sqrt(room) - side * across, 0) : 0;
        _aside = Numbers.MoveTowards(_aside, wanted, Dodge * Clock.Step);
        Transform.Position = place + _aside * right;
    }
}
