namespace Tidemark.Game;

/// <summary>Shows widgets that no other screen uses yet.</summary>
public sealed class SpareWidgetsScreen : PopupScreen<SpareWidgetsScreen, object?, object>
{
    private const float CountTime = 0.6f;           // seconds
    private const float Goal = 10;                  // presses until the bar is full
    private const float ClockTime = 90;

    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private LocalizedStringValue _heading = new();
    [Authored] private TabsControl _tabs = null!;
    [Authored] private List<LoomButton> _keys = [];             // each press counts
    [Authored] private ButtonStateModule _lamp = null!;
    [Authored] private UIIntTextValue _presses = null!;
    [Authored] private UIFloatTextValue _average = null!;       // presses a second
    [Authored] private ProgressBar _bar = null!;
    [Authored] private BaseIconTimer _clock = null!;
    [Authored] private SizeChanger _frame = null!;
    [Authored] private LoomButton _smaller = null!;
    [Authored] private LoomButton _larger = null!;

    private double _start;
    private int _count;

    protected override void OnLoaded(object? parameters)
    {
        _title.SetKey(_heading.Key, _heading.InactiveServiceText, forceUpdateView: true);
        _tabs.SelectedIdx = 0;
        _start = World.Clock.UnscaledTime;
        foreach (var key in _keys)
            key.OnClick += Count;
        _smaller.OnClick += _frame.SetSmall;
        _larger.OnClick += _frame.SetBig;
        _clock.StartTimer(() => Close(null), ClockTime, ClockTime);
        base.OnLoaded(parameters);
    }

    private void Count()
    {
        _count++;
        _lamp.IsButtonActive = !_lamp.IsButtonActive;
        _presses.AnimateTo(_count, CountTime);
        _average.AnimateTo((float)(_count / (World.Clock.UnscaledTime - _start)), CountTime);
        _bar.Value = _count / Goal;
    }
}
