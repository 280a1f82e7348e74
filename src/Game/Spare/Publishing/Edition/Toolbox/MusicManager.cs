namespace Tidemark.Game.Edition;

/// <summary>Plays one piece of music while it is switched on.</summary>
public sealed class MusicManager : Component
{
    [Authored(IsMain = true)] private MusicClipSettings _music = new();

    private AudioSource? _source;

    /// <summary>The manager that was created last.</summary>
    public static MusicManager? Instance => World.Current.State<Latest>().Manager;

    protected override void OnCreated()
    {
        World.State<Latest>().Manager = this;
        _source = SceneObject.AddComponent<AudioSource>(source =>
            (source.Clip, source.Volume, source.Pitch, source.Loops) = (_music.Clip, _music.Volume, _music.Pitch, _music.Loop));
    }

    protected override void OnEnabled() => _source!.Play();
    protected override void OnDisabled() => _source!.Stop();

    private sealed class Latest
    {
        public MusicManager? Manager { get; set; }
    }
}
