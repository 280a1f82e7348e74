namespace Tidemark.Engine;

/// <summary>A sound or a piece of music.</summary>
[ContentFile(ContentKind.Clip)]
public abstract class AudioClip : IContentAsset
{
    public string Name { get; private set; } = "";

    /// <summary>Makes the clip louder or softer, as a factor.</summary>
    [field: Authored] public float Volume { get; private set; } = 1;

    /// <summary>Seconds.</summary>
    public abstract float Length { get; }

    /// <summary>The largest random change of pitch each time the clip is played, as a share.</summary>
    internal virtual float Variation => 0;

    /// <summary>Makes the clip's samples, <see cref="VoiceMixer.Rate"/> for each second. This may take longer than a tick, so call it on another thread.</summary>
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
