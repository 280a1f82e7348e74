namespace Tidemark.Game;

/// <summary>Writes the time that is left.</summary>
public sealed class ClockIconTimer : BaseIconTimer
{
    [Authored] private Text _timer = null!;

    private int _shown = -1;

    protected override void UpdateTime(float left)
    {
        if (_shown == (int)left)
            return;
        _shown = (int)left;
        Helpers.SetLongTimerText(_timer, TimeSpan.FromSeconds(left));
    }
}
