namespace Tidemark.Game;

/// <summary>Opens a screen while the player stands in its area. There is never more than one, counting one that still loads.</summary>
public abstract class ScreenTrigger<TScreen, TParameters> : ResourceCollectorTrigger where TScreen : UIScreen<TScreen, TParameters, object>, IGameplayScreen
{
    private TScreen? _left;

    /// <summary>Whether the place is in use at all.</summary>
    protected virtual bool CanOpen => true;

    /// <summary>What the screen is opened with.</summary>
    protected abstract TParameters Parameters { get; }

    protected static TScreen? GetCurrentScreen() => UIScreenLayout.FindScreen<TScreen>();

    /// <summary>It is there and can be used.</summary>
    protected virtual void OnShown(TScreen screen) { }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (GetCurrentScreen() is not { } open)
            Open();
        else if (open == _left || open.IsClosing)
            open.ScreenClosed += _ => Open();
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (Targets.Count == 0)
            Leave(GetCurrentScreen());
    }

    private void Open()
    {
        if (CanOpen && Targets.Count > 0 && !UIScreenLayout.IsOpen<TScreen>())
            UIScreen<TScreen, TParameters, object>.Show(Parameters, shownCallback: Take);
    }

    private async void Take(TScreen screen)
    {
        OnShown(screen);
        if (Targets.Count > 0)
            return;
        await screen.World.Tasks.NextFrame();
        if (Targets.Count == 0)
            Leave(screen);
    }

    // Once: who has two colliders leaves twice.
    private void Leave(TScreen? screen)
    {
        if (!screen.IsAlive() || screen == _left)
            return;
        _left = screen;
        screen.Close();
    }
}
