using System.Globalization;

namespace Tidemark.Game;

/// <summary>Shows the newest messages of the log.</summary>
public sealed partial class EngineLogConsolePage : ConsolePage
{
    private const int Capacity = 256;                   // messages that are kept
    private const int MostInATick = 256;
    private const string OverlayVisibleKey = "EngineLogOverlay.Visible";
    private const int ErrorRecordMask = 1 << (int)LogType.Error | 1 << (int)LogType.Assert | 1 << (int)LogType.Exception;
    private const int WarningRecordMask = 1 << (int)LogType.Warning;
    private const int InfoRecordMask = 1 << (int)LogType.Log;

    [Authored] private EngineLogOverlay _overlayTemplate = null!;
    [Authored] private Sprite? _toolbarIcon;
    [Authored] private LogRecordDetailsView _recordDetailsView = null!;
    [Authored] private ToolbarToggleButton _errorsButton = null!;
    [Authored] private ToolbarToggleButton _warningsButton = null!;
    [Authored] private ToolbarToggleButton _infoButton = null!;
    [Authored] private ToolbarToggleButton _clearButton = null!;
    [Authored] private ToolbarToggleButton _autoscrollButton = null!;

    private readonly Queue<LogRecord> _records = new(Capacity);
    private LogRecordsCache? _cache;
    private EngineLogOverlay? _overlay;
    private ToolbarToggleButton? _toolbarToggle;
    private bool _overlayVisible = true;
    private int _recordsFilter = ErrorRecordMask;
    private int _errorsCount;
    private int _warningsCount;
    private int _infoCount;

    public bool ShowErrors { get => Shows(ErrorRecordMask); set => Filter(ErrorRecordMask, value, _errorsButton); }
    public bool ShowWarnings { get => Shows(WarningRecordMask); set => Filter(WarningRecordMask, value, _warningsButton); }
    public bool ShowInfo { get => Shows(InfoRecordMask); set => Filter(InfoRecordMask, value, _infoButton); }
    public bool OverlayVisible { get => _overlayVisible; set => SetOverlayVisible(value, keep: false); }

    public EngineLogConsolePage SetShowErrors(bool value)
    {
        ShowErrors = value;
        return this;
    }

    public EngineLogConsolePage SetShowWarnings(bool value)
    {
        ShowWarnings = value;
        return this;
    }

    public EngineLogConsolePage SetShowInfo(bool value)
    {
        ShowInfo = value;
        return this;
    }

    public EngineLogConsolePage SetOverlayVisibleByDefault(bool value)
    {
        OverlayVisible = value;
        return this;
    }

    internal void Init(IDevConsoleDesigner designer)
    {
        _overlay = World.Instantiate(_overlayTemplate);
        _overlay.ErrorsCounter.Init();
        _overlay.WarningsCounter.Init();
        designer.Overlay?.AddWidget(_overlay);
        _toolbarToggle = ConsoleUtils.CreateToolbarToggleButton("Log", _toolbarIcon);
        _toolbarToggle.ValueChanged += toggle => SetOverlayVisible(toggle.Value, keep: true);
        designer.Dashboard?.AddToolbarWidget(_toolbarToggle);
        SetOverlayVisible(ConsoleStateData.GetBool(OverlayVisibleKey, _overlayVisible), keep: false);
        _cache = LogRecordsCache.Current;
        _cache?.IncReference();
        ConsoleUtils.StartRoutine(Drain());
    }

    /// <returns>Whether any details were shown.</returns>
    internal bool HideDetails()
    {
        var isShown = _recordDetailsView.SceneObject.IsActive;
        _recordDetailsView.Hide();
        return isShown;
    }

    protected override void OnCreated()
    {
        _errorsButton.SetValue(ShowErrors).SetBottomText("0").ValueChanged += toggle => ShowErrors = toggle.Value;
        _warningsButton.SetValue(ShowWarnings).SetBottomText("0").ValueChanged += toggle => ShowWarnings = toggle.Value;
        _infoButton.SetValue(ShowInfo).SetBottomText("0").ValueChanged += toggle => ShowInfo = toggle.Value;
        _clearButton.ValueChanged += _ => Clear();
        _autoscrollButton.SetValue(true).ValueChanged += toggle => Autoscroll = toggle.Value ? AutoscrollMode.Enabled : AutoscrollMode.DisabledByButton;
        _scroll.InitializePotentialDrag += _ => Autoscroll = AutoscrollMode.DisabledByScroll;
    }

    protected override void OnDestroyed() => _cache?.DecReference();

    private static void ShowCount(ToolbarToggleButton button, OverlayCounter? overlay, int count)
    {
        button.BottomText = count.ToString(CultureInfo.CurrentCulture);
        overlay?.Show(count);
    }

    private bool Shows(int mask) => (_recordsFilter & mask) != 0;

    private void Filter(int mask, bool isShown, ToolbarToggleButton button)
    {
        _recordsFilter = isShown ? _recordsFilter | mask : _recordsFilter & ~mask;
        button.Value = isShown;
        _isListStale = true;
    }

    private void SetOverlayVisible(bool value, bool keep)
    {
        _overlayVisible = value;
        if (keep)
            ConsoleStateData.SetBool(OverlayVisibleKey, value);
        _overlay?.Visible = value;
        _toolbarToggle?.Value = value;
    }

    private IEnumerator<Wait> Drain()
    {
        while (_cache is not null)
        {
            var (errors, warnings, info) = (_errorsCount, _warningsCount, _infoCount);
            for (var i = 0; i < MostInATick && _cache.TryDequeue(out var record); i++)
                Add(record);
            // The counters are written once a tick, however many messages have come.
            if (_errorsCount != errors)
                ShowCount(_errorsButton, _overlay?.ErrorsCounter, _errorsCount);
            if (_warningsCount != warnings)
                ShowCount(_warningsButton, _overlay?.WarningsCounter, _warningsCount);
            if (_infoCount != info)
                ShowCount(_infoButton, null, _infoCount);
            yield return Wait.Frame;
        }
    }

    private void Add(LogRecord record)
    {
        if (_records.Count == Capacity)
            _records.Dequeue();
        _records.Enqueue(record);
        _isListStale = true;
        if (record.LogType == LogType.Log)
            _infoCount++;
        else if (record.LogType == LogType.Warning)
            _warningsCount++;
        else
            _errorsCount++;
    }

    private void Clear()
    {
        _clearButton.Value = false;
        _cache?.Clear();
        _records.Clear();
        _isListStale = true;
        (_errorsCount, _warningsCount, _infoCount) = (0, 0, 0);
        foreach (var button in (ToolbarToggleButton[])[_errorsButton, _warningsButton, _infoButton])
            button.BottomText = "0";
        _overlay?.ErrorsCounter.Clear();
        _overlay?.WarningsCounter.Clear();
    }
}
