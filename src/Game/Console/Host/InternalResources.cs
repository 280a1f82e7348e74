namespace Tidemark.Game;

/// <summary>The templates and colours of the console.</summary>
public sealed class InternalResources : SettingsAsset
{
    public const string ResourcesRoot = "Corvid.DevConsole";

    [Authored] private ConsoleView _consoleView = null!;
    [Authored] private ToolbarToggleButton _dashboardToolbarToggle = null!;
    [Authored] private Sprite? _infoIcon;
    [Authored] private Sprite? _warningIcon;
    [Authored] private Sprite? _errorIcon;
    [Authored] private Color _infoIconColor = Color.White;
    [Authored] private Color _warningIconColor = Color.White;
    [Authored] private Color _errorIconColor = Color.White;
    [Authored] private Color _givingColor = Color.White;
    [Authored] private Color _dangerColor = Color.White;

    public static InternalResources Instance => Load<InternalResources>(nameof(InternalResources)) ?? throw Resources.Missing<InternalResources>(nameof(InternalResources));

    public ConsoleView ConsoleView => _consoleView;
    public ToolbarToggleButton DashboardToolbarToggle => _dashboardToolbarToggle;
    public Sprite? InfoIcon => _infoIcon;
    public Sprite? WarningIcon => _warningIcon;
    public Sprite? ErrorIcon => _errorIcon;
    public Color InfoIconColor => _infoIconColor;
    public Color WarningIconColor => _warningIconColor;
    public Color ErrorIconColor => _errorIconColor;

    /// <summary>The colour of a tool's main button.</summary>
    public Color GivingColor => _givingColor;

    /// <summary>The colour of buttons for what cannot be undone.</summary>
    public Color DangerColor => _dangerColor;

    public static T? Load<T>(string path) where T : EngineObject => Resources.Find<T>($"{ResourcesRoot}/{path}");

    /// <summary>Creates a part of the console from its template. The caller gives it a parent later, as an object created below a hidden parent is not initialised until it is shown.</summary>
    /// <param name="name">The name of the new object; empty for the name of the class.</param>
    public static T CreateFromResource<T>(string path, string name = "") where T : Component
    {
        var created = World.Current.Instantiate(Load<T>(path) ?? throw Resources.Missing<T>(path));
        created.SceneObject.Name = name.Length > 0 ? name : typeof(T).Name;
        return created;
    }
}
