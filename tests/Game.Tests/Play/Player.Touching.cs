namespace Tidemark.Game.Tests;

// His finger on everything else.
internal sealed partial class Player
{
    private const float ReadingTime = 0.4f;                 // seconds for a look at a new screen
    private const float NewsTime = 7;

    /// <summary>The buttons that close a screen; with a piece of furniture in hand he first sets it down, or puts it away.</summary>
    private static readonly string[] WaysOut = ["Close", "Take", "Set", "Away", "Done"];

    /// <summary>Whether a thing with this name is there to be seen.</summary>
    public bool Shows(string name) => World.Scenes.Select(scene => scene.Find(name)).Any(thing => thing is { IsActiveInHierarchy: true });

    public bool Shows<TScreen>() where TScreen : class => UIScreenLayout.FindScreen<TScreen>() is not null;

    /// <summary>Taps a button. What has come up before it by itself is closed first.</summary>
    public void Tap(Component button)
    {
        CloseScreens(button.GetComponentInParent<IUIScreen>());
        ReadHint();
        Wait(() => World.Find<Alert>() is null, 10);
        // While another level or a screen comes, nothing below can be touched.
        Wait(() => World.Find<SplashTransitionBackground>() is not { Enabled: true } && World.Find<UIShadow>()?.GetComponentInChildren<Image>() is not { Enabled: true }, 10);
        // A button over the level steps aside while a headline is written there, and leaves the picture with the camera.
        for (var end = Time + NewsTime; !TryTap(button, isLast: Time >= end);)
            Tick();
        Tick();
    }

    private bool TryTap(Component button, bool isLast)
    {
        try
        {
            World.Ui.Click(button);
            return true;
        }
        catch (InvalidOperationException covered)
        {
            return isLast || !button.IsAlive() ? throw new StuckException($"{covered.Message} {this}") : false;
        }
    }

    public void Tap(string name) => Tap(ButtonOf(Find(name)));

    /// <summary>Does away with what lies between him and the level: a hand that insists on a tap, or a screen that has come by itself.</summary>
    /// <returns>Whether there was anything.</returns>
    private bool Attend()
    {
        if (!IsHeroThere)
        {
            LetGo();
            if (!Wait(() => IsHeroThere, 20))
                throw new StuckException("The hero does not come back.");
            Pause(2 * ReadingTime);
            CloseScreens();
            WakeUp();
            return true;
        }
        if (TutorialController.Instance is { Shade.SceneObject.IsActive: true, ClickTutorial: { SceneObject.IsActive: true, CurrentParams: ClickTutorial.BindToUiObject { Target: { } target } } })
        {
            LetGo();
            Pause(2 * ReadingTime);
            // Another screen may have come before it.
            if (target.IsAlive() && target.GetComponentInParent<IUIScreen>() is { } owner)
                CloseScreens(owner);
            if (target.IsAlive() && target.GetComponent<Button>() is { } button && button.SceneObject.IsActiveInHierarchy)
                World.Ui.Click(button);
            Pause(2 * ReadingTime);
            return true;
        }
        // Somebody has opened it before him, and it lies where he puts his thumb.
        if (UIScreenLayout.Screens.Count == 0 && World.FindAll<UpgradePopup>().Find(card => card.IsOpen) is { } improvement)
        {
            LetGo();
            Pause(ReadingTime);
            if (improvement.IsOpen)
                Tap(ButtonOf(improvement.SceneObject.Find("Card/Close")!));
            Pause(ReadingTime);
            return true;
        }
        if (UIScreenLayout.Screens.Count == 0)
            return false;
        LetGo();
        CloseScreens();
        return true;
    }

    /// <summary>Closes the hint with which some screens explain themselves the first time.</summary>
    private void ReadHint()
    {
        // Another screen may have come before it.
        if (World.Find<ScreenTutorialPopupBase>()?.GetComponentInChildren<Button>() is not { } understood || understood.GetComponentInParent<IUIScreen>() != UIScreenLayout.Screens.LastOrDefault())
            return;
        Wait(() => understood.CanBeUsed, 1);
        World.Ui.Click(understood);
        Pause(ReadingTime);
    }

    private void Hear(StartReverieScreen story)
    {
        for (var end = Time + 60; Time < end && story.IsAlive(); Pause(ReadingTime))
        {
            // While he waits for an alert to go, the last word may be over.
            if (story.Interactable && World.Find<Alert>() is null && story.GetComponentInChildren<LoomButton>() is { } next)
                Tap(next);
        }
    }

    /// <summary>Closes all screens, or those before one.</summary>
    private void CloseScreens(IUIScreen? wanted = null)
    {
        for (var tries = 0; UIScreenLayout.Screens.LastOrDefault() is { } screen && screen != wanted; tries++)
        {
            if (tries > 10)
                throw new StuckException($"A screen cannot be closed. {this}");
            Pause(ReadingTime);
            // Another one may have come before it meanwhile.
            if (UIScreenLayout.Screens.LastOrDefault() != screen)
                continue;
            if (screen is StartReverieScreen story)
                Hear(story);
            else if (((Component)screen).IsAlive() && ((Component)screen).GetComponentsInChildren<Button>().Find(button => button.CanBeUsed && WaysOut.Contains(button.SceneObject.Name)) is { } close)
                Tap(close);
            Pause(ReadingTime);
        }
    }

    private SceneObject Find(string name) =>
        World.Scenes.Select(scene => scene.Find(name)).FirstOrDefault(found => found is not null) ?? throw new StuckException($"There is no '{name}'. {this}");

    private static Button ButtonOf(SceneObject place) => place.GetComponent<Button>()!;
}
