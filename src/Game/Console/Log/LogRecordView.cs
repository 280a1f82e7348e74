namespace Tidemark.Game;

/// <summary>A row of the log, with the first line of a message.</summary>
public sealed class LogRecordView : Component, INeedsBox, IPointerClick
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _text = null!;

    private LogRecord _record;

    public event Action<LogRecordView>? Click;

    public LogRecord Record
    {
        get => _record;
        set
        {
            if (_record == value)
                return;
            _record = value;
            Show();
        }
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsUsed)
            Click?.Invoke(this);
    }

    private void Show()
    {
        var (resources, tag) = (InternalResources.Instance, EngineLogUtils.GetRichTextColorTag(_record.LogType));
        var message = EngineLogUtils.GetFirstLine(_record.Message);
        var origin = _record.StackTrace.Length > 0 ? $"\n<color=#999999>{EngineLogUtils.GetTopFrame(_record.StackTrace)}</color>" : "";
        _text.Value = $"{tag}[{_record.Time:HH:mm:ss}] {message}{(tag is null ? "" : "</color>")}{origin}";
        (_icon.Sprite, _icon.Color) = _record.LogType switch
        {
            LogType.Log => (resources.InfoIcon, resources.InfoIconColor),
            LogType.Warning => (resources.WarningIcon, resources.WarningIconColor),
            _ => (resources.ErrorIcon, resources.ErrorIconColor),
        };
    }
}
