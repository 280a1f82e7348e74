using System.Numerics;

namespace Tidemark.Game;

/// <summary>The ship at the pier. She sails where the story wants it, or where the player chooses on the chart.</summary>
public sealed partial class ShipGate : BaseGate
{
    [Authored] private bool _isExit;
    [Authored] private Transform? _mesh;
    [Authored] private Vector3 _moveDirection = Vector3.UnitX;  // metres; Sail moves the ship 10 times as far
    [Authored(Names = typeof(LevelNames))] private string _targetLevel = GameSaveData.LevelName;

    private MessageInfo? _message;

    public override bool SkipTimerEnable => GameSettings.Instance.IsShipSkipTimerEnable;
    public override string SkipPlacement => "fast_mfzs";
    public override string SkipTicketPlacement => "SkipTimerShip";
    public override string TargetLevel => _targetLevel;
    public override bool IsExit => _isExit;

    public override string? Destination
    {
        get
        {
            var save = GameSaveData.Current;
            if (IsHomeward)
                return IslandNames.Find(GameSaveData.LevelName);
            // Null where a screen asks the player before the ship leaves.
            return save.CurrentLocation == GameSaveData.LevelName && FindStoryIsland() is { } island && save.LocationWasVisited(island) ? IslandNames.Find(island) : null;
        }
    }

    private static bool IsHomeward
    {
        get
        {
            var (here, settings) = (GameSaveData.Current.CurrentLocation, GameSettings.Instance);
            return settings.IsSpecialDistantIsland(here) || !settings.ShowMapAfterExploreIsland(here);
        }
    }

    private static bool HasWholeStory => GameSaveData.Current is { PrincessWasEscaped: true, RedPortalStoneWasFound: true, BluePortalStoneWasFound: true, GreenPortalStoneWasFound: true };

    /// <summary>Whether the player lacks the sea chart that he needs to follow the story.</summary>
    public static bool LacksChart
    {
        get
        {
            var (save, settings) = (GameSaveData.Current, GameSettings.Instance);
            return !save.HollowStoryWasShown && save.Backpack.GetResource(settings.WildIslandTripPriceType) < settings.WildIslandTripPriceAmount
                && FindStoryIsland() is { } island && !save.LocationWasVisited(island);
        }
    }

    /// <summary>Whether the chart leads from here to an island that is not done yet.</summary>
    public static bool LeadsOn
    {
        get
        {
            var (save, settings) = (GameSaveData.Current, GameSettings.Instance);
            return settings.GetIslandMapTypeByLevelName(save.CurrentLocation) != IslandMapType.None && !settings.IsSpecialDistantIsland(save.CurrentLocation)
                && settings.GetLastUnlockedIsland() is { } next && !save.WasIslandCompleted(next);
        }
    }

    public void SetTargetLevel(string value) => _targetLevel = value;

    /// <summary>Seconds for which the ship still rests after a voyage. Until the player has all portal stones, he needs her for the story, so she never rests.</summary>
    public override float GetTimeToUpdate() => HasWholeStory ? GameSaveData.Current.DistantIslandTimeToUpdate() : 0;

    public override void EnterToGate(PlayerCharacter player, Vector3 position, Action? entered)
    {
        Trigger?.SetEntered(true);
        var save = GameSaveData.Current;
        var here = save.CurrentLocation;
        if (IsHomeward)
        {
            GoToIsland(GameSaveData.LevelName, player, position, entered);
            Trigger?.SetEntered(false);
        }
        else if (here == GameSaveData.LevelName && FindStoryIsland() is { } island)
        {
            GoToStoryIsland(island, player, position, entered);
        }
        else if (here == GameSaveData.LevelName && !save.IsDistantIslandsAvailable)
        {
            ShowMessage(player, "ship_unawailable_key");
            Trigger?.SetEntered(false);
        }
        else
        {
            ChooseIsland(here, player, position, entered);
        }
    }

    public override void LeaveGate(PlayerCharacter player) => HideMessage();

    public void ShowMessage(PlayerCharacter player, string key) =>
        _message ??= MessageInfo.Create(MessageInfoType.Base, player.MessageAnchor, new MessageInfoData { DescriptionKey = key });

    public void HideMessage()
    {
        if (_message.IsAlive())
            _message.HideAndDestroy();
        _message = null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideMessage();
    }

    protected override void ResetUpdateTime() => GameSaveData.Current.ClearDistantIslandUpdateTime();

    private static string? FindStoryIsland()
    {
        var (save, settings) = (GameSaveData.Current, GameSettings.Instance);
        if (settings.UsePrincessIsland && !save.PrincessWasEscaped)
            return settings.PrincessIsland;
        if (!save.RedPortalStoneWasFound && save.WasTutorialStarted("FindPortalStone_Red"))
            return settings.FishingIsland;
        if (!save.BluePortalStoneWasFound && save.WasTutorialStarted("FindPortalStone_Blue"))
            return settings.HuntIsland;
        return !save.GreenPortalStoneWasFound && save.WasTutorialStarted("FindPortalStone_Green") ? settings.FarmIsland : null;
    }

    private void GoToStoryIsland(string island, PlayerCharacter player, Vector3 position, Action? entered)
    {
        if (GameSaveData.Current.LocationWasVisited(island))
        {
            GoToIsland(island, player, position, entered);
            return;
        }
        IslandMapGoScreen.ShowFor(island, answer =>
        {
            if (!this.IsAlive())
                return;
            if (answer is { OfferAccepted: true })
                GoToIsland(island, player, position, entered);
            else
                Visit.Current.Refuse();
            Trigger?.SetEntered(false);
        });
    }

    private void ChooseIsland(string here, PlayerCharacter player, Vector3 position, Action? entered)
    {
        IslandsMapScreen.Show(callback: choice =>
        {
            if (!this.IsAlive())
                return;
            if (choice is { IslandID: var island } && !string.IsNullOrWhiteSpace(island) && island != here)
                GoToIsland(island, player, position, entered);
            else
                Visit.Current.Refuse();
            Trigger?.SetEntered(false);
        }, showTransitShadow: true, shownCallback: map =>
        {
            // The chart covers the whole level, which need not be drawn.
            GameSession.Instance?.OptimizeRenderingForFullscreenPopup(true);
            map.ScreenClosing += GameSession.StopOptimizeRenderingForFullscreenPopup;
        });
    }
}
