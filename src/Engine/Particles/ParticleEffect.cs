namespace Tidemark.Engine;

/// <summary>An effect of many small particles: its own layer, and others that play with it.</summary>
[ContentFile("effect")]
public sealed class ParticleEffect : ParticleLayer, IContentAsset
{
    /// <summary>Further layers of the effect. A flame, for example, also has sparks and smoke.</summary>
    [field: Authored] public List<ParticleLayer> Children { get; private set; } = [];

    /// <summary>Seconds until the effect's last particle is gone, unless it loops.</summary>
    public float WholeTime => Children.Aggregate(OwnTime, (longest, child) => MathF.Max(longest, child.OwnTime));

    void IContentAsset.OnLoaded(string name)
    {
        Check();
        foreach (var child in Children)
            child.Check();
    }
}
