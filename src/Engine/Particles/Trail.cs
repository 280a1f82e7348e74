using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A band that stays behind a moving object for a moment, such as a swinging axe.</summary>
public sealed class Trail : Renderer
{
    /// <summary>Metres between two noted places of the object; closer places would add nothing to the curve.</summary>
    private const float Spacing = 0.03f;

    private const float Smoothness = 0.15f;                         // metres between the points that are added where the noted places lie far apart
    private const int MostSteps = 6;

    [Authored(IsMain = true)] private float _width = 0.2f;          // metres
    [Authored] private float _time = 0.25f;                         // seconds
    [Authored] private Color _color = Color.White;
    [Authored] private MinMax _speeds;                              // metres a second: the trail begins to show at the lower speed, and is whole at the upper one

    private readonly List<(Vector3 Position, double Time)> _path = [];
    private readonly DrawnRibbon _ribbon = new();
    private long _seenTick = -1;

    public float Width { get => _width; set => _width = value; }

    /// <summary>Seconds for which the trail stays at a place.</summary>
    public float Time { get => _time; set => _time = value; }

    public Color Color { get => _color; set => _color = value; }

    /// <summary>Whether the trail grows; the part that is there already fades in either case.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>Takes the trail away at once, so that it does not reach from the old place of an object to its new one.</summary>
    public void Clear()
    {
        _path.Clear();
        _ribbon.Points.Clear();
    }

    protected internal override void OnCreated()
    {
        // There is room for the points of the fastest blow from the start, so that no blow asks for memory.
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

    /// <summary>The last point moves along with the object. Once it is far enough from the point before, it stays, and a new last point follows the object.</summary>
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
            // A fast blow crosses a metre in one tick. The points that are added in between keep its arc round.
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

    /// <summary>From 0 to 1, by how fast the object came to a point.</summary>
    private float GetStrength(int point)
    {
        if (_speeds.Max <= _speeds.Min)
            return 1;
        if (point == 0)
            return 0;
        var speed = Vector3.Distance(_path[point - 1].Position, _path[point].Position) / Math.Max((float)(_path[point].Time - _path[point - 1].Time), Clock.Step);
        return Math.Clamp((speed - _speeds.Min) / (_speeds.Max - _speeds.Min), 0, 1);
    }

    /// <summary>A place on the curve that leads to a point from the one before.</summary>
    private Vector3 GetPlace(int point, float share)
    {
        Vector3 At(int index) => _path[Math.Clamp(index, 0, _path.Count - 1)].Position;
        var (a, b, c, d) = (At(point - 2), At(point - 1), At(point), At(point + 1));
        return b + share / 2 * (c - a + share * (2 * a - 5 * b + 4 * c - d + share * (3 * (b - c) + d - a)));
    }
}
