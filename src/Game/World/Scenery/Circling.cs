using System.Numerics;

namespace Tidemark.Game;

/// <summary>Goes round and round its place, as gulls do over the shore and fish below it.</summary>
public sealed class Circling : Component
{
    [Authored] private float _radius = 9;
    [Authored] private float _roundTime = 14;   // seconds; below 0 the other way round
    [Authored] private float _lift = 0.6f;      // metres up and down
    [Authored] private float _lean = 18;        // degrees into the turn
    [Authored] private string _state = "";      // of its animator

    private Vector3 _middle;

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
    }
}
