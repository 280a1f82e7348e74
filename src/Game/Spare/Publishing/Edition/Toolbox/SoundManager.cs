using Tidemark.Game.Edition;

namespace Tidemark.Game.Rook;

/// <summary>Plays sounds by their paths.</summary>
public sealed class SoundManager : SingletonBehaviour<SoundManager>
{
    private const float TimedLoopEnd = 0.2f;            // seconds from the last call of PlayTimedLoop until its loop ends

    private readonly Dictionary<string, AudioSource> _music = [];
    private readonly Dictionary<string, AudioSource> _sounds = [];
    private readonly Dictionary<string, double> _timedLoops = [];
    private string _playedMusic = "";

    public bool IsMusicOn { get; set => Switch(_music, field = value); } = true;
    public bool IsSoundOn { get; set => Switch(_sounds, field = value); } = true;

    /// <summary>Plays a piece of music instead of the last one.</summary>
    public void PlayMusic(string path)
    {
        StopMusic();
        _playedMusic = path;
        Start(_music, path, IsMusicOn, loops: true);
    }

    public void StopMusic() => _music.GetValueOrDefault(_playedMusic)?.Stop();
    public void PlaySound(string path) => FindSource(_sounds, path, IsSoundOn)?.PlayOnce(FindClip(path));
    public void PlayLoop(string path) => Start(_sounds, path, IsSoundOn, loops: true);
    public void StopSound(string path) => _sounds.GetValueOrDefault(path)?.Stop();

    /// <summary>Plays a loop for as long as this is called again and again.</summary>
    public void PlayTimedLoop(string path)
    {
        _timedLoops[path] = World.Clock.UnscaledTime;
        if (_sounds.GetValueOrDefault(path) is not { IsPlaying: true })
            PlayLoop(path);
    }

    protected override void OnUpdate()
    {
        foreach (var (path, start) in _timedLoops)
        {
            if (World.Clock.UnscaledTime - start <= TimedLoopEnd)
                continue;
            StopSound(path);
            _timedLoops.Remove(path);
        }
    }

    private AudioClip? FindClip(string path) => World.Content.Find<AudioClip>(Path.GetFileName(path));

    private static void Switch(Dictionary<string, AudioSource> sources, bool isOn)
    {
        foreach (var source in sources.Values)
            source.Volume = isOn ? 1 : 0;
    }

    private void Start(Dictionary<string, AudioSource> sources, string path, bool isOn, bool loops)
    {
        if (FindSource(sources, path, isOn) is not { } source)
            return;
        source.Loops = loops;
        source.Play();
    }

    private AudioSource? FindSource(Dictionary<string, AudioSource> sources, string path, bool isOn)
    {
        if (sources.TryGetValue(path, out var known))
            return known;
        if (FindClip(path) is not { } clip)
        {
            Log.Warning($"There is no sound '{path}'.");
            return null;
        }
        return sources[path] = World.CreateObject(path, Transform).AddComponent<AudioSource>(source => (source.Clip, source.Volume) = (clip, isOn ? 1 : 0));
    }
}
