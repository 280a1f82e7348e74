namespace Tidemark.Game;

/// <summary>Frees a zone when the hero goes through this gate. After the first time, the gates to caves need not rest.</summary>
public sealed class CaveGateUnlocker : Component
{
    [Authored(Names = typeof(EntityNames))] private string _zoneId = "";
    [Authored(IsMain = true)] private LevelReloadTrigger _trigger = null!;

    /// <summary>Whether the zone was free already when the level began.</summary>
    public bool WasUnlocked { get; private set; }

    public IslandEnemySetContainer Container => GameSaveData.Current.GetIslandEnemySet(_zoneId);

    protected override void OnCreated()
    {
        WasUnlocked = Container.Unlocked;
        _trigger.Entered += () => Container.Unlocked = true;
    }
}
