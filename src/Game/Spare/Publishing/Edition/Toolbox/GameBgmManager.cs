namespace Tidemark.Game.Edition;

/// <summary>Plays the background music.</summary>
public sealed class GameBgmManager : SingletonBehaviour<GameBgmManager>
{
    private const string ClipName = "bgm";
    private const float Volume = 0.7f;

    private AudioSource? _source;

    public void Play()
    {
        if (_source is null && World.Content.Find<AudioClip>(ClipName) is { } clip)
            _source = SceneObject.AddComponent<AudioSource>(source => (source.Clip, source.Volume, source.Loops) = (clip, Volume, true));
        if (_source is null)
            Log.Warning("==========背景音乐不得行");
        _source?.Play();
    }

    public void Stop() => _source?.Stop();
}
