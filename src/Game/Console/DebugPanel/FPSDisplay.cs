using System.Diagnostics;

namespace Tidemark.Game;

/// <summary>Shows how many pictures a second there are.</summary>
public sealed class FPSDisplay : Singleton<FPSDisplay>
{
    [Authored(IsMain = true)] private Text _text = null!;
    [Authored] private float _period = 1;               // seconds

    private long _lastTime;
    private int _frames;

    /// <summary>Whether the label is seen. It is kept up to date in any case.</summary>
    public bool IsShown { get => _text.Enabled; set => _text.Enabled = value; }

    protected override void OnCreated() => IsShown = false;

    protected override void OnEnabled() => (_lastTime, _frames) = (Stopwatch.GetTimestamp(), 0);

    protected override void OnUpdate()
    {
        _frames++;
        var time = Stopwatch.GetElapsedTime(_lastTime).TotalSeconds;
        if (time <= _period)
            return;
        _text.Value = $"{(int)(_frames / time)} FPS";
        (_lastTime, _frames) = (Stopwatch.GetTimestamp(), 0);
    }
}
