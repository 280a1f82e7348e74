using System.Numerics;

namespace Tidemark.Game;

/// <summary>A star of rays that turns slowly, with a light that breathes, also while the game is paused.</summary>
public abstract class BreathingRays : Component
{
    private static readonly MinMax BreathTime = new(0.1f, 0.3f);        // seconds

    [Authored] private float _raysRotationSpeed = 30;                   // degrees a second
    [Authored] private bool _raysOnTop;                                 // the rays are drawn over the other objects of their parent, not behind them

    private Routine? _breathing;

    public Color RaysColor { get => Rays.Color; set => Rays.Color = value; }
    public float RaysRotationSpeed { get => _raysRotationSpeed; set => _raysRotationSpeed = value; }

    protected abstract BaseSpriteImage Rays { get; }
    protected abstract Transform Light { get; }

    /// <summary>The scales between which the light breathes.</summary>
    protected abstract MinMax LightScale { get; }

    public void MoveRaysOnTop() => Rays.Transform.SiblingIndex = Rays.Transform.Parent!.ChildCount - 1;
    public void MoveRaysOnBack() => Rays.Transform.SiblingIndex = 0;

    protected override void OnEnabled()
    {
        _breathing = StartRoutine(Breathe());
        if (_raysOnTop)
            MoveRaysOnTop();
        else
            MoveRaysOnBack();
    }

    protected override void OnDisabled()
    {
        _breathing?.Stop();
        _breathing = null;
    }

    protected override void OnUpdate()
    {
        var turn = float.DegreesToRadians(_raysRotationSpeed * World.Clock.UnscaledDeltaTime);
        Rays.Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn);
    }

    protected virtual void ScaleLight(Vector3 scale) => Light.LocalScale = scale;

    private IEnumerator<Wait> Breathe()
    {
        while (true)
        {
            var (start, end) = (Light.LocalScale.X, World.Random.Range(LightScale));
            var duration = World.Random.Range(BreathTime);
            for (var elapsed = 0f; elapsed < duration;)
            {
                elapsed += World.Clock.UnscaledDeltaTime;
                ScaleLight(new Vector3(float.Lerp(start, end, MathF.Min(1, elapsed / duration))));
                yield return Wait.Frame;
            }
        }
    }
}
