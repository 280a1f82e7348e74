using System.Numerics;

namespace Tidemark.Game;

// The order in which a level comes to life, and how it is left.
public sealed partial class Location
{
    private const float AxeDistance = 6;                    // metres ahead of the hero

    /// <summary>Where the princess waits, seen from the hero. The first free place counts.</summary>
    private static readonly Vector3[] PrincessPlaces = [-2 * Vector3.UnitX, 2 * Vector3.UnitX, 2 * Vector3.UnitZ, -2 * Vector3.UnitZ];

    private static readonly ResourceType[] PortalStones = [ResourceType.PortalStoneRed, ResourceType.PortalStoneGreen, ResourceType.PortalStoneBlue];

    private List<(Debt Debt, int Amount)> _due = [];

    /// <summary>Raised when the hero has arrived.</summary>
    public event Action? WasLoaded;

    protected override void OnCreated()
    {
        GetComponent<Ground>()?.IsHeld = true;
        if (GameplayCamera.Instance is { } camera)
        {
            camera.StopSeaRollen();
            camera.MoveToPosition(_playerCharacterSpawnPoint?.Transform.Position ?? Transform.Position);
            camera.Camera.Background = _backgroundColor;
        }
        if (HudManager.HasInstance && GameHudManager.Instance is { } hud)
        {
            // In the prologue the player has no experience and no money to count yet.
            hud.NewIslandWasLoaded(hideProgressBar: _introScene || _home, hidePurse: _introScene);
            hud.ShowGameGroup(!_introScene);
        }
        RestorePortalStones();
        if (!_introScene && GameSaveData.Instance is not null)
            _due = Paymaster.TakeStock();
    }

    protected override void OnEnabled()
    {
        StorageService.Instance.AutoSaveStarted += StampOnlineTime;
        DoResourceCollectorWork();
    }

    protected override void OnStarted() => StartRoutine(Arrive());

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused)
            DoResourceCollectorWork();
    }

    protected override void OnDisabled()
    {
        MissionsManager.Instance?.UnlinkMissions();
        StorageService.Instance.AutoSaveStarted -= StampOnlineTime;
        if (_isIsland)
            StampOnlineTime();
        else
            EndDungeon();
    }

    /// <summary>Some earlier versions lost stones that the player had found, and without them the story cannot go on.</summary>
    private static void RestorePortalStones()
    {
        string[] places = [ResourceStorage.PlayerStorageName, ResourceStorage.ContainerStorageName, ResourceStorage.CrystalPortal];
        foreach (var stone in PortalStones)
        {
            if (GameSaveData.Instance is { } save && save.WasPortalStoneFound(stone) == true && places.All(place => save.GetResource(place, stone) == 0))
                save.AddResource(ResourceStorage.PlayerStorageName, stone, 1, "bug_fix", force: true);
        }
    }

    private IEnumerator<Wait> Arrive()
    {
        AnalyticsHelper.TrackIslandEvent("island_enter");
        StartLevelMusic();
        while (World.Find<CaveGenerator>() is { IsBuilt: false })
            yield return Wait.Frame;
        RebuildNavMesh();
        yield return Wait.Frame;
        World.ActiveScene = SceneObject.Scene!;
        GameplayCamera.Instance?.StopFocusCoroutine();
        // Sample scenes, which show developers a single feature, have a hero of their own or none at all.
        _playerCharacter = World.Find<PlayerCharacter>() ?? (_playerCharacterSpawnPoint is null ? null : PlayerCharacter.Create());
        MakeRoom();
        BringPrincess();
        LayOutAxe();
        if (_isIsland)
            MissionsManager.Instance?.LoadMissionsForCurrentLevel();
        else
            MissionsManager.Instance?.LinkExistedMissionsToTheCurrentLevel();
        if (_battleZone && !_introScene)
            BeginDungeon();
        if (_playerCharacter is not null)
        {
            CharacterPetOfferController.Instance?.OnLevelLoaded();
            PlayerBoostController.Instance?.OnLevelLoaded();
        }
        GetComponent<Ground>()?.IsHeld = false;
        WasLoaded?.Invoke();
        StartRoutine(Paymaster.Pay(_due, this));
        if (RemoveObjectStrokes)
            DoRemoveObjectStrokes();
    }

    /// <summary>Moves aside whoever stands just where the hero arrives.</summary>
    private void MakeRoom()
    {
        foreach (var agent in World.FindAll<NavAgent>())
        {
            var place = agent.Transform.Position;
            if (agent != _playerCharacter?.Agent && BesideHero.FindPlace(place, agent.Radius, agent.Areas) is var beside && beside != place)
                agent.Warp(beside);
        }
    }

    private void BringPrincess()
    {
        if (_princess is not null || LevelName != GameSaveData.LevelName || !GameSaveData.Current.PrincessWasEscaped || _playerCharacter is not { } hero)
            return;
        var here = hero.Transform.Position;
        _princess = AINPC.Create(AINPCType.Princess, here + Array.Find(PrincessPlaces, way => World.Navigation.TrySample(here + way, 1, hero.Agent.Areas, out _)));
    }

    /// <summary>Lays an axe before a hero who has none, as he could do nothing at all without it.</summary>
    private void LayOutAxe()
    {
        if (_introScene || _playerCharacter is not { } hero || GameplayData.Instance is not { Axe.Value: <= 0 })
            return;
        var (here, ahead) = (hero.Transform.Position, hero.Transform.Position + Vector3.UnitZ * AxeDistance);
        // Ahead of the hero may be the sea.
        ToolResource.Create(UpgradeType.Axe, World.Navigation.TrySample(ahead, 1, hero.Agent.Areas, out _) ? ahead : here);
    }

    private void StampOnlineTime()
    {
        if (_isIsland)
            GameSaveData.Instance?.UpdateLastIslandOnlineTime(LevelName);
    }
}
