namespace Tidemark.Game;

/// <summary>The chart of all islands, from home upwards. The result names the island to which the player wants to sail.</summary>
public sealed partial class IslandsMapScreen : UIScreen<IslandsMapScreen, object?, IslandsMapScreen.Result>, IslandsMapScreenHandler
{
    private const string FishingIslandBoss = "DI_46_Kill_Cthulhu";
    private const float EnteringTime = 0.3f;                    // seconds, like all times here
    private const float LeavingTime = 0.2f;
    private const float UnlockDelay = 0.5f;

    [Authored] private Group _canvasGroup = null!;
    [Authored] private LoomButton _closeButton = null!;

    private bool _isLeaving;

    /// <param name="IslandID">Empty when the player stays.</param>
    public sealed record Result(string IslandID);

    /// <summary>Whether the island before this one was finished since the map was last open, so that this one opens before the player's eyes.</summary>
    public static bool IsIslandFirstUnlockState(string? islandId) =>
        GameSettings.Instance.GetPreviousIsland(islandId) is { } previous && !string.IsNullOrWhiteSpace(previous) && previous == GameSaveData.Current.LastCompletedIsland;

    public void SelectIslandMap(IslandMap islandMap)
    {
        if (!islandMap.IsAlive() || _isLeaving)
            return;
        var (id, save) = (islandMap.IslandId, GameSaveData.Current);
        if (id == save.CurrentLocation)
        {
            Close();
        }
        else if (id == GameSaveData.LevelName || save.GetIslandWasVisitedValue(id))
        {
            GoToIsland(id);
        }
        else if (!UIScreenLayout.IsOpen<IslandMapGoScreen>())
        {
            IslandMapGoScreen.ShowFor(id, answer =>
            {
                if (answer is { OfferAccepted: true } && this.IsAlive())
                    GoToIsland(id);
            });
        }
    }

    public void GoToIsland(string islandId) => Close(new Result(islandId));
    public void Close() => Close(new Result(""));

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args) => GoBack(args, new Result(""));

    protected override void OnLoaded(object? parameters)
    {
        RepairFishingIsland();
        _closeButton.OnClick += Close;
        base.OnLoaded(parameters);
        SetInputActive(false);
        Build();
        World.Platform.Window.Resized += Arrange;
        _canvasGroup.Alpha = 0;
        _canvasGroup.FadeTo(1, EnteringTime).SetEase(Ease.OutBack).SetUnscaled().SetId(this).OnCompleted(() => SetInputActive(true));
    }

    protected override void Close(Result? result)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        TutorialController.Instance?.HideAll();
        World.Tweens.Kill(this);
        ClosingStarted();
        _canvasGroup.FadeTo(0, LeavingTime).SetUnscaled().SetId(this).OnCompleted(() =>
        {
            GameSaveData.Current.ClearLastCompletedIsland();
            base.Close(result);
        });
    }

    protected override void OnDestroyed()
    {
        World.Platform.Window.Resized -= Arrange;
        base.OnDestroyed();
    }

    /// <summary>Some earlier versions gave the red stone without noting the victory that brings it.</summary>
    private static void RepairFishingIsland()
    {
        var save = GameSaveData.Current;
        // If the victory is noted, nothing is repaired: the player may still have to take its reward.
        if (!save.RedPortalStoneWasFound || save.WasTutorialCompleted(FishingIslandBoss) || save.GetTutorialStateValue(FishingIslandBoss) > 0)
            return;
        save.SetTutorialStateValue(FishingIslandBoss, 1);
        save.TutorialWasCompleted(FishingIslandBoss);
    }
}
