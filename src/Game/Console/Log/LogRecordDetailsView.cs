namespace Tidemark.Game;

/// <summary>Shows one message of the log with its stack trace.</summary>
public sealed class LogRecordDetailsView : Component, INeedsBox, IPointerClick
{
    [Authored] private Text _type = null!;
    [Authored] private Text _time = null!;
    [Authored] private Text _message = null!;
    [Authored] private Text _stackTrace = null!;
    [Authored] private LoomButton _copyButton = null!;
    [Authored] private LoomButton _closeButton = null!;

    private LogRecord _record;

    public void Show(LogRecord record)
    {
        _record = record;
        // This page is light, so it needs other colours than the dark list.
        var tag = record.LogType switch
        {
            LogType.Log => null,
            LogType.Warning => "<color=orange>",
            _ => "<color=red>",
        };
        _type.Value = tag is null ? EngineLogUtils.GetRecordTypeName(record.LogType) : $"{tag}{EngineLogUtils.GetRecordTypeName(record.LogType)}</color>";
        _time.Value = $"{record.Time:HH:mm:ss}";
        _message.Value = EngineLogUtils.TruncateMessageIfRequired(record.Message);
        _stackTrace.Value = EngineLogUtils.TruncateMessageIfRequired(record.StackTrace);
        SceneObject.SetActive(true);
    }

    public void Hide() => SceneObject.SetActive(false);

    public void OnPointerClick(PointerEvent pointer) => Hide();

    protected override void OnCreated()
    {
        _copyButton.OnClick += Copy;
        _closeButton.OnClick += Hide;
    }

    private void Copy() => ConsoleUtils.Clipboard = string.Join(Environment.NewLine,
        $"Type: {EngineLogUtils.GetRecordTypeName(_record.LogType)}", $"Time: {_record.Time:HH:mm:ss}", "", "Message:", _record.Message, "",
        "Stack Trace:", _record.StackTrace);
}
