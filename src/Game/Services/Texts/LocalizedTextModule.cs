using System.Globalization;

namespace Tidemark.Game;

/// <summary>Lets the label on this object show a text of the game in the player's language, or a text that code sets.</summary>
public sealed partial class LocalizedTextModule : ComponentModule<Text>
{
    [Authored(IsMain = true, Names = typeof(TextNames))] private string _key = "";
    [Authored] private string _inactiveServiceText = "";
    [Authored] private bool _allowFontOverriding = true;
    [Authored] private bool _allowFontSizeOverriding = true;
    [Authored] private bool _allowTextAlignmentOverriding = true;
    [Authored] private StringCaseOverriding _stringCaseOverriding;
    [Authored] private bool _nonBreakingSpaces;

    private bool _isDirty = true;
    private CultureInfo? _shownCulture;                 // the player's language when the label was last written
    private bool _hasBase;
    private Font _baseFont;
    private float _baseSize;
    private Align _baseAlignment;
    private string? _customText;
    private CultureInfo? _customCulture;
    private Func<CultureInfo, string, string>? _formatter;

    public bool HasKey => _key.Length > 0;
    public bool HasCustomText => !string.IsNullOrEmpty(_customText);

    public string Key { get => _key; set => SetKey(value, forceUpdateView: false); }

    /// <summary>Shown instead of the key's text if the game runs without translations.</summary>
    public string InactiveServiceText
    {
        get => _inactiveServiceText;
        set
        {
            _inactiveServiceText = value;
            _isDirty |= !Service.IsEnabled;
        }
    }

    /// <summary>The text on the label. A text that is set here replaces the key's text.</summary>
    public string Text
    {
        get => HasCustomText ? _customText! : Service.IsEnabled ? MainComponent.Value : _inactiveServiceText;
        set
        {
            if (string.IsNullOrEmpty(value))
                RemoveCustomText(forceUpdateView: false);
            else
                SetCustomText(value, forceUpdateView: false);
        }
    }

    /// <summary>Changes the text before it is shown, such as to fill in {0}.</summary>
    public Func<CultureInfo, string, string>? Formatter { get => _formatter; set => Change(ref _formatter, value); }

    /// <summary>The alignment in languages that are read from the left.</summary>
    public Align Alignment { get => _baseAlignment; set => Change(ref _baseAlignment, value); }

    public StringCaseOverriding StringCaseOverriding { get => _stringCaseOverriding; set => Change(ref _stringCaseOverriding, value); }
    public bool AllowFontOverriding { get => _allowFontOverriding; set => Change(ref _allowFontOverriding, value); }
    public bool AllowFontSizeOverriding { get => _allowFontSizeOverriding; set => Change(ref _allowFontSizeOverriding, value); }
    public bool AllowTextAlignmentOverriding { get => _allowTextAlignmentOverriding; set => Change(ref _allowTextAlignmentOverriding, value); }

    private static LocalizationService Service => LocalizationService.Instance;

    /// <param name="forceUpdateView">Whether the label changes at once. Otherwise it changes at the end of the tick.</param>
    public void SetKey(string? key, bool forceUpdateView = false)
    {
        if (_key == (key ?? ""))
            return;
        _key = key ?? "";
        _isDirty = true;
        if (forceUpdateView)
            UpdateView();
    }

    public void SetKey(string? key, string inactiveServiceText, bool forceUpdateView)
    {
        _inactiveServiceText = inactiveServiceText;
        _isDirty = true;
        SetKey(key, forceUpdateView);
    }

    public void SetCustomText(string? text, bool forceUpdateView = false) => SetCustomText(text, null, forceUpdateView);
    public void SetCustomText(LocalizedStringEntity entity, bool forceUpdateView = false) => SetCustomText(entity.Value, entity.Culture, forceUpdateView);

    /// <param name="culture">The language of the text; null for the player's.</param>
    public void SetCustomText(string? text, CultureInfo? culture, bool forceUpdateView)
    {
        (_customText, _customCulture) = (text, culture ?? Service.CurrentCulture);
        _isDirty = true;
        if (forceUpdateView)
            UpdateView();
    }

    /// <summary>Shows the key's text again. Unless forced, the old text stays until something else renews the label.</summary>
    public void RemoveCustomText(bool forceUpdateView = false)
    {
        if (!HasCustomText)
            return;
        (_customText, _customCulture) = (null, null);
        if (forceUpdateView)
            UpdateView(force: true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (MainComponent is null)
            return;
        if (!_hasBase)
            TakeBase();
        Service.ChangedCurrentCulture += OnChangedCurrentCulture;
        // The language may have changed while the label was hidden.
        _isDirty |= _shownCulture != Service.CurrentCulture;
        if (Service.IsReady)
        {
            UpdateView();
            return;
        }
        Log.Warning("LocalizationService is not ready.");
        Service.Ready += OnReady;
    }

    protected override void OnDisabled()
    {
        Service.ChangedCurrentCulture -= OnChangedCurrentCulture;
        Service.Ready -= OnReady;
    }

    protected override void OnLateUpdate()
    {
        if (_isDirty && Service.IsReady)
            UpdateView();
    }

    protected override void OnDestroyed() => _formatter = null;

    private void TakeBase()
    {
        (_hasBase, _baseFont, _baseSize) = (true, MainComponent.Font, MainComponent.Size);
        _baseAlignment = MainComponent.Align;
        if (_inactiveServiceText.Length == 0)
            _inactiveServiceText = MainComponent.Value;
    }

    private void OnChangedCurrentCulture() => _isDirty = true;

    private void OnReady()
    {
        Service.Ready -= OnReady;
        UpdateView(force: true);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isDirty = true;
    }
}
