using System.Numerics;

namespace Tidemark.Game;

/// <summary>Rays that turn slowly behind something precious, and a glow that breathes. It goes on while the game stands still.</summary>
public sealed class StoreScreenItemShine : Component
{
    private const float ShortestPulse = 0.1f;           // seconds
    private const float LongestPulse = 0.3f;

    [Authored] private Graphic _rays = null!;
    [Authored] private Graphic _bodyBackground = null!;
    [Authored] private float _bodyMinScale = 0.95f;
    [Authored] private float _bodyMaxScale = 1.05f;
    [Authored] private float _raysRotationSpeed = 30;   // degrees a second

    public Color RaysColor { get => _rays.Color; set => _rays.Color = value; }
    public Color BodyBackgroundColor { get => _bodyBackground.Color; set => _bodyBackground.Color = value; }

    protected override void OnEnabled()
    {
        StartRoutine(Spin.Turn(_rays.Transform, Vector3.UnitZ, _raysRotationSpeed));
        StartRoutine(Breathe(_bodyBackground.Transform));
    }

    private IEnumerator<Wait> Breathe(Transform body)
    {
        while (true)
        {
            var (start, end) = (body.LocalScale.X, World.Random.Range(_bodyMinScale, _bodyMaxScale));
            var time = World.Random.Range(ShortestPulse, LongestPulse);
            for (var passed = 0f; passed < time; passed += World.Clock.UnscaledDeltaTime)
            {
                body.LocalScale = new Vector3(float.Lerp(start, end, passed / time));
                yield return Wait.Frame;
            }
            body.LocalScale = new Vector3(end);
        }
    }
}
