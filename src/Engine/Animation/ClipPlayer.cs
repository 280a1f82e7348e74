namespace Tidemark.Engine;

/// <summary>Plays single clips, without states.</summary>
public sealed class ClipPlayer : JointMover
{
    [Authored(IsMain = true)] private string _clip = "";
    [Authored] private FigureAnimation? _animation;
    [Authored] private bool _playsOnEnable = true;
    [Authored] private bool _loops;

    private Clip? _playing;
    private float _time;

    public bool IsPlaying { get; private set; }

    /// <summary>Whether the clip loops. Otherwise the figure keeps its last pose.</summary>
    public bool Loops { get => _loops; set => _loops = value; }

    /// <summary>Plays a clip from its start. A name that does not exist changes nothing.</summary>
    public void Play(string clip)
    {
        if (_animation?.Clips.GetValueOrDefault(clip) is not { } found)
            return;
        (_playing, _time, IsPlaying) = (found, 0, true);
    }

    /// <summary>Plays the clip that the content names.</summary>
    public void Play() => Play(_clip);

    /// <summary>Stops the clip where it is.</summary>
    public void Stop() => IsPlaying = false;

    protected internal override void OnEnabled()
    {
        if (_playsOnEnable)
            Play();
        base.OnEnabled();
    }

    private protected override void Step(float seconds)
    {
        if (!IsPlaying || _playing is not { } clip)
            return;
        var from = _time == 0 ? -1 : _time;
        var to = _time + seconds;
        IsPlaying = _loops || to < clip.Length;
        _time = _loops ? to % clip.Length : MathF.Min(to, clip.Length);
        ClipEvents.Pass(SceneObject, clip, from, to);
        if (_loops && to != _time && _playing == clip)
            ClipEvents.Pass(SceneObject, clip, -1, _time);
    }

    private protected override void WritePose(Figure figure)
    {
        if (_playing is { } clip)
            _animation!.Frames(clip, figure.Joints).Sample(_time / clip.Length, figure.Pose, null);
    }
}
