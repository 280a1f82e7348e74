namespace Tidemark.Game;

// Changes the island and its missions, and loads other levels.
public sealed partial class GameplayConsoleWindow
{
    private const string BridgeMask = "Bridge";

    private StringDropdown _level = null!;

    private static void UnlockIsland(IslandUnlocking extent)
    {
        if (IslandMissionsSet.Instance is { } island)
        {
            foreach (var site in island.Receivers.Where(site => extent == IslandUnlocking.All || IsLand(site.ProductId)))
                site.Unlock();
        }
        if (extent == IslandUnlocking.Territory)
            return;
        foreach (var enemies in World.Current.FindAll<IslandEnemySet>(includeInactive: true))
        {
            if (extent == IslandUnlocking.All)
                enemies.Complete();
            else
                enemies.Unlock();
        }
    }

    internal static bool IsLand(string product) =>
        product.Contains(ResourceStorage.CellMask, StringComparison.Ordinal) || product.Contains(BridgeMask, StringComparison.Ordinal);

    private static void CompleteAllMissions()
    {
        // The list is copied, as each finished mission leaves it.
        foreach (var mission in MissionsManager.Instance?.IncompleteMissions.ToArray() ?? [])
            mission.ForceComplete();
    }

    private void AddIsland()
    {
        var row = this.AddPropertyLayout("Unlock island");
        AddChoice("Territory", IslandUnlocking.Territory);
        AddChoice("With Zones", IslandUnlocking.WithZones);
        AddChoice("All", IslandUnlocking.All);

        void AddChoice(string text, IslandUnlocking extent) => row.AddButton(text).SetFlexibleWidth(1).AddClickHandler(_ =>
        {
            UnlockIsland(extent);
            RestartLevel();
        });
    }

    private void AddMissions()
    {
        var row = this.AddPropertyLayout("Mission");
        row.AddButton("Complete Current").Giving().SetFlexibleWidth(1).AddClickHandler(static _ => MissionsManager.Instance?.CurrentMission?.ForceComplete());
        row.AddButton("Complete All").SetFlexibleWidth(1).AddClickHandler(static _ => CompleteAllMissions());
    }

    private void AddLevelList()
    {
        this.AddSplitter();
        this.AddText("Level");
        var row = this.AddHorizontalLayout();
        _level = row.AddStringDropdown().AddItems(Settings.DebugLevels);
        row.AddButton("Load").Giving().SetFixedWidth(258).AddClickHandler(_ => LoadLevel());
    }

    private void LoadLevel()
    {
        if (_level.Value is { } name && GameManager.Instance is { } game)
            game.CurrentLevelName = name;
        RestartLevel();
    }
}
