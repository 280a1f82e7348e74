using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A band that stays behind a moving object for a moment, such as the swing of an axe.</summary>
public sealed class Trail : Renderer
{
    /// <summary>Metres; closer points add nothing to the curve.</summary>
    private const float Spacing = 0.03f;

    [Authored(IsMain = true)] private float _width = 0.2f;          // metres
    [Authored] private float _time = 0.25f;                         // seconds
    [Authored] private Color _color = Color.White;

    private readonly List<(Vector3 Position, double Time)> _path = [];
    private readonly DrawnRibbon _ribbon = new();
    private long _seenTick = -1;

    public float Width { get => _width; set => _width = value; }

    /// <summary>Seconds until a place is left behind.</summary>
    public float Time { get => _time; set => _time = value; }

    public Color Color { get => _color; set => _color = value; }

    /// <summary>Whether it grows; what is there already fades in either case.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>Takes away what is there, before a leap to another place.</summary>
    public void Clear()
    {
        _path.Clear();
        _ribbon.Points.Clear();
    }

    protected internal override void OnCreated() => Show(_ribbon);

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

    /// <summary>The last point is always where the object is; it stays behind once the object is far enough from the one before.</summary>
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
        foreach (var (position, time) in _path)
        {
            // It narrows and fades towards its old end.
            var freshness = 1 - (float)((now - time) / _time);
            _ribbon.Points.Add(new DrawnRibbon.Point(position, _width * freshness, _color.WithAlpha(_color.A * freshness)));
            bounds = bounds.Include(position);
        }
        _ribbon.Bounds = bounds;
    }
}
