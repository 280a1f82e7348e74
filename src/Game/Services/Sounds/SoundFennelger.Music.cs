namespace Tidemark.Game;

public sealed partial class SoundFennelger
{
    [Authored] private AudioSource _musicSource1 = null!;
    [Authored] private AudioSource _musicSource2 = null!;
    [Authored] private float _transitionTime = 1.5f;        // seconds
    [Authored] private float _lowpassTime = 0.4f;           // seconds
    [Authored] private PlayingOrder _playlistPlayingOrder;

    private const double Memory = 600;                      // seconds; a piece that was stopped longer ago begins at its start again

    private readonly List<string> _playlist = [];
    private readonly Dictionary<string, (double Position, double Time)> _stops = [];    // how far a piece had played when another took its place, and at what time
    private int _track = -1;
    private PlayMode _mode;
    private bool _isFirstAudible;
    private bool _isLowpass;
    private double? _fadeEnd;

    public delegate void TrackChangeHandler();

    /// <summary>Raised when a track of the playlist has ended, so that the next track begins.</summary>
    public event TrackChangeHandler? OnPlaylistTrackChange;

    /// <summary>Seconds in which one piece fades into the next.</summary>
    public float TransitionTime { get => _transitionTime; set => _transitionTime = value; }

    public bool IsMusicPlaying => _musicSource1.IsPlaying || _musicSource2.IsPlaying;

    private AudioSource Audible => _isFirstAudible ? _musicSource1 : _musicSource2;
    private AudioSource Silent => _isFirstAudible ? _musicSource2 : _musicSource1;

    /// <summary>Plays one piece over and over.</summary>
    public void PlayMusic(AudioClip? clip)
    {
        _musicSource1.Loops = _musicSource2.Loops = true;
        EndPlaylist();
        Start(clip);
    }

    /// <summary>Plays one piece over and over, or several one after the other.</summary>
    public void PlayMusic(IReadOnlyList<string>? paths)
    {
        if (paths is [var single])
            PlayMusic(FindClip(single));
        else if (paths is { Count: > 0 })
            StartPlaylist(paths);
    }

    public void PlayMusic(string first, IReadOnlyList<string>? paths)
    {
        if (string.IsNullOrEmpty(first))
            return;
        if (paths is { Count: > 0 })
            StartPlaylist([first, .. paths]);
        else
            PlayMusic(FindClip(first));
    }

    public void StopMusic()
    {
        EndPlaylist();
        _musicSource1.Stop();
        _musicSource2.Stop();
    }

    /// <summary>Makes the music sound as if through a wall.</summary>
    public void Lowpass(bool enable)
    {
        if (_isLowpass == enable)
            return;
        _isLowpass = enable;
        TurnMixer(_lowpassTime);
    }

    protected override void OnUpdate()
    {
        FollowHush();
        if (_fadeEnd <= World.Clock.UnscaledTime)
        {
            // The faded track is stopped, or it would play on unheard, and the playlist would wait for its end.
            _fadeEnd = null;
            Silent.Stop();
        }
        if (_mode == PlayMode.NeedMusicSwitch && !IsMusicPlaying)
            OnPlaylistTrackChange?.Invoke();
    }

    private void StartPlaylist(IReadOnlyList<string> paths)
    {
        _playlist.Clear();
        _playlist.AddRange(paths);
        _musicSource1.Loops = _musicSource2.Loops = false;
        EndPlaylist();
        _mode |= PlayMode.PlaylistActive;
        OnPlaylistTrackChange += ChangeTrack;
        _track = -1;
        if (_playlistPlayingOrder == PlayingOrder.Shuffle)
            _playlist.Shuffle();
        ChangeTrack();
    }

    private void EndPlaylist()
    {
        _mode &= ~PlayMode.PlaylistActive;
        OnPlaylistTrackChange -= ChangeTrack;
    }

    private void ChangeTrack()
    {
        _track = _playlistPlayingOrder == PlayingOrder.Random ? ChooseTrack() : (_track + 1) % _playlist.Count;
        Start(FindClip(_playlist[_track]));
    }

    /// <summary>A random track, but not the present one if there are others.</summary>
    private int ChooseTrack()
    {
        if (_playlist.Count == 1)
            return 0;
        if (_track < 0)
            return World.Random.Range(0, _playlist.Count);
        var step = World.Random.Range(1, _playlist.Count);
        return (_track + step) % _playlist.Count;
    }

    private void Start(AudioClip? clip)
    {
        if (Audible.IsPlaying && Audible.Clip == clip)
            return;
        _mode |= PlayMode.PlayingMusic;
        var now = World.Clock.UnscaledTime;
        if (Audible is { IsPlaying: true, Loops: true, Clip: { } last })
            _stops[last.Name] = (Audible.Position, now);
        _isFirstAudible = !_isFirstAudible;
        Audible.Clip = clip;
        // A remembered piece goes on where it stopped, or the island's tune would begin anew after each fight.
        Audible.Play(clip is not null && _stops.Remove(clip.Name, out var stop) && now - stop.Time < Memory ? stop.Position : 0);
        TurnMixer(_transitionTime);
        _fadeEnd = World.Clock.UnscaledTime + _transitionTime;
    }

    private void TurnMixer(float seconds)
    {
        var name = (_isFirstAudible ? "Music1" : "Music2") + (_isLowpass ? "Lowpass" : "");
        if (_mixer?.FindSnapshot(name) is { } snapshot)
            _mixer.Blend(snapshot, seconds);
    }
}
