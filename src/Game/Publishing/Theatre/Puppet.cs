using System.Numerics;

namespace Tidemark.Game;

/// <summary>A figure of the <see cref="PaperTheatre"/>, or a part of its scenery, such as the sea.</summary>
public sealed class Puppet : Component
{
    private const float Stride = 70;                    // units from hop to hop
    private const float Briskness = 130;                // units a second; from this speed on, a figure hops at full height
    private const float SwayTime = 2.6f;                // seconds

    [Authored] private Curve? _x;                       // all curves run over the seconds of the play
    [Authored] private Curve? _y;
    [Authored] private Curve? _lean;                    // degrees
    [Authored] private Curve? _size;
    [Authored] private Curve? _face;                    // -1 turns the figure round
    [Authored] private float _hop;                      // units; how high the figure hops while it walks
    [Authored] private Vector2 _sway;                   // units that the figure sways each way
    [Authored] private float _swayStart;                // seconds, so that not all figures sway alike

    private Box _box = null!;
    private Vector2 _home;

    public void ShowAt(float time)
    {
        var place = new Vector2(_x?.At(time) ?? _home.X, _y?.At(time) ?? _home.Y);
        var step = MathF.Sin(place.X / Stride * MathF.PI) * GetHaste(time);
        place.Y += MathF.Abs(step) * _hop;
        _box.Position = place + _sway * MathF.Sin((time + _swayStart) / SwayTime * MathF.Tau);

        var size = _size?.At(time) ?? 1;
        Transform.LocalScale = new Vector3(size * (_face?.At(time) ?? 1), size, 1);
        var lean = (_lean?.At(time) ?? 0) + (_hop > 0 ? step * 7 : 0);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(lean));
    }

    protected override void OnCreated()
    {
        _box = GetComponent<Box>()!;
        _home = _box.Position;
    }

    /// <summary>How fast the figure walks: 0 when it stands, 1 at full speed.</summary>
    private float GetHaste(float time) => _x is null ? 0 : MathF.Min(MathF.Abs(_x.At(time + 0.05f) - _x.At(time - 0.05f)) * 10 / Briskness, 1);
}
