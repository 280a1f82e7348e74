namespace Tidemark.Engine;

/// <summary>Voices that are made louder or quieter together.</summary>
public sealed class MixerGroup
{
    internal MixerGroup(AudioMixer mixer, string path, MixerGroup? parent, int number) => (Mixer, Path, Parent, Number) = (mixer, path, parent, number);

    public AudioMixer Mixer { get; }

    /// <summary>The group's name after the names of all groups around it: <c>Master/SFX/Effects</c>.</summary>
    public string Path { get; }

    public string Name => Path[(Path.LastIndexOf('/') + 1)..];
    public MixerGroup? Parent { get; }

    /// <summary>The index in <see cref="AudioMixer.Groups"/>.</summary>
    internal int Number { get; }

    public override string ToString() => Path;
}
