namespace Tidemark.Game;

public sealed partial class LocalizedTextModule
{
    private const char NonBreakingSpace = '\u00a0';

    private static readonly Func<string, string> Reorder = BidirectionalTextUtils.ConvertToLtr;

    public void UpdateView(bool force = false)
    {
        // The module does not know its label before it is first switched on.
        if ((!_isDirty && !force) || MainComponent is null)
            return;
        // Marked as done first: a text that fails is tried again only when it changes, not in every tick.
        (_isDirty, _shownCulture) = (false, Service.CurrentCulture);
        var (culture, settings, text) = ChooseText();
        var (font, size, alignment) = (_baseFont, _baseSize, _baseAlignment);
        if (settings?.GetFontOverride(_baseFont) is { } change)
        {
            font = _allowFontOverriding ? change.OverridingFont : font;
            size = _allowFontSizeOverriding ? MathF.Round(size * change.SizeMultiplier) : size;
        }
        if (text.Length > 0 && _formatter is not null)
            text = _formatter(culture, text);
        text = _stringCaseOverriding switch
        {
            StringCaseOverriding.ToLower => culture.TextInfo.ToLower(text),
            StringCaseOverriding.ToUpper => culture.TextInfo.ToUpper(text),
            _ => text,
        };
        var isFromTheRight = culture.TextInfo.IsRightToLeft;
        if (isFromTheRight && _allowTextAlignmentOverriding)
            alignment = Mirror(alignment);

        MainComponent.Font = font;
        MainComponent.Size = size;
        MainComponent.Align = alignment;
        // The label itself reorders each line, as only it knows where the lines end.
        MainComponent.Reorder = isFromTheRight ? Reorder : null;
        MainComponent.Value = _nonBreakingSpaces ? text.Replace(' ', NonBreakingSpace) : text;
    }

    private LocalizedStringEntity ChooseText()
    {
        var culture = Service.CurrentCulture;
        if (HasCustomText)
        {
            var language = _customCulture ?? culture;
            return new LocalizedStringEntity(language, Service.IsEnabled ? Service.GetLanguageSettings(language) : Service.CurrentLanguageSettings, _customText!);
        }
        if (!Service.IsEnabled)
            return new LocalizedStringEntity(culture, Service.CurrentLanguageSettings, _inactiveServiceText);
        return HasKey ? Service.GetLocalizedStringEntity(_key) : new LocalizedStringEntity(culture, Service.CurrentLanguageSettings, "");
    }

    private static Align Mirror(Align alignment) => alignment switch
    {
        Align.TopLeft => Align.TopRight,
        Align.TopRight => Align.TopLeft,
        Align.Left => Align.Right,
        Align.Right => Align.Left,
        Align.BottomLeft => Align.BottomRight,
        Align.BottomRight => Align.BottomLeft,
        _ => alignment,
    };
}
