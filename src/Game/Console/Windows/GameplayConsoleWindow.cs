namespace Tidemark.Game;

/// <summary>Cheats for the running game.</summary>
public sealed partial class GameplayConsoleWindow : CustomConsoleWindow, IConsoleOpeningHandler
{
    private const float ApplyWidth = 200;

    private readonly Action _closeAction;

    /// <param name="closeAction">Closes the console.</param>
    public GameplayConsoleWindow(Action closeAction)
    {
        _closeAction = closeAction;
        Caption = "Gameplay";
        this.AddToggleProperty("God Mode").SetValue(Settings.GodMode).AddValueChangedHandler(static toggle => Settings.GodMode = toggle.Value);
        AddHero();
        AddLevels();
        AddEnemies();
        AddBackpack();
        AddIsland();
        AddMissions();
        AddLevelList();
        AddItems();
        AddUpgrades();
        this.AddSpace(10);
        this.AddSplitter();
        var row = this.AddHorizontalLayout();
        row.AddButton("Unlock All Content").Giving().SetFlexibleWidth(1).SetFixedHeight(100).AddClickHandler(static _ => UnlockAllContent());
        row.AddButton("Apply All and Restart").SetFlexibleWidth(1).SetFixedHeight(100).AddClickHandler(_ => ApplyAll());
    }

    private static GameSettings Settings => GameSettings.Instance;
    private static GameSaveData Save => GameSaveData.Current;

    public void OnConsoleOpening()
    {
        RefreshHero();
        RefreshLevels();
        RefreshEnemies();
        _backpackType.Value = Save.PlayerCharacterBackpack;
        _level.Value = Save.CurrentLocation;
    }

    private static void UnlockAllContent()
    {
        UnlockAllInventoryItems();
        UnlockAllUpgrades();
        UnlockIsland(IslandUnlocking.All);
        CompleteAllMissions();
        Save.EquipDefaultWeapon();
    }

    private void ApplyAll()
    {
        ApplyHero();
        ApplyCommonLevel();
        LoadLevel();
    }

    /// <summary>Loads the level that the save names.</summary>
    private void RestartLevel()
    {
        _closeAction();
        GameManager.Instance?.RestartLevel(showTransition: true);
    }
}
