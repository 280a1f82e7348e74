namespace Tidemark.Game;

/// <summary>The stack of open screens.</summary>
public static partial class UIScreenLayout
{
    private const float ClickTime = 0.5f;                   // seconds from a player's decision to his click

    /// <summary>The open screens, the oldest first.</summary>
    public static IReadOnlyList<IUIScreen> Screens => Stack.Screens;

    public static event Action? ScreenAdded { add => Stack.Added += value; remove => Stack.Added -= value; }

    /// <summary>The first screen gets this drawing order plus 1.</summary>
    public static int Order { get => Stack.Config.Order; set => Stack.Config.Order = value; }

    /// <summary>How far from the camera the first screen stands.</summary>
    public static float PlaneDistance { get => Stack.Config.PlaneDistance; set => Stack.Config.PlaneDistance = value; }

    public static float PlaneDistanceStep { get => Stack.Config.PlaneDistanceStep; set => Stack.Config.PlaneDistanceStep = value; }

    private static ScreenStack Stack => World.Current.State<ScreenStack>();

    /// <summary>The oldest open screen of the type, if there is one.</summary>
    public static T? FindScreen<T>() where T : class
    {
        foreach (var screen in Stack.Screens)
        {
            if (screen is T found)
                return found;
        }
        return null;
    }

    /// <summary>Whether a screen of the type is open or still loads. Ask before you show a screen, or a second touch opens it twice.</summary>
    public static bool IsOpen<T>() where T : class => Stack.Loading.Contains(typeof(T)) || FindScreen<T>() is not null;

    public static bool IsLoading => Stack.Loading.Count > 0;

    /// <summary>Whether no screen is open or loading, so that the player sees the level.</summary>
    public static bool IsClear => !IsLoading && Stack.Screens.Count == 0;

    /// <summary>Whether a screen is open or still loads. A closing one does not count.</summary>
    public static bool HasPage
    {
        get
        {
            for (var i = 0; i < Stack.Screens.Count; i++)
            {
                if (!Stack.Screens[i].IsClosing)
                    return true;
            }
            return IsLoading;
        }
    }

    /// <summary>Whether a page has just closed. A click may still be meant for the cross of that page.</summary>
    public static bool HasJustClosed => World.Current.Clock.UnscaledTime < Stack.ClosedAt + ClickTime;

    /// <summary>A screen mostly lives in the scene that is named after its class.</summary>
    public static string GetSceneName<T>() => typeof(T).Name;

    public static void AddScreen(IUIScreen screen)
    {
        var (stack, config) = (Stack.Screens, Stack.Config);
        var highest = GetMaxOrder();
        screen.Order = highest + 1;
        screen.PlaneDistance = config.PlaneDistance + config.PlaneDistanceStep * (highest - config.Order);
        stack.Add(screen);
        if (screen is IBackButtonHandler handler)
            UserInputService.Instance?.AddBackButtonHandler(handler);
        Stack.Announce();
    }

    public static void RemoveScreen(IUIScreen screen)
    {
        Stack.Screens.Remove(screen);
        Stack.ClosedAt = World.Current.Clock.UnscaledTime;
        if (screen is IBackButtonHandler handler)
            UserInputService.Instance?.RemoveBackButtonHandler(handler);
    }

    /// <summary>The order of the screen in front.</summary>
    internal static int GetMaxOrder() => Stack.Screens.Count == 0 ? Order : Stack.Screens.Max(screen => screen.Order);

    internal static void Configure(UIScreenConfig config) => Stack.Config = config;

    internal static void BeginLoading<T>() => Stack.Loading.Add(typeof(T));
    internal static void EndLoading<T>() => Stack.Loading.Remove(typeof(T));

    private sealed class ScreenStack
    {
        public event Action? Added;

        public List<IUIScreen> Screens { get; } = [];
        public List<Type> Loading { get; } = [];
        public UIScreenConfig Config { get; set; } = new();
        public double ClosedAt { get; set; } = double.NegativeInfinity;

        public void Announce() => Added?.Invoke();
    }
}
