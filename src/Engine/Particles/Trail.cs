using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The band that a moving object, such as a swinging axe, draws behind itself.</summary>
public sealed class Trail : Renderer
{
    /// <summary>Metres. Points closer together would add nothing to the curve.</summary>
    private const float Spacing = 0.03f;

    private const float Smoothness = 0.15f;                         // metres, roughly, between the drawn points of a fast trail
    private const int MostSteps = 6;

    [Authored(IsMain = true)] private float _width = 0.2f;          // metres
    [Authored] private float _time = 0.25f;                         // seconds
    [Authored] private Color _color = Color.White;
    [Authored] private MinMax _speeds;                              // metres a second; below this range the object draws no trail, above it the full trail

    private readonly List<(Vector3 Position, double Time)> _path = [];
    private readonly DrawnRibbon _ribbon = new();
    private long _seenTick = -1;

    public float Width { get => _width; set => _width = value; }

    /// <summary>Seconds in which a piece of the trail fades away.</summary>
    public float Time { get => _time; set => _time = value; }

    public Color Color { get => _color; set => _color = value; }

    /// <summary>Whether the moving object still adds to its trail.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>Removes the trail. Without this, an object that jumps elsewhere would draw a long line.</summary>
    public void Clear()
    {
        _path.Clear();
        _ribbon.Points.Clear();
    }

    protected internal override void OnCreated()
    {
        // The memory is reserved here, so that none is allocated while the hero swings a tool.
        var ticks = (int)(_time / Clock.Step) + 3;
        _path.Capacity = ticks;
        _ribbon.Points.Capacity = ticks * MostSteps;
        Show(_ribbon);
    }

    protected internal override void OnEnabled()
    {
        Clear();
        base.OnEnabled();
    }

    protected internal override void PlaceShapes()
    {
        if (_seenTick == World.Clock.Frame)
            return;
        _seenTick = World.Clock.Frame;
        var now = World.Clock.Time;
        var old = 0;
        while (old < _path.Count && _path[old].Time < now - _time)
            old++;
        _path.RemoveRange(0, old);
        if (IsEmitting)
            Follow(now);
        Draw(now);
    }

    /// <summary>Moves the newest point along with the object, or adds another.</summary>
    private void Follow(double now)
    {
        var place = Transform.Position;
        if (_path.Count > 1 && Vector3.DistanceSquared(_path[^2].Position, place) < Spacing * Spacing)
            _path.RemoveAt(_path.Count - 1);
        _path.Add((place, now));
    }

    private void Draw(double now)
    {
        _ribbon.Points.Clear();
        if (_path.Count == 0)
            return;
        var bounds = new Bounds(_path[0].Position, _path[0].Position);
        for (var i = 0; i < _path.Count; i++)
        {
            // A fast blow can cross a metre in one tick. Points in between keep its arc round.
            var steps = i == 0 ? 1 : Math.Clamp((int)(Vector3.Distance(_path[i - 1].Position, _path[i].Position) / Smoothness), 1, MostSteps);
            for (var step = 1; step <= steps; step++)
            {
                var (share, before) = ((float)step / steps, Math.Max(i - 1, 0));
                // The band narrows and fades towards its old end.
                var freshness = 1 - (float)((now - double.Lerp(_path[before].Time, _path[i].Time, share)) / _time);
                var strength = float.Lerp(GetStrength(before), GetStrength(i), share);
                var position = GetPlace(i, share);
                _ribbon.Points.Add(new DrawnRibbon.Point(position, _width * freshness * strength, _color.WithAlpha(_color.A * MathF.Sqrt(Math.Max(freshness, 0)) * strength)));
                bounds = bounds.Include(position);
            }
        }
        _ribbon.Bounds = bounds;
    }

    /// <summary>How visible the trail is at a point, from 0 to 1.</summary>
    private float GetStrength(int point)
    {
        if (_speeds.Max <= _speeds.Min)
            return 1;
        if (point == 0)
            return 0;
        var speed = Vector3.Distance(_path[point - 1].Position, _path[point].Position) / Math.Max((float)(_path[point].Time - _path[point - 1].Time), Clock.Step);
        return Math.Clamp((speed - _speeds.Min) / (_speeds.Max - _speeds.Min), 0, 1);
    }

    /// <summary>A place on the smooth curve from the previous point to this one.</summary>
    private Vector3 GetPlace(int point, float share)
    {
        Vector3 At(int index) => _path[Math.Clamp(index, 0, _path.Count - 1)].Position;
        var (a, b, c, d) = (At(point - 2), At(point - 1), At(point), At(point + 1));
        return b + share / 2 * (c - a + share * (2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a)));
    }
}
