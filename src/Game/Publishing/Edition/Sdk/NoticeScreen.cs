namespace Tidemark.Game.Edition;

/// <summary>Shows a text to read, such as the privacy policy.</summary>
public sealed class NoticeScreen : PopupScreen<NoticeScreen, NoticeScreen.Input, object>
{
    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private LocalizedTextModule _text = null!;

    public sealed record Input(string TitleKey, string TextKey);

    protected override void OnLoaded(Input parameters)
    {
        (_title.Key, _text.Key) = (parameters.TitleKey, parameters.TextKey);
        base.OnLoaded(parameters);
    }
}
