namespace Tidemark.Engine;

/// <summary>Something to listen to: a sound or a piece of music, found by its name.</summary>
[ContentFile(ContentKind.Clip)]
public abstract class AudioClip : IContentAsset
{
    public string Name { get; private set; } = "";

    /// <summary>A factor for the strength of the clip, to bring clips into balance.</summary>
    [field: Authored] public float Volume { get; private set; } = 1;

    /// <summary>Seconds.</summary>
    public abstract float Length { get; }

    /// <summary>The largest random change of pitch each time the clip is played, as a share.</summary>
    internal virtual float Variation => 0;

    /// <summary>All samples of the clip, <see cref="VoiceMixer.Rate"/> a second. Making them takes a while, so <see cref="ClipStore"/> does it on a thread of its own.</summary>
    public abstract short[] Render();

    public override string ToString() => Name;

    void IContentAsset.OnLoaded(string name)
    {
        Name = name;
        OnLoaded();
    }

    /// <exception cref="FormatException">The values do not fit together.</exception>
    private protected virtual void OnLoaded() { }
}
