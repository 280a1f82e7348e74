using System.Numerics;

namespace Tidemark.Game;

/// <summary>Tall grass or grain, which leans away from the blade.</summary>
public sealed class GrassResourceEmitter : ResourceEmitter
{
    public const float DefaultGrassHeight = 2.1f;           // the value of Height for uncut grass

    private const float GrowTime = 1.5f;                    // seconds
    private const float PartsGrowDelay = 0.5f;              // seconds that the grass grows before its broken parts appear again
    private const float PushPace = 4;                       // leaning away and back takes 1 / PushPace seconds

    private static readonly PropertyId GrassHeight = new("_GrassHeight");
    private static readonly PropertyId GrainAgentDirection = new("_GrainAgentDirection");

    [Authored] private Renderer _meshRenderer = null!;
    [Authored] private bool _oneStepHeight;                 // keeps its height until the last cut
    [Authored] private bool _partBasedHealth;

    private float _height = 1;

    public override float InitialHealth => _partBasedHealth ? base.InitialHealth : DefaultHealth;

    public float Height
    {
        get => _height;
        set
        {
            _height = value;
            SetShape(GrassHeight, new Vector4(value, 0, 0, 0));
        }
    }

    private float HeightOfHealth => Health * DefaultGrassHeight / InitialHealth;

    public override void Initialize()
    {
        SetShape(GrainAgentDirection, Vector4.Zero);
        Height = HeightOfHealth;
        base.Initialize();
    }

    /// <summary>Grass is never golden.</summary>
    protected override void Revived(ResourceCollector? collector) { }

    protected override IEnumerator<Wait> UpdateViewRoutine(ResourceCollector? collector, float delay, Action<Vector3, Vector3>? broken, Action? updated)
    {
        IsUpdating = true;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var height = HeightOfHealth;
        if (height > Height)
        {
            SetShape(GrainAgentDirection, Vector4.Zero);
            StartRoutine(base.UpdateViewRoutine(collector, PartsGrowDelay, null, null));
            yield return World.Tweens.To(() => Height, value => Height = value, _oneStepHeight ? DefaultGrassHeight : height, GrowTime).SetEase(Ease.OutExpo).SetId(this).Ended;
        }
        else
        {
            yield return Wait.For(base.UpdateViewRoutine(collector, 0, null, null));
            if (collector is not null)
                StartRoutine(PushRoutine(Transform.InverseTransformDirection(collector.Transform.Forward)));
            else
                SetShape(GrainAgentDirection, Vector4.Zero);
            // Goods drop once for each cut, however many parts it broke.
            broken?.Invoke(Transform.Position + Vector3.UnitY * height, Transform.Position);
            Height = !_oneStepHeight ? height : height < 0.001f ? 0 : DefaultGrassHeight;
        }
        updated?.Invoke();
        IsUpdating = false;
    }

    private IEnumerator<Wait> PushRoutine(Vector3 direction)
    {
        for (var t = 0f; t < 1;)
        {
            t += PushPace * World.Clock.DeltaTime;
            SetShape(GrainAgentDirection, new Vector4(direction * MathF.Sin(MathF.PI * t) * 0.5f, 0));
            yield return Wait.Frame;
        }
    }

    private void SetShape(PropertyId property, Vector4 value)
    {
        if (_meshRenderer.Materials.Count > 0)
            _meshRenderer.SetOverride(0, property, value);
    }
}
