using System.Diagnostics;

namespace Tidemark.Game;

/// <summary>Shows the frame rate.</summary>
public sealed class FPSDisplay : Singleton<FPSDisplay>
{
    [Authored(IsMain = true)] private Text _text = null!;
    [Authored] private float _period = 1;               // seconds

    private long _lastTime;
    private long _lastCount;

    public bool IsShown { get => _text.Enabled; set => _text.Enabled = value; }

    protected override void OnCreated() => IsShown = false;

    protected override void OnEnabled() => (_lastTime, _lastCount) = (Stopwatch.GetTimestamp(), World.Platform.Window.PictureCount);

    protected override void OnUpdate()
    {
        var time = Stopwatch.GetElapsedTime(_lastTime).TotalSeconds;
        if (time <= _period)
            return;
        var count = World.Platform.Window.PictureCount;
        _text.Value = $"{(int)((count - _lastCount) / time)} FPS";
        (_lastTime, _lastCount) = (Stopwatch.GetTimestamp(), count);
    }
}
