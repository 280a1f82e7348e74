using System.Globalization;

namespace Tidemark.Game;

/// <summary>Gives the texts of the game in the player's language, once it <see cref="IsReady"/>.</summary>
public sealed partial class LocalizationService
{
    public const string ServiceNotReadyMessage = "LocalizationService is not yet ready.";

    private const string FallbackCulture = "en-US";

    private readonly HashSet<string> _reported = [];
    private ILocalizationServiceConfig? _config;
    private Action<ILocalizationServiceConfig>? _configAction;
    private ILocalizationProvider _provider = null!;

    /// <summary>Raised when texts can be asked for.</summary>
    public event Action? Ready;

    public event Action? ChangedCurrentCulture;

    public static LocalizationService Instance => World.Current.State<LocalizationService>();

    public bool IsReady { get; private set; }

    /// <summary>Whether there are translations at all.</summary>
    public bool IsEnabled { get; private set; }

    /// <summary>Sets the settings that <see cref="Run"/> will use.</summary>
    public void SetConfig(ILocalizationServiceConfig config, Action<ILocalizationServiceConfig>? configAction = null) => (_config, _configAction) = (config, configAction);

    public void Run()
    {
        if (_config is not null)
            _configAction?.Invoke(_config);
        _configAction = null;
        var provider = _config is null ? null : _config.LocalizationProvider ?? AppHost.Instance?.ServiceContainer.GetService<ILocalizationProvider>();
        _provider = provider ?? new LocalizationProviderStub();
        DefaultCulture = _provider.DefaultCulture ?? CultureInfo.GetCultureInfo(FallbackCulture);
        DefaultLanguageSettings = FindSettings(DefaultCulture);

        var wanted = _config?.CurrentCulture ?? CultureInfo.CurrentCulture;
        CurrentCulture = wanted.Equals(_provider.CurrentCulture) || _provider.TryChangeCurrentCulture(wanted) ? wanted : _provider.CurrentCulture;
        CurrentLanguageSettings = FindSettings(CurrentCulture);
        IsEnabled = provider is not null;
        IsReady = true;
        Ready?.Invoke();
    }

    public bool HasLocalizedString(string key)
    {
        ThrowUnlessReady();
        return _provider.HasLocalizedString(key);
    }

    public string GetLocalizedString(string key) => GetLocalizedStringEntity(key).Value;

    /// <summary>The text of a key, with the arguments in the place of {0}, {1} and so on.</summary>
    public string GetLocalizedString(string key, params ReadOnlySpan<object?> arguments)
    {
        var entity = GetLocalizedStringEntity(key);
        try
        {
            return string.Format(entity.Culture, entity.Value, arguments);
        }
        catch (FormatException)
        {
            ReportOnce(key, $"The text '{key}' has places that nothing fills: {entity.Value}");
            return entity.Value;
        }
    }

    /// <exception cref="InvalidOperationException">The service has not started yet.</exception>
    /// <exception cref="KeyNotFoundException">There is no such text, and the settings do not allow to show the key instead.</exception>
    public LocalizedStringEntity GetLocalizedStringEntity(string key)
    {
        ThrowUnlessReady();
        if (_provider.GetLocalizedString(key) is var (text, culture))
        {
            if (culture.Equals(CurrentCulture))
                return new LocalizedStringEntity(culture, CurrentLanguageSettings, text);
            if (_config?.AllowCultureFallback != false)
                return new LocalizedStringEntity(culture, FindSettings(culture), text);
        }
        if (_config?.AllowKeyReturn == false)
            throw new KeyNotFoundException($"Failed to resolve localization key '{key}'.");
        if (IsEnabled)
            ReportOnce(key, $"There is no text '{key}'.");
        return new LocalizedStringEntity(CurrentCulture, CurrentLanguageSettings, key);
    }

    private void ReportOnce(string key, string message)
    {
        if (_reported.Add(key))
            Log.Warning(message);
    }

    private void ThrowUnlessReady()
    {
        if (!IsReady)
            throw new InvalidOperationException(ServiceNotReadyMessage);
    }
}
