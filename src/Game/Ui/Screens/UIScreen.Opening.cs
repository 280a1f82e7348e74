namespace Tidemark.Game;

public abstract partial class UIScreen<TScreen, TParameters, TResult>
{
    /// <summary>Opens a new screen in front of all others, even if another one of the same type is open.</summary>
    /// <param name="parameters">What <see cref="OnLoaded"/> gets.</param>
    /// <param name="callback">Gets the result when the screen has gone.</param>
    /// <param name="showTransitShadow">Whether the game is covered while the screen loads.</param>
    /// <param name="transitCallback">Runs right before the screen loads. If the game is covered, the player does not see what this changes.</param>
    /// <param name="shownCallback">Gets the screen once it has loaded. It may still be popping up.</param>
    public static void Show(
        TParameters parameters, Action<TResult?>? callback = null, bool showTransitShadow = false, Action? transitCallback = null, Action<TScreen>? shownCallback = null) =>
        Show("", parameters, callback, showTransitShadow, transitCallback, shownCallback);

    /// <inheritdoc cref="Show(TParameters, Action{TResult}, bool, Action, Action{TScreen})"/>
    public static void Show(
        Action<TResult?>? callback = null, bool showTransitShadow = false, Action? transitCallback = null, Action<TScreen>? shownCallback = null) =>
        Show("", default!, callback, showTransitShadow, transitCallback, shownCallback);

    /// <inheritdoc cref="Show(TParameters, Action{TResult}, bool, Action, Action{TScreen})"/>
    public static void Show(
        string sceneName, Action<TResult?>? callback, bool showTransitShadow = false, Action? transitCallback = null, Action<TScreen>? shownCallback = null) =>
        Show(sceneName, default!, callback, showTransitShadow, transitCallback, shownCallback);

    /// <inheritdoc cref="Show(TParameters, Action{TResult}, bool, Action, Action{TScreen})"/>
    /// <param name="sceneName">The scene that holds the screen; if empty, the one that is named after the class.</param>
    public static void Show(
        string sceneName, TParameters parameters, Action<TResult?>? callback = null, bool showTransitShadow = false, Action? transitCallback = null, Action<TScreen>? shownCallback = null)
    {
        if (sceneName == "")
            sceneName = UIScreenLayout.GetSceneName<TScreen>();
        UIScreenLayout.BeginLoading<TScreen>();
        if (showTransitShadow)
            HudManager.Instance.ShowTransitShadow(Load);
        else
            Load();

        // An exception from Load is logged in the next tick, or fails the test.
        async void Load()
        {
            try
            {
                var screen = await LoadScene(sceneName, transitCallback);
                screen._screenShown += shownCallback;
                screen.ScreenClosed += callback;
                screen.Interactable = false;
                screen.OnLoaded(parameters);
            }
            finally
            {
                if (showTransitShadow)
                    HudManager.Instance.HideTransitShadow();
            }
        }
    }

    /// <summary>Closes the open screen of this type, if there is one, and opens it anew with other parameters.</summary>
    public static void ReloadAndShow(
        TParameters parameters, Action<TResult?>? callback = null, bool showTransitShadow = false, Action? transitCallback = null, Action<TScreen>? shownCallback = null)
    {
        if (UIScreenLayout.FindScreen<TScreen>() is not { } open)
        {
            Show(parameters, callback, showTransitShadow, transitCallback, shownCallback);
            return;
        }
        var sceneName = open.SceneObject.Scene!.Name;
        open.ScreenClosed += _ => Show(sceneName, parameters, callback, showTransitShadow, transitCallback, shownCallback);
        open.Close(default);
    }

    private static async Task<TScreen> LoadScene(string sceneName, Action? transitCallback)
    {
        var world = World.Current;
        try
        {
            transitCallback?.Invoke();
            await world.Tasks.NextFrame();
            var scene = world.LoadScene(sceneName);
            if (scene.GetRootComponent<TScreen>() is { } screen)
                return screen;
            _ = world.UnloadSceneAsync(scene);
            throw new InvalidOperationException($"Missing component derived from UIScreen on scene '{sceneName}'.");
        }
        finally
        {
            UIScreenLayout.EndLoading<TScreen>();
        }
    }
}
