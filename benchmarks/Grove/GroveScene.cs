using System.Globalization;
using System.Numerics;

namespace Tidemark.Benchmarks.Grove;

/// <summary>
/// A fixed wood with walkers and a screen full of labels, the same for every engine that draws it. It is described with north at
/// -z; here north is +z, so z changes its sign.
/// </summary>
internal sealed class GroveScene
{
    public const int WarmUp = 60, Timed = 300;
    private const float Side = 160;
    private const float Unit = 1.5f;                // interface units a pixel at 1280 by 720

    private readonly World _world;
    private readonly Camera _camera;
    private readonly List<Walker> _walkers = [];
    private readonly List<Text> _counting = [];

    public GroveScene(World world, int trees, bool hasLabels)
    {
        _world = world;
        Place(GroveShapes.Ground(), Vector3.Zero, 0, 1, castsShadow: false);
        Scatter(GroveShapes.Tree(), trees, 1, 0.8f, 1.2f);
        Scatter(GroveShapes.Rock(), 500, 2, 0.3f, 0.8f);
        Mesh[] bodies = [.. Enumerable.Range(0, 4).Select(Walker.Body)];
        for (var i = 0; i < 60; i++)
        {
            var number = i;
            _walkers.Add(Create<Walker>(walker => (walker.Number, walker.Shape) = (number, bodies[number % 4])));
        }
        _camera = Create<Camera>(camera => (camera.FieldOfView, camera.Background) = (45, new Color32(176, 206, 226)));
        if (hasLabels)
            AddLabels();
    }

    /// <summary>Moves everything to where it is in this picture.</summary>
    public void Advance(int frame)
    {
        var (sine, cosine) = MathF.SinCos(MathF.Tau * (frame - WarmUp) / Timed);
        var target = new Vector3(12 * cosine, 0, -12 * sine);
        _camera.Transform.Position = target + new Vector3(0, 30, -30 / MathF.Tan(float.DegreesToRadians(50)));
        _camera.Transform.LookAt(target);
        foreach (var walker in _walkers)
            walker.Time = frame / 60f;
        for (var i = 0; i < _counting.Count; i++)
            _counting[i].Value = (frame * 7 + i).ToString("000000", CultureInfo.InvariantCulture);
        _world.Tick();
    }

    private T Create<T>(Action<T> prepare) where T : Component, new() => _world.CreateObject(typeof(T).Name).AddComponent(prepare);

    private void Place(Mesh mesh, Vector3 place, float turn, float scale, bool castsShadow = true)
    {
        var thing = Create<Thing>(thing => (thing.Shape, thing.CastsShadow) = (mesh, castsShadow));
        (thing.Transform.Position, thing.Transform.LocalScale) = (place, new Vector3(scale));
        thing.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -turn);
    }

    private void Scatter(Mesh mesh, int count, uint seed, float low, float high)
    {
        var columns = (int)Math.Ceiling(Math.Sqrt(count));
        var cell = Side / columns;
        for (var i = 0; i < count; i++)
        {
            var x = -Side / 2 + (i % columns + 0.5f + 0.8f * (Next() - 0.5f)) * cell;
            var z = -Side / 2 + (i / columns + 0.5f + 0.8f * (Next() - 0.5f)) * cell;
            var turn = MathF.Tau * Next();
            Place(mesh, new Vector3(x, 0, -z), turn, float.Lerp(low, high, Next()));
        }

        float Next()
        {
            seed = unchecked(seed * 1664525 + 1013904223);
            return (seed >> 8) / (float)(1 << 24);
        }
    }

    private void AddLabels()
    {
        var canvas = _world.CreateObject("Canvas").AddComponent<Canvas>();
        for (var i = 0; i < 200; i++)
        {
            var corner = new Vector2(64 * (i % 20) + 4, -(72 * (i / 20) + 4)) * Unit;
            var panel = _world.CreateObject($"Panel {i}", canvas.Transform);
            PlaceBox(panel, corner, new Vector2(56, 28) * Unit);
            panel.AddComponent<Plaque>().Color = new Color32(20, 30, 50, 160);
            if (i % 2 != 0)
                continue;
            var label = _world.CreateObject("Label", panel.Transform);
            PlaceBox(label, new Vector2(6, -6) * Unit, new Vector2(50, 16) * Unit);
            var text = label.AddComponent<Text>();
            (text.Value, text.Size, text.Align, text.Wraps, text.Color) = ($"Item {i / 2}", 14 * Unit, Align.TopLeft, false, Color.White);
            if (i / 2 < 20)
                _counting.Add(text);
        }
    }

    private static void PlaceBox(SceneObject place, Vector2 corner, Vector2 size)
    {
        var box = place.GetComponent<Box>() ?? place.AddComponent<Box>();
        (box.Anchor, box.Size, box.Position) = (Anchor.TopLeft, size, corner);
    }
}
